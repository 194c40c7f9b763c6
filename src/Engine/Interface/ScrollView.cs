using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>A window onto a larger content, moved by dragging, by the wheel or by its bars.</summary>
public class ScrollView : Control, IPointerListener
{
    const float NotchLength = 140;

    readonly ScrollBar[] m_bars;
    readonly SKRoundRect m_clip = new();
    // Per axis: where a content that is too large would begin if nobody had moved it.
    readonly float?[] m_begins = new float?[2];
    Vector2 m_pulled;
    Vector2 m_movedSinceFrame;
    Vector2 m_speed;
    Vector2 m_wheel;
    bool m_wasMoved;

    public ScrollView()
    {
        m_bars = [new(this, 0), new(this, 1)];
        foreach (var bar in m_bars) Children.Add(bar);
        Components.Add(new Mover());
    }

    public event Action? DragBegan;
    public event Action? Dragged;
    public event Action? DragEnded;

    /// <summary>Hears the new <see cref="ScrollPosition"/>, whoever changed it.</summary>
    public event Action<Vector2>? Moved;

    /// <summary>Begins at its upper left corner, whatever its anchors say, as far as it is larger than the view.</summary>
    public Control? Content
    {
        get;
        set
        {
            field?.Parent = null;
            field = value;
            m_wasMoved = false;
            m_begins.AsSpan().Clear();
            if (value == null) return;
            Children.Add(value);
            Children.Move(value, 0);
        }
    }

    // Switches for the player's hands; code can always move the content.

    public bool Horizontal { get; set; } = true;
    public bool Vertical { get; set; } = true;

    /// <summary>Glides on after a drag.</summary>
    public bool Glides { get; set; } = true;

    /// <summary>Gives way a little beyond its ends.</summary>
    public bool SoftEnds { get; set; } = true;

    public bool ShowsBars { get; set; } = true;

    public bool IsDragged { get; private set; }

    /// <summary>Which part of the content is seen: (0, 0) is its lower left end, (1, 1) its upper right one.</summary>
    public Vector2 ScrollPosition
    {
        get
        {
            var hidden = Hidden;
            if (Content == null) return default;
            var start = Area.Min - ContentMin;
            return new(hidden.X > 0 ? start.X / hidden.X : 0, hidden.Y > 0 ? start.Y / hidden.Y : 1);
        }
        set
        {
            if (Content == null) return;
            m_speed = m_wheel = Vector2.Zero;
            var hidden = Hidden;
            var move = Area.Min - ContentMin - value * hidden;
            MoveContent(new(hidden.X > 0 ? move.X : 0, hidden.Y > 0 ? move.Y : 0));
        }
    }

    /// <summary>How much of the content doesn't fit into the view.</summary>
    public Vector2 Hidden => Content == null ? Vector2.Zero : Vector2.Max(Vector2.Zero, Content.Area.Size - Area.Size);

    /// <summary>Ends all motion where it is.</summary>
    public void Stop() => m_speed = m_wheel = Vector2.Zero;

    protected internal override bool Clips => true;

    bool IPointerListener.Wants(PointerAct act) =>
        act == PointerAct.Wheel
            ? Hidden != Vector2.Zero && (Horizontal || Vertical)
            : act is PointerAct.Down or PointerAct.DragBegan or PointerAct.Dragged or PointerAct.DragEnded;

    void IPointerListener.Hear(in PointerEvent happened)
    {
        if (Content == null) return;
        switch (happened.Act)
        {
            case PointerAct.Down:
                Stop();
                break;
            case PointerAct.DragBegan:
                Stop();
                IsDragged = true;
                m_pulled = Content.Offset;
                m_movedSinceFrame = Vector2.Zero;
                DragBegan?.Invoke();
                break;
            case PointerAct.Dragged when IsDragged:
                Pull(Free(FromWindow(happened.Place) - FromWindow(happened.Place - happened.Move)));
                Dragged?.Invoke();
                break;
            case PointerAct.DragEnded when IsDragged:
                EndDrag();
                break;
            case PointerAct.Wheel:
                m_wasMoved = true;
                // A plain wheel also moves what only goes sideways.
                var isPlain = happened.Move.X == 0 && (!Vertical || Hidden.Y == 0);
                m_wheel += Free(isPlain ? new Vector2(happened.Move.Y, 0) : -happened.Move) * NotchLength;
                break;
        }
    }

    protected internal override void Paint(Painter painter)
    {
        base.Paint(painter);
        var area = Area;
        var canvas = painter.Canvas;
        canvas.Save();
        var corner = Math.Min(Plate?.Corner ?? 0, Math.Min(area.Size.X, area.Size.Y) / 2);
        m_clip.SetRect(new(area.Min.X, -area.Max.Y, area.Max.X, -area.Min.Y), corner, corner);
        canvas.ClipRoundRect(m_clip, antialias: true);
    }

