using System.Numerics;

namespace Engine;

/// <summary>Places in a rectangle as parts of its size, for anchors, pivots and alignments.</summary>
public static class Places
{
    public static Vector2 LowerLeft => new(0, 0);
    public static Vector2 Bottom => new(0.5f, 0);
    public static Vector2 LowerRight => new(1, 0);
    public static Vector2 Left => new(0, 0.5f);
    public static Vector2 Center => new(0.5f, 0.5f);
    public static Vector2 Right => new(1, 0.5f);
    public static Vector2 UpperLeft => new(0, 1);
    public static Vector2 Top => new(0.5f, 1);
    public static Vector2 UpperRight => new(1, 1);
}
