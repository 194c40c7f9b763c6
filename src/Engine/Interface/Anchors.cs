using System.Numerics;

namespace Engine;

/// <summary>The part of its parent that a control hangs on: a place, or on a stretched axis a span that gives it its size.</summary>
public readonly record struct Anchors(Vector2 Min, Vector2 Max)
{
    public static Anchors Fill => new(Vector2.Zero, Vector2.One);

    /// <summary>As wide as the parent, at a height from 0 (bottom) to 1.</summary>
    public static Anchors FillWidth(float height = 0.5f) => new(new(0, height), new(1, height));

    /// <summary>As high as the parent, at a place from 0 (left) to 1.</summary>
    public static Anchors FillHeight(float along = 0.5f) => new(new(along, 0), new(along, 1));

    public static implicit operator Anchors(Vector2 place) => new(place, place);

    internal bool IsStretched(int axis) => Min[axis] != Max[axis];
}
