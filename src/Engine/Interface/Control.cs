using System.Numerics;

namespace Engine;

/// <summary>An object with a rectangle, placed in that of its parent. Its origin is its pivot; upwards is positive.</summary>
public class Control : SceneObject
{
    Anchors m_anchors = Places.Center;
    Vector2 m_pivot = Places.Center;
    Vector2 m_offset;
    Vector2 m_size;
    // Per axis: whether a size was given, and whether the content shall decide, if that was said.
    bool m_hasWidth;
    bool m_hasHeight;
    bool? m_fitsWidth;
    bool? m_fitsHeight;

    // What the layout found out. Only the topmost control keeps track of changes, for all below it.
    bool m_layoutChanged = true;
    Vector2 m_wanted = Vector2.Zero;
    Vector2 m_actual = Vector2.Zero;

    /// <summary>The part of the parent that it hangs on.</summary>
    public Anchors Anchors
    {
        get => m_anchors;
        set => Change(ref m_anchors, value);
    }

    /// <summary>Its own point that is placed, turned and scaled, as a part of its size.</summary>
    public Vector2 Pivot
    {
        get => m_pivot;
        set => Change(ref m_pivot, value);
    }

    /// <summary>Pins one of its places to the same place of its parent: sets anchors and pivot.</summary>
    public Vector2 Place
    {
        get => m_pivot;
        set => (Anchors, Pivot) = (value, value);
    }

    /// <summary>From the anchors to the pivot. In a row or column: away from the place it got there.</summary>
    public Vector2 Offset
    {
        get => m_offset;
        set
        {
            if (m_offset == value) return;
            // Moving changes nobody's size, so the layout stays.
            var move = value - m_offset;
            m_offset = value;
            if (!Topmost.m_layoutChanged) base.LocalPosition += move;
        }
    }

    /// <summary>Its size; on a stretched axis, how much longer it is than the span it hangs on.</summary>
    public Vector2 Size
    {
        get => m_size;
        set
        {
            m_hasWidth = m_hasHeight = true;
            Change(ref m_size, value);
        }
    }

    /// <summary>As it lies there now.</summary>
    public float Width
    {
        get => Area.Size.X;
        set
        {
            m_hasWidth = true;
            Change(ref m_size, new(value - Span(0), m_size.Y));
        }
    }

    /// <summary>As it lies there now.</summary>
    public float Height
    {
        get => Area.Size.Y;
        set
        {
            m_hasHeight = true;
            Change(ref m_size, new(m_size.X, value - Span(1)));
        }
    }

    /// <summary>Whether its content decides on its width. Unless said here, it does where no width was given and the parent doesn't decide.</summary>
    public bool FitsWidth
    {
        get => Fits(0);
        set => Change(ref m_fitsWidth, value);
    }

    public bool FitsHeight
    {
        get => Fits(1);
        set => Change(ref m_fitsHeight, value);
    }

    /// <summary>Takes no part in the row, column or grid it lies in: its anchors place it.</summary>
    public bool Floats
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Its rectangle in its own coordinates, always up to date.</summary>
    public Rect Area
    {
        get
        {
            LayOut();
            return new(-m_pivot * m_actual, m_actual);
        }
    }

    /// <summary>Takes and gives where the pivot lies in the parent's coordinates.</summary>
    public override Vector2 LocalPosition
    {
        get
        {
            LayOut();
            return base.LocalPosition;
        }
        set => Offset += value - LocalPosition;
    }

    public override Matrix3x2 LocalMatrix
    {
        get
        {
            LayOut();
            return base.LocalMatrix;
        }
    }

    /// <summary>What lies behind its content: a card, a bar, a button's body.</summary>
    public Plate? Plate { get; set; }

    /// <summary>Colours over its pictures and plates and over those of all below it, but not over texts, which have colours of their own.</summary>
    public Wash? Wash { get; set; }

    // Input. Both switches also hold for everything below.