    protected internal override void PaintEnd(Painter painter) => painter.Canvas.Restore();

    protected override void PlaceChildren(int axis)
    {
        base.PlaceChildren(axis);
        if (Content == null) return;
        var edge = Content.LocalPosition + (axis == 0 ? Content.Area.Min - Area.Min : Content.Area.Max - Area.Max);
        var (before, now) = (m_begins[axis], edge[axis] - Content.Offset[axis]);
        m_begins[axis] = Hidden[axis] > 0 ? now : null;
        if (before == null || m_begins[axis] == null || before == now) return;
        // A list grows and shrinks at its end: what the player looks at stays in its place.
        var offset = Content.Offset;
        offset[axis] += before.Value - now;
        Content.Offset = offset;
    }

    Vector2 ContentMin => Content!.LocalPosition + Content.Area.Min;

    Vector2 Free(Vector2 move) => new(Horizontal ? move.X : 0, Vertical ? move.Y : 0);

    void EndDrag()
    {
        IsDragged = false;
        if (!Glides) m_speed = Vector2.Zero;
        DragEnded?.Invoke();
    }

    void Pull(Vector2 move)
    {
        m_movedSinceFrame += move;
        m_pulled += move;
        var before = Content!.Offset;
        Content.Offset = m_pulled;
        var over = new Vector2(Beyond(0), Beyond(1));
        Content.Offset = before;
        MoveContent(m_pulled - over + new Vector2(Soften(over.X, Area.Size.X), Soften(over.Y, Area.Size.Y)) - before);
    }

    float Soften(float over, float length) => SoftEnds ? MathF.Sign(over) * length * (1 - 1 / (MathF.Abs(over) * 0.55f / length + 1)) : 0;

    /// <summary>How far the content was moved beyond its end on this axis.</summary>
    float Beyond(int axis)
    {
        if (Hidden[axis] <= 0) return Content!.Offset[axis];
        var gap = (ContentMin - Area.Min)[axis];
        return gap > 0 ? gap : Math.Min(0, gap + Hidden[axis]);
    }

    void MoveContent(Vector2 move)
    {
        m_wasMoved = true;
        if (move == Vector2.Zero) return;
        Content!.Offset += move;
        Moved?.Invoke(ScrollPosition);
    }

    void Advance(float seconds)
    {
        foreach (var bar in m_bars) bar.Visible = ShowsBars && Hidden[bar.Axis] > 1;
        if (Content == null || seconds <= 0) return;
        if (!m_wasMoved)
        {
            ScrollPosition = new(0, 1);
            m_wasMoved = false;
        }

        if (IsDragged)
        {
            m_speed = Vector2.Lerp(m_speed, m_movedSinceFrame / seconds, 0.5f);
            m_movedSinceFrame = Vector2.Zero;
            // Switched off in the middle of a drag, it never hears of its end.
            if (!TakesInput) EndDrag();
            return;
        }

        if (m_speed == Vector2.Zero && m_wheel == Vector2.Zero && Beyond(0) == 0 && Beyond(1) == 0) return;
        var move = Vector2.Zero;
        for (var axis = 0; axis < 2; axis++) move[axis] = MoveOn(axis, seconds);
        MoveContent(move);
    }

    float MoveOn(int axis, float seconds)
    {
        var beyond = Beyond(axis);
        if (beyond != 0 && m_wheel[axis] == 0)
        {
            m_speed[axis] *= MathF.Exp(-25 * seconds);
            return MathF.Abs(beyond) < 0.5f ? -beyond : m_speed[axis] * seconds - beyond * (1 - MathF.Exp(-14 * seconds));
        }

        m_speed[axis] *= MathF.Exp(-3 * seconds);
        if (MathF.Abs(m_speed[axis]) < 10) m_speed[axis] = 0;
        var turned = MathF.Abs(m_wheel[axis]) < 0.5f ? m_wheel[axis] : m_wheel[axis] * (1 - MathF.Exp(-16 * seconds));
        m_wheel[axis] -= turned;
        var move = m_speed[axis] * seconds + turned;
        if (turned == 0 && SoftEnds) return move;

        // The wheel stops at the ends.
        var gap = (ContentMin - Area.Min)[axis];
        var allowed = Math.Clamp(move, Math.Min(0, -Hidden[axis] - gap), Math.Max(0, -gap));
        if (allowed != move) m_wheel[axis] = m_speed[axis] = 0;
        return allowed;
    }

    sealed class Mover : Component
    {
        protected internal override void Frame(float seconds) => ((ScrollView)Object).Advance(Game.Clock.UnscaledFrameSeconds);

        protected internal override void OnDisabled()
        {
            if (((ScrollView)Object).IsDragged) ((ScrollView)Object).EndDrag();
        }
    }
}
