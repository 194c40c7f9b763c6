using System.Numerics;
using Engine;

namespace Tumbloo.Tests.Screens;

public sealed class SamplePageTests
{
    [Theory, InlineData(1920, 1080), InlineData(1280, 720)]
    public void Every_control_draws(int width, int height)
    {
        using var game = new TestGame();
        game.Runtime.Interface.Theme = Looks.Theme;
        game.Runtime.Device.ScreenSize = new(width, height);
        game.Add(SamplePage());
        game.Play(0.5);
        Pictures.Save(game.Runtime, $"controls-{height}");
    }

    static Canvas SamplePage() => new()
    {
        Children =
        {
            new Row
            {
                Place = Places.Top,
                Offset = new(0, -40),
                Spacing = 30,
                Children =
                {
                    new TextButton { Text = "Green", Look = Looks.Green },
                    new TextButton { Text = "Danger", Look = Looks.Danger },
                    new TextButton { Text = "Gold", Look = Looks.Gold },
                    new TextButton { Text = "Blue", Look = Looks.Blue },
                    new TextButton { Text = "Violet", Look = Looks.Violet },
                    new TextButton { Text = "Teal", Look = Looks.Teal },
                    new TextButton { Text = "Off", Interactable = false },
                },
            },
            new TextButton { Text = "PLAY", Look = Looks.Play, Place = Places.Bottom, Offset = new(0, 100) },
            new TextButton { Text = "Origin  Lv 3", Look = Looks.Quiet, Place = Places.LowerLeft, Offset = new(110, 38) },
            new Column
            {
                Plate = Looks.Card,
                Padding = 40,
                Spacing = 24,
                Children =
                {
                    new Label { Text = "Sunny Hollow", Look = Looks.Title },
                    new Label { Text = "Leave the match? Your energy is spent already, and the others will eat your creatures.", Look = Looks.NoteOnCard, LongestLine = 560 },
                    new Row
                    {
                        Spacing = 40,
                        Children = { new TextButton { Text = "No" }, new TextButton { Text = "Yes", Look = Looks.Danger } },
                    },
                },
            },
        },
    };
}
