using System.Numerics;

namespace Tumbloo;

/// <summary>Small answers that several parts of the game need.</summary>
public static partial class Helper
{
    public static class Math
    {
        /// <summary>The area inside a closed line that doesn't cross itself.</summary>
        public static float CalculateArea(Vector2[] points)
        {
            var sum = 0f;
            for (var i = 0; i < points.Length; i++)
            {
                var (a, b) = (points[i], points[(i + 1) % points.Length]);
                sum += a.X * b.Y - b.X * a.Y;
            }

            return MathF.Abs(sum / 2);
        }
    }
}
