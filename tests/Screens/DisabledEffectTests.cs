/*
 * Checks the effect that makes controls look disabled: which rectangle its wash covers for each
 * fill direction, and how it greys texts and gives them their own look back. Each test builds its
 * own game, puts the effect on a control inside a canvas, changes the effect and plays a frame
 * before it reads the result.
 */
using Engine;

namespace Tumbloo.Tests.Screens;

public sealed class DisabledEffectTests
{
    /// <summary>
    /// The bar spans 0.1 to 0.3 across and 0.2 to 0.6 up. A quarter of its height is 0.1, so
    /// filling from the top covers 0.5 to 0.6 and from the bottom 0.2 to 0.3. A part of 2 still
    /// covers no more than the whole bar.
    /// </summary>
    [Theory]
    [InlineData(DisabledEffect.Direction.TopToBottom, 0.25f, 0.1f, 0.5f, 0.3f, 0.6f)]
    [InlineData(DisabledEffect.Direction.BottomToTop, 0.25f, 0.1f, 0.2f, 0.3f, 0.3f)]
    [InlineData(DisabledEffect.Direction.LeftToRight, 0.5f, 0.1f, 0.2f, 0.2f, 0.6f)]
    [InlineData(DisabledEffect.Direction.RightToLeft, 0.5f, 0.2f, 0.2f, 0.3f, 0.6f)]
    [InlineData(DisabledEffect.Direction.RightToLeft, 2f, 0.1f, 0.2f, 0.3f, 0.6f)]
    public void Covers_a_part_of_what_it_is_measured_by(DisabledEffect.Direction direction, float part, float left, float bottom, float right, float top)
    {
        using var game = new TestGame();
        game.Runtime.Device.ScreenSize = new(1280, 720);
        var bar = new Control { Anchors = new(new(0.1f, 0.2f), new(0.3f, 0.6f)) };
        var effect = new DisabledEffect { FillReference = bar, FillDirection = direction };
        game.Add(new Canvas { Children = { new Control { Anchors = Anchors.Fill, Children = { bar }, Components = { effect } } } });
        effect.Set(part);
        game.Frame();

        // The bounds are fractions of the control that carries the effect, not pixels. They are
        // rounded because sums such as 0.6 - 0.1 are not exact in floats.
        var covered = ((Control)effect.Object).Wash!.Bounds!.Value;
        Assert.Equal([left, bottom, right, top], new[] { covered.Min.X, covered.Min.Y, covered.Max.X, covered.Max.Y }.Select(edge => MathF.Round(edge, 4)));
    }

    [Fact]
    public void Texts_grey_with_their_pictures_and_get_their_own_look_back()
    {
        using var game = new TestGame();
        game.Runtime.Interface.Theme = Looks.Theme;
        var look = Looks.Text with { Outline = Color.Clear };
        var (text, button) = (new Label { Text = "Locked", Look = look }, new TextButton { Text = "Play" });
        var effect = new DisabledEffect { ColoringStrength = 0, ImpurityStrength = 0.5f, ImpurityColor = Color.Black };
        game.Add(new Canvas { Children = { new Control { Children = { text, button }, Components = { effect } } } });

        effect.On();
        game.Frame();
        // A strength of 0.5 towards black leaves 0.5 in each colour channel and alpha at 1. The
        // clear outline has to stay clear.
        Assert.Equal((new Color(0.5f, 0.5f, 0.5f, 1), 0f), (text.Style.Face, text.Style.Outline.A));
        Assert.NotEqual(Looks.Green.Text, button.Label.Style);

        effect.Off();
        game.Frame();
        Assert.Equal((look, Looks.Green.Text), (text.Style, button.Label.Style));
    }
}
