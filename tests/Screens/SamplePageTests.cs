/*
 * Draws one page full of controls at two screen sizes and saves it twice, first as it stands and
 * then with its dropdown open. Nothing compares the pictures; the test fails when building or
 * drawing throws. SamplePage assembles the tree, with small builders for the parts that recur, and
 * Sky paints the background itself. The test relies on two things in that tree: a control named
 * "held" and exactly one Dropdown.
 */
using System.Numerics;
using Engine;
using SkiaSharp;

namespace Tumbloo.Tests.Screens;

/// <summary>Fails on whatever goes wrong while drawing; its pictures are for people.</summary>
public sealed class SamplePageTests
{
    /// <summary>
    /// Both sizes have the same proportions, 16 to 9, so the same layout is drawn at two scales.
    /// The height alone tells the saved pictures apart, so a further size needs a height of its
    /// own.
    /// </summary>
    [Theory, InlineData(1920, 1080), InlineData(1280, 720)]
    public void Every_control_draws(int width, int height)
    {
        using var game = new TestGame();
        game.Runtime.Interface.Theme = Looks.Theme;
        game.Runtime.Device.ScreenSize = new(width, height);
        var page = game.Add(SamplePage());
        // The pointer goes down and is never released, so this button is still held when the
        // pictures are taken.
        game.Runtime.Input.PressPointer(page.FindChild("held")!.Position);
        game.Play(0.5);
        Pictures.Save(game.Runtime, $"controls-{height}");
        // Opened only after the first picture, which therefore shows it closed. A second dropdown
        // on the page would make Single throw.
        page.All<Dropdown>().Single().Open();
        Pictures.Save(game.Runtime, $"dropdown-{height}");
    }

    /// <summary>
    /// Sky fills the page with opaque colours and therefore comes first, with everything else after
    /// it. Offsets count upwards in y: blocks in an upper corner move inwards with a negative y,
    /// those at the bottom with a positive one.
    /// </summary>
    static Canvas SamplePage() => new()
    {
        Children =
        {
            new Sky { Anchors = Anchors.Fill },
            new Row
            {
                Place = Places.UpperRight,
                Offset = new(-64, -30),
                Spacing = 44,
                Children = { Number(Icons.Energy, "8/10"), Number(Icons.Coin, "1,250"), Number(Icons.Gem, "86") },
            },
            new Column
            {
                Place = Places.UpperLeft,
                Offset = new(36, -150),
                Spacing = 28,
                Children =
                {
                    Icon(Looks.Orange, Icons.Shop, ""),
                    Icon(Looks.Violet, Icons.Crown, "2"),
                    Icon(Looks.Teal, Icons.Missions, "12"),
                },
            },
            new Column
            {
                Plate = Looks.Card,
                Size = new(600, 560),
                Offset = new(-420, 40),
                Padding = 40,
                Spacing = 22,
                Children =
                {
                    new Label { Text = "Settings", Look = Looks.Title },
                    Setting("Music", new Toggle { IsOn = true }),
                    Setting("Sound", new Toggle()),
                    Setting("Volume", new Slider { Value = 0.6f, Width = 300 }),
                    new Row
                    {
                        Anchors = Anchors.FillWidth(),
                        Spacing = 20,
                        Children =
                        {
                            new TextInput { Text = "Pebble77", Width = 240 },
                            new Dropdown { Options = ["Origin", "Spike", "Glutton", "Ghost"], Index = 1, Width = 260 },
                        },
                    },
                    new ProgressBar
                    {
                        Value = 0.45f, Filling = Looks.GoldFilling, Anchors = Anchors.FillWidth(),
                        Children = { new Label { Text = "34 / 75", Look = Looks.Small } },
                    },
                },
            },
            new ScrollView
            {
                Plate = Looks.Card,
                Size = new(480, 560),
                Offset = new(200, 40),
                Content = List(),
                Wash = new()
                {
                    Color = Palette.Stone, Strength = 0.7f, Tint = Palette.StoneEdge, TintStrength = 0.3f,
                    Bounds = new(new(0, 0.5f), new(1, 0.5f)),
                },
            },
            new Column
            {
                Plate = Looks.Card,
                Offset = new(690, 40),
                Padding = 36,
                Spacing = 24,
                Children =
                {
                    new Label { Text = "Leave the match?", Look = Looks.Title with { Size = 46 } },
                    new Label { Text = "Your energy is spent already, and the others will eat your creatures.", Look = Looks.NoteOnCard, LongestLine = 400 },
                    new Row { Spacing = 30, Children = { new TextButton { Text = "No" }, new TextButton { Text = "Yes", Look = Looks.Danger } } },
                },
            },
            new Row
            {
                Place = Places.LowerLeft,
                Offset = new(40, 160),
                Spacing = 22,
                Children =
                {
                    Spell(Palette.Gold, Icons.Star, "3"), Spell(Palette.Green, Icons.Check, "4"),
                    Spell(Palette.Pink, Icons.Play, "5"),
                    Spell(Palette.Violet, Icons.Star, "7", ready: false),
                },
            },
            new Button
            {
                Look = Looks.Round, Size = new(76), Place = Places.UpperLeft, Offset = new(54, -40),
                Children = { new Image { Picture = Icons.Pause, Size = new(56) } },
            },
            new TextButton
            {
                Text = "Origin  Lv 3", Look = Looks.Quiet, Place = Places.LowerLeft, Offset = new(110, 38),
                Children = { new Badge { Text = "1" } },
            },
            new TextButton { Text = "PLAY", Look = Looks.Play, Place = Places.Bottom, Offset = new(0, 100) },
            new Row
            {
                Place = Places.LowerRight,
                Offset = new(-40, 100),
                Spacing = 24,
                Children =
                {
                    new TextButton { Text = "Held", Name = "held", Look = Looks.Blue },
                    new TextButton { Text = "Off", Interactable = false },
                    new TextButton { Text = "EVENT", Look = Looks.Gold, Children = { new Badge { Text = "!" } } },
                },
            },
        },
    };

