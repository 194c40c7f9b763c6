/*
 * Holds four margins for Rect.Shrink, which moves the lower left corner by LowerLeft and takes Sum
 * off the size.
 */
using System.Numerics;

namespace Engine;

/// <summary>Distances from the four sides of a rectangle inwards.</summary>
public readonly record struct Edges(float Left, float Bottom, float Right, float Top)
{
    /// <summary>
    /// Left and right get sides, bottom and top get ends: (2, 5) gives 2, 5, 2, 5.
    /// </summary>
    public Edges(float sides, float ends) : this(sides, ends, sides, ends) { }

    public Vector2 LowerLeft => new(Left, Bottom);
    public Vector2 UpperRight => new(Right, Top);
    public Vector2 Sum => LowerLeft + UpperRight;

    public static implicit operator Edges(float all) => new(all, all, all, all);
}
