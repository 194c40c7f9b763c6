using System.Numerics;

namespace Tumbloo;

/// <summary>Tells whether two controls overlap on the screen.</summary>
public static class LayouterHelper
{
    /// <summary>Left, top, right and bottom in the world, in this order.</summary>
    public static Vector4 GetBox(Control rectangle)
    {
        Span<Vector2> corners = stackalloc Vector2[4];
        rectangle.GetCorners(corners);
        var (topLeft, bottomRight) = (corners[1], corners[3]);
        return new(topLeft.X, topLeft.Y, bottomRight.X, bottomRight.Y);
    }

    /// <summary>Boxes that only touch don't.</summary>
    public static bool AreIntersecting(Vector4 a, Vector4 b) => a.X < b.Z && a.Z > b.X && a.W < b.Y && a.Y > b.W;
}
