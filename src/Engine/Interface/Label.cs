using System.Numerics;

namespace Engine;

/// <summary>A text that takes as much room as it needs, or fits into what it is given.</summary>
public class Label : Control, IPointerListener
{
    TextLayout? m_layout;
    TextStyle? m_style;
    // The room the text was broken for; 0 is no limit.
    Vector2 m_room;

    /// <summary>Hears the name of a link in the text that was clicked.</summary>
    public event Action<string>? LinkClicked;

    public string Text
    {
        get;
        set => Renew(ref field, value);
    } = "";

    /// <summary>The theme's unless set.</summary>
    public TextStyle? Look
    {
        get;
        set => Renew(ref field, value);
    }

    /// <summary>Where the text lies in a greater rectangle.</summary>
    public Vector2 Alignment { get; set; } = Places.Center;

    /// <summary>Where its width follows the text, a longer line is broken here; 0 is no limit.</summary>
    public float LongestLine
    {
        get;
        set => Renew(ref field, value);
    }

    /// <summary>False when the room is too small for its text, even in the smallest letters.</summary>
    public bool IsWhole => Text.Length == 0 || Placed().text.Fits;

    /// <summary>What it looks like, whoever decides that.</summary>
    public virtual TextStyle Style => Look ?? Runtime.Current.Interface.Theme.Text;

    protected override bool FitsByDefault => true;

    protected override float ContentLength(int axis) => axis == 0
        ? MathF.Ceiling(LayOutText(new(LongestLine, 0)).Size.X)
        : MathF.Ceiling(LayOutText(new(Length(0), 0)).Size.Y);

    protected internal override void Paint(Painter painter)
    {
        base.Paint(painter);
        if (Text.Length == 0) return;
        var (text, start) = Placed();
        text.Draw(painter.Canvas, start, painter.Shade);
    }

    protected override bool SolidByDefault => Plate != null || LinkClicked != null || Find<PointerEvents>() != null;

    bool IPointerListener.Wants(PointerAct act) => act == PointerAct.Clicked && LinkClicked != null;

    void IPointerListener.Hear(in PointerEvent happened)
    {
        var (text, start) = Placed();
        var place = FromWindow(happened.Place);
        if (text.LinkAt(new Vector2(place.X, -place.Y) - start) is { } name) LinkClicked?.Invoke(name);
    }

    /// <summary>The text and its upper left corner, downwards as in pictures.</summary>
    (TextLayout text, Vector2 start) Placed()
    {
        var area = Area;
        var text = LayOutText(new(area.Size.X, FitsHeight ? 0 : area.Size.Y));
        var free = area.Size - text.Size;
        return (text, new(area.Min.X + free.X * Alignment.X, -area.Max.Y + free.Y * (1 - Alignment.Y)));
    }

    void Renew<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        m_layout = null;
        Change(ref field, value);
    }

    TextLayout LayOutText(Vector2 room)
    {
        var style = Style;
        if (m_layout != null && m_style == style && StaysSame(0) && StaysSame(1)) return m_layout;
        (m_room, m_style) = (room, style);
        return m_layout = new TextLayout(Text, style, room.X, room.Y);

        // Whether the lines stay the same: they do at any size between what the text takes and what it was broken for.
        bool StaysSame(int axis) =>
            room[axis] == m_room[axis]
            || ((m_room[axis] == 0 || (room[axis] > 0 && room[axis] <= m_room[axis])) && (room[axis] == 0 || room[axis] >= m_layout.Size[axis]));
    }
}
