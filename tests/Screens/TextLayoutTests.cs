/*
 * Checks how TextLayout breaks, measures and shrinks text and finds links in it. Expected sizes
 * aren't fixed numbers but come from WidthOf, which lays out a text without a limit, so the tests
 * don't depend on the exact width of the letters.
 */
using System.Numerics;
using Engine;

namespace Tumbloo.Tests.Screens;

public class TextLayoutTests : IDisposable
{
    static readonly TextStyle Style = new() { Size = 40, OutlineWidth = 0.1f };

    readonly TestGame m_game = new();

    public void Dispose() => m_game.Dispose();

    float WidthOf(string text) => new TextLayout(text, Style).Size.X;

    /// <summary>
    /// Each row gets the width of its widest line and 1 more. Trailing spaces don't count: "one"
    /// with three of them still fits on one line in the room for "one".
    /// </summary>
    [Theory]
    [InlineData("one two", "two", 2)]
    [InlineData("one\u00a0two", "one\u00a0two", 1)]
    [InlineData("one-two", "one-two", 1)]
    [InlineData("one<br>two\nsix", "two", 3)]
    [InlineData("<b>o</b>ne two", "two", 2)]
    [InlineData("one   ", "one", 1)]
    public void Lines_end_at_spaces_only(string text, string widest, int lines)
    {
        // A word that had to shrink or break would show in the size of the letters.
        var layout = new TextLayout(text, Style, WidthOf(widest) + 1);
        Assert.Equal((lines, Style.Size, true), (layout.LineCount, layout.LetterSize, layout.Fits));
    }

    /// <summary>
    /// The soft hyphens in the last row keep the expected text from being read as marks and add no
    /// width.
    /// </summary>
    [Theory]
    [InlineData("<color=#FF0000>red</color>", "red")]
    [InlineData("<b><u>red</b></u>", "red")]
    [InlineData("<link><color=#ff0000>r</link>ed", "red")]
    [InlineData("<size=40>red</size>", "red")]
    [InlineData("a <wow> b </b>", "a <\u00adwow> b <\u00ad/b>")]
    public void Marks_take_no_room_and_other_brackets_are_text(string text, string shown) =>
        Assert.Equal(WidthOf(shown), WidthOf(text), 0.5f);

    /// <summary>
    /// The letters may shrink from 40 down to 20. A share of 0.7 needs about 28 and fits, while 0.2
    /// on one line would need about 8 and does not. Even then the layout stays inside its room.
    /// </summary>
    [Theory]
    [InlineData("Geschwindigkeit", 0.7f, 1, true)]
    [InlineData("Уведомления включены", 0.6f, 1, true)]
    [InlineData("Geschwindigkeit", 0.2f, 1, false)]
    [InlineData("a text of many words that go on and on", 0.2f, 2, false)]
    public void A_text_never_leaves_its_place(string text, float share, int mostLines, bool fits)
    {
        var room = new Vector2(WidthOf(text) * share, 60 * mostLines);
        var layout = new TextLayout(text, Style with { MostLines = mostLines }, room.X, room.Y);
        Assert.Equal(fits, layout.Fits);
        Assert.InRange(layout.Size.X, 1, room.X + 0.1f);
        Assert.InRange(layout.Size.Y, 1, room.Y + 0.1f);
        Assert.InRange(layout.LetterSize, Style.Size / 2, Style.Size - 1);
    }

    [Fact]
    public void Links_are_found_where_they_are_drawn()
    {
        // The first point lies in "read", before the link. The second lies 10 left of the right
        // end, within the last letters of the link.
        var layout = new TextLayout("read <link=terms>the terms</link>", Style);
        Assert.Null(layout.LinkAt(new(10, 20)));
        Assert.Equal("terms", layout.LinkAt(layout.Size - new Vector2(10, 20)));
    }
}
