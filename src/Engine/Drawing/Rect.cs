using System.Numerics;

namespace Engine;

/// <summary>An upright rectangle: its lower left corner and its size.</summary>
public readonly record struct Rect(Vector2 Min, Vector2 Size)
{
    public Vector2 Max => Min + Size;
    public Vector2 Center => Min + Size / 2;

    /// <summary>The place at a part of it: (0, 0) is the lower left corner, (1, 1) the upper right one.</summary>
    public Vector2 At(Vector2 part) => Min + Size * part;

    public bool Contains(Vector2 place) =>
        place.X >= Min.X && place.Y >= Min.Y && place.X <= Max.X && place.Y <= Max.Y;

    public bool Overlaps(Rect other) =>
        Min.X < other.Max.X && other.Min.X < Max.X && Min.Y < other.Max.Y && other.Min.Y < Max.Y;

    public Rect Shrink(Edges edges) => new(Min + edges.LowerLeft, Size - edges.Sum);

    public static Rect Around(ReadOnlySpan<Vector2> places)
    {
        var (min, max) = (places[0], places[0]);
        foreach (var place in places) (min, max) = (Vector2.Min(min, place), Vector2.Max(max, place));
        return new(min, max - min);
    }
}
