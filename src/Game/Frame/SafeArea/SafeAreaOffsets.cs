/*
 * Holds four insets and calculates with them side by side; a vector's X applies to left and right,
 * its Y to bottom and top.
 */
using System.Numerics;

namespace KModules.SafeArea;

/// <summary>How far each side is moved inwards.</summary>
public struct SafeAreaOffsets(float left, float right, float bottom, float top)
{
    const float Tolerance = 1e-6f;

    public float left = left;
    public float right = right;
    public float bottom = bottom;
    public float top = top;

    /// <summary>
    /// The sum is NaN as soon as one side is, so one test covers all four. A single infinite side
    /// still passes.
    /// </summary>
    public readonly bool IsValid => !float.IsNaN(left + right + bottom + top);

    public static SafeAreaOffsets operator *(SafeAreaOffsets a, Vector2 b) => new(a.left * b.X, a.right * b.X, a.bottom * b.Y, a.top * b.Y);
    public static SafeAreaOffsets operator /(SafeAreaOffsets a, Vector2 b) => new(a.left / b.X, a.right / b.X, a.bottom / b.Y, a.top / b.Y);
    public static SafeAreaOffsets operator +(SafeAreaOffsets a, SafeAreaOffsets b) =>
        new(a.left + b.left, a.right + b.right, a.bottom + b.bottom, a.top + b.top);
    public static SafeAreaOffsets operator -(SafeAreaOffsets a, SafeAreaOffsets b) =>
        new(a.left - b.left, a.right - b.right, a.bottom - b.bottom, a.top - b.top);

    /// <summary>Equal but for what is lost in calculating.</summary>
    public static bool Equals(SafeAreaOffsets a, SafeAreaOffsets b) =>
        IsNear(a.left, b.left) && IsNear(a.right, b.right) && IsNear(a.bottom, b.bottom) && IsNear(a.top, b.top);

    public override readonly string ToString() =>
        $"(left: {left} right: {right} bottom: {bottom} top: {top}";

    /// <summary>
    /// The allowance grows with the larger value, about 0.001 at 1000; close to 0 the fixed floor
    /// takes over. NaN is near nothing, not even itself.
    /// </summary>
    static bool IsNear(float a, float b) => MathF.Abs(a - b) <= Math.Max(Tolerance * Math.Max(MathF.Abs(a), MathF.Abs(b)), 8 * float.Epsilon);
}