    /// <summary>Off, it takes no input but looks the same.</summary>
    public bool Enabled { get; set; } = true;

    /// <summary>Off, it takes no input, and looks like it.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>Off, the pointer goes through it and everything below it.</summary>
    public bool Touchable { get; set; } = true;

    /// <summary>Whether the pointer stops at it, so that nothing behind it is pressed.</summary>
    public bool Solid
    {
        get => m_solid ?? SolidByDefault;
        set => m_solid = value;
    }

    bool? m_solid;

    /// <summary>In a scene, with itself and all above it active and switched on.</summary>
    public bool TakesInput
    {
        get
        {
            if (!IsActive) return false;
            for (var at = this; at != null; at = at.ControlAbove)
            {
                if (!at.Enabled || !at.Interactable) return false;
            }

            return true;
        }
    }

    /// <summary>From a place in the window to its own coordinates.</summary>
    public Vector2 FromWindow(Vector2 place) =>
        Matrix3x2.Invert(WorldMatrix, out var toOwn) ? Vector2.Transform(Canvas?.ToWorld(place) ?? place, toOwn) : default;

    public bool ContainsWindowPlace(Vector2 place) => Area.Contains(FromWindow(place));

    /// <summary>The canvas it belongs to, if any.</summary>
    public Canvas? Canvas
    {
        get
        {
            var top = this;
            while (top.ControlAbove is { } above) top = above;
            return top as Canvas;
        }
    }

    /// <summary>The nearest one, whatever other objects lie between.</summary>
    internal Control? ControlAbove
    {
        get
        {
            var at = Parent;
            while (at is not (null or Control)) at = at.Parent;
            return at as Control;
        }
    }

    /// <summary>Lower left, upper left, upper right and lower right corner in the world.</summary>
    public void GetCorners(Span<Vector2> corners)
    {
        var (min, max, matrix) = (Area.Min, Area.Max, WorldMatrix);
        corners[0] = Vector2.Transform(min, matrix);
        corners[1] = Vector2.Transform(new(min.X, max.Y), matrix);
        corners[2] = Vector2.Transform(max, matrix);
        corners[3] = Vector2.Transform(new(max.X, min.Y), matrix);
    }

    /// <summary>The upright rectangle around it in the world.</summary>
    public Rect WorldArea
    {
        get
        {
            Span<Vector2> corners = stackalloc Vector2[4];
            GetCorners(corners);
            return Rect.Around(corners);
        }
    }

    /// <summary>The same in pixels, upwards from the window's lower left corner.</summary>
    public Rect WindowArea
    {
        get
        {
            var area = WorldArea;
            return Canvas?.Camera is { } camera ? Rect.Around([camera.ToWindow(area.Min), camera.ToWindow(area.Max)]) : area;
        }
    }

    /// <summary>Brings sizes and places up to date now; nothing happens when nothing changed.</summary>
    public void LayOut()
    {
        var top = Topmost;
        if (!top.m_layoutChanged) return;
        top.m_layoutChanged = false;
        for (var axis = 0; axis < 2; axis++)
        {
            // Heights come second, because a text's height depends on its width.
            top.Measure(axis);
            top.m_actual[axis] = top.m_anchors.IsStretched(axis) ? top.m_size[axis] : top.m_wanted[axis];
            top.PlaceChildren(axis);
        }

        top.PutAt(top.m_offset);
    }

    protected internal override void Paint(Painter painter) => Plate?.Paint(painter, Area);

    protected internal override void ChildrenChanged()
    {
        // Whoever leaves later has to lay itself out anew.
        foreach (var item in Children)
        {
            if (item is Control child) child.m_layoutChanged = true;
        }

        LayoutChanged();
    }

    /// <summary>Something that sizes depend on is different now.</summary>
    protected void LayoutChanged()
    {
        var top = Topmost;
        if (top.m_layoutChanged) return;
        top.m_layoutChanged = true;
        top.ForgetWorldMatrix();
    }

