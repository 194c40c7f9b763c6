using System.Numerics;
using Point = nkast.Aether.Physics2D.Common.Vector2;

namespace Engine;

static class PhysicsMath
{
    public const float DegreesToRadians = MathF.PI / 180;
    public const float RadiansToDegrees = 180 / MathF.PI;

    public static Point ToPhysics(this Vector2 vector) => new(vector.X, vector.Y);
    public static Vector2 FromPhysics(this Point point) => new(point.X, point.Y);
}
