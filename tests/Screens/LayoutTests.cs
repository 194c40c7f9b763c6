/*
 * Checks the rectangles that controls get from their parents, in window coordinates counted from
 * the lower left. The constructor fixes the window at 1920 by 1080 and adds an empty canvas, into
 * which each test puts its controls. A table covers single controls, rows and columns; the other
 * tests cover a circular size and changes made after the first layout.
 */
using System.Numerics;
using Engine;

namespace Tumbloo.Tests.Screens;

public sealed class LayoutTests : IDisposable
{
    readonly TestGame m_game = new();
    readonly Canvas m_canvas;

    public LayoutTests()
    {
        // The canvas keeps a width of 1920 units, so at this window size one unit is one pixel and
        // the expected numbers can be read as either.
        m_game.Runtime.Device.ScreenSize = new(1920, 1080);
        m_canvas = m_game.Add(new Canvas());
    }

    public void Dispose() => m_game.Dispose();

    /// <summary>
    /// Each case builds its controls anew. For the row that fits, the width is 5 + 100 + 10 + 30 +
    /// 5 = 150, so it starts at 960 - 75 = 885 and its second box at 885 + 5 + 100 + 10 = 1000. The
    /// column is 80 high and centred on 540, so its last box ends at the bottom edge, 500.
    /// </summary>
    public static TheoryData<string, Func<Control>, float[]> Layouts => new()
    {
        // The rectangle of the innermost control in the window: left, bottom, width, height.
        { "in the middle", () => Box(100, 50), [910, 515, 100, 50] },
        { "pinned to a corner", () => new Control { Place = Places.UpperRight, Offset = new(-10, -20), Size = new(100, 50) }, [1810, 1010, 100, 50] },
        { "stretched, with a margin", () => new Control { Anchors = Anchors.Fill, Size = new(-40, -20) }, [20, 10, 1880, 1060] },
        { "second in a row that fits", () => new Row { Spacing = 10, Padding = 5, Children = { Box(100, 50), Box(30, 20) } }, [1000, 530, 30, 20] },
        { "last in a column, which runs downwards", () => new Column { Spacing = 10, Children = { Box(100, 50), Box(100, 20) } }, [910, 500, 100, 20] },
        { "shares what is free in a row", () => new Row { Width = 500, Height = 50, Children = { Box(100, 50), new Control { Anchors = Anchors.Fill } } }, [810, 515, 400, 50] },
        { "pushed to the side of a row", () => new Row { Width = 500, Height = 50, Alignment = Places.LowerRight, Children = { Box(100, 20) } }, [1110, 515, 100, 20] },
        { "leaves out what is switched off or floats", () => new Row { Children = { new Control { Active = false, Size = new(70) }, new Control { Floats = true, Size = new(70) }, Box(10, 10) } }, [955, 535, 10, 10] },
    };

    [Theory, MemberData(nameof(Layouts))]
    public void Controls_lie_where_their_parents_put_them(string what, Func<Control> build, float[] expected)
    {
        // Follows the last child down to the innermost control, which is the one the expected
        // rectangle describes. A control without children is measured itself.
        Control control = m_game.Runtime.Scenes.Add(build(), m_canvas);
        while (control.Children.Count > 0) control = (Control)control.Children[^1];
        var area = control.WorldArea;
        Assert.True(expected.SequenceEqual([area.Min.X, area.Min.Y, area.Size.X, area.Size.Y]), $"{what}: {area}");
    }

    [Fact]
    public void A_size_that_two_controls_expect_from_each_other_is_refused_naming_both()
    {
        // The row takes its width from its children, while this child wants to fill the width of
        // the row, so neither can be settled first.
        m_canvas.Children.Add(new Row { Name = "Prizes", Children = { new Control { Name = "Coin", Anchors = Anchors.FillWidth() } } });
        var error = Assert.Throws<InvalidOperationException>(m_canvas.LayOut);
        Assert.Contains("Prizes", error.Message);
        Assert.Contains("Coin", error.Message);
    }

    [Fact]
    public void Changes_show_at_once_and_the_canvas_follows_the_window()
    {
        var last = Box(10, 10);
        var first = Box(10, 10);
        m_canvas.Children.Add(new Row { Place = Places.LowerLeft, Children = { first, last } });
        // The areas are read without a frame in between, so each has to reflect the change just
        // made. A first box that is switched off takes no room, and the last one moves to 0.
        Assert.Equal(10, last.WorldArea.Min.X);
        first.Width = 50;
        Assert.Equal(50, last.WorldArea.Min.X);
        first.Active = false;
        Assert.Equal(0, last.WorldArea.Min.X);

        first.Active = true;
        // Half the width halves the scale: the 50 units of the first box become 25 pixels, and the
        // height of 1080 pixels becomes 2160 units.
        m_game.Runtime.Device.ScreenSize = new(960, 1080);
        m_game.Frame();
        Assert.Equal(25, last.WorldArea.Min.X);
        Assert.Equal(new Vector2(1920, 2160), m_canvas.Area.Size);
    }

    static Control Box(float width, float height) => new() { Size = new(width, height) };
}