    /// <summary>Whether what lies below it is neither seen nor touched outside its rectangle.</summary>
    protected internal virtual bool Clips => false;

    protected virtual bool SolidByDefault => Plate != null || this is IPointerListener || Components.Find<IPointerListener>() != null;

    protected void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        LayoutChanged();
    }

    /// <summary>Whether its content gives it its size unless told otherwise.</summary>
    protected virtual bool FitsByDefault => false;

    /// <summary>Whether that size comes from its children, which then can't follow it.</summary>
    protected virtual bool FollowsChildren => true;

    /// <summary>How long its content is: 0 asks for the width, 1 for the height at the width it got.</summary>
    protected virtual float ContentLength(int axis)
    {
        var longest = 0f;
        foreach (var item in Children)
        {
            if (item is Control { Active: true, Floats: false } child) longest = Math.Max(longest, child.m_wanted[axis]);
        }

        return longest;
    }

    /// <summary>Gives every child its length and place on one axis.</summary>
    protected virtual void PlaceChildren(int axis)
    {
        foreach (var item in Children)
        {
            if (item is Control { Active: true } child) PlaceByAnchors(child, axis);
        }
    }

    protected void PlaceByAnchors(Control child, int axis)
    {
        var (min, max) = (child.m_anchors.Min[axis], child.m_anchors.Max[axis]);
        var length = min == max ? child.m_wanted[axis] : m_actual[axis] * (max - min) + child.m_size[axis];
        var pivot = child.m_pivot[axis];
        PlaceChild(child, axis, m_actual[axis] * (min + (max - min) * pivot) - length * pivot, length);
    }

    /// <summary>Puts a child at a distance from the left or lower side.</summary>
    protected void PlaceChild(Control child, int axis, float start, float length)
    {
        child.m_actual[axis] = length;
        var position = child.BasePosition;
        position[axis] = start + length * child.m_pivot[axis] - m_actual[axis] * m_pivot[axis] + child.m_offset[axis];
        child.PutAt(position);
        child.PlaceChildren(axis);
    }

    // For containers.

    protected static float Wanted(Control child, int axis) => child.m_wanted[axis];
    protected static bool IsStretched(Control child, int axis) => child.m_anchors.IsStretched(axis);
    protected float Length(int axis) => m_actual[axis];

    Vector2 BasePosition => base.LocalPosition;

    Control Topmost
    {
        get
        {
            var top = this;
            while (top.Parent is Control above) top = above;
            return top;
        }
    }

    void PutAt(Vector2 position)
    {
        if (base.LocalPosition != position) base.LocalPosition = position;
    }

    float Span(int axis) => m_anchors.IsStretched(axis) && Parent is Control above
        ? above.Area.Size[axis] * (m_anchors.Max[axis] - m_anchors.Min[axis])
        : 0;

    bool Fits(int axis) =>
        (axis == 0 ? m_fitsWidth : m_fitsHeight)
        ?? (FitsByDefault && !(axis == 0 ? m_hasWidth : m_hasHeight) && !m_anchors.IsStretched(axis));

    void Measure(int axis)
    {
        var fits = Fits(axis);
        if (fits && m_anchors.IsStretched(axis) && Parent is Control above) throw TwoWays(above, this, axis);
        foreach (var item in Children)
        {
            if (item is not Control { Active: true } child) continue;
            if (fits && FollowsChildren && !child.Floats && child.m_anchors.IsStretched(axis)) throw TwoWays(this, child, axis);
            child.Measure(axis);
        }

        m_wanted[axis] = fits ? ContentLength(axis) : m_anchors.IsStretched(axis) ? 0 : m_size[axis];
    }

    static InvalidOperationException TwoWays(Control parent, Control child, int axis) => new(
        $"\"{parent.Name}\" and \"{child.Name}\" wait for each other's {(axis == 0 ? "width" : "height")}: "
        + "give one of them a size, or let only one follow the other.");
}