    /// <summary>
    /// The button takes 48 and its gap 8 from the right edge, 56 together, so the text offset of 68
    /// leaves 12 between them. The picture is 76 tall on a plate of 58 and stands out beyond it on
    /// purpose of its size alone.
    /// </summary>
    static Control Number(Picture? icon, string text) => new()
    {
        Size = new(236, 58),
        Plate = Looks.Bar,
        Children =
        {
            new Image { Picture = icon, Anchors = Places.Left, Offset = new(6, 0), Size = new(76) },
            new Label { Text = text, Look = Looks.OnBar, Place = Places.Right, Offset = new(-68, 0) },
            new Button
            {
                Look = Looks.Add, Size = new(48), Place = Places.Right, Offset = new(-8, 0),
                Children = { new Image { Picture = Icons.Plus, Size = new(36) } },
            },
        },
    };

    /// <summary>
    /// An empty news text gives a button without a badge, so the page shows both kinds.
    /// </summary>
    static Button Icon(ButtonLook look, Picture? icon, string news)
    {
        var button = new Button { Look = Looks.Icon(look), Size = new(112, 104), Children = { new Image { Picture = icon } } };
        if (news.Length > 0) button.Children.Add(new Badge { Text = news });
        return button;
    }

    /// <summary>
    /// A spell that is not ready differs in two ways: the whole button fades to 0.55, and its
    /// picture is filled only to 0.7, clockwise.
    /// </summary>
    static Control Spell(Color color, Picture? icon, string cost, bool ready = true) => new Button
    {
        Look = Looks.Ball(color),
        Size = new(124),
        Shade = Color.White.WithAlpha(ready ? 1 : 0.55f),
        Children =
        {
            new Image { Picture = icon, Filled = ready ? 1 : 0.7f, FillWay = FillWay.Clockwise },
            new Badge { Text = cost, Plate = Looks.Cost, Anchors = Places.LowerRight, Offset = new(-20, 18) },
        },
    };

    /// <summary>
    /// The empty control in the middle fills the width that is left, which pushes the setting's own
    /// control to the far end of the row.
    /// </summary>
    static Row Setting(string name, Control control) => new()
    {
        Anchors = Anchors.FillWidth(),
        Children = { new Label { Text = name, Look = Looks.OnCard }, new Control { Anchors = Anchors.FillWidth() }, control },
    };

    static Column List()
    {
        var list = new Column { Anchors = Anchors.FillWidth(), Padding = new(40, 30), Spacing = 26 };
        // The two limits differ so that three states appear: worlds 1 to 3 are green and can be
        // pressed, world 4 is quiet but can still be pressed, and worlds 5 to 8 are quiet and
        // switched off.
        for (var i = 1; i <= 8; i++) list.Children.Add(new TextButton
        {
            Text = $"World {i}",
            Look = i > 3 ? Looks.Quiet : Looks.Green, Interactable = i < 5, Anchors = Anchors.FillWidth(),
        });
        return list;
    }

    sealed class Sky : Control
    {
        protected override void Paint(Painter painter)
        {
            // Area counts y upwards while the Skia canvas counts it downwards, so the top edge is
            // -Max.Y. An area from 0 to 100 is drawn from -100 down to 0.
            var area = Area;
            using var paint = new SKPaint();
            // Both points have x = 0, so the colour changes with height only, from the darker blue
            // at the top to the pale one at the bottom.
            paint.Shader = SKShader.CreateLinearGradient(new(0, -area.Max.Y), new(0, -area.Min.Y), [new(0x2a, 0x6f, 0xd6), new(0x8f, 0xe0, 0xf5)],
                SKShaderTileMode.Clamp);
            painter.Canvas.DrawRect(area.Min.X, -area.Max.Y, area.Size.X, area.Size.Y, paint);
        }
    }
}
