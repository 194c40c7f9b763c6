/*
 * Converts vectors and angles between the engine and the physics library, and finds the point of a
 * fixture nearest to a given one. PhysicsWorld measures overlaps with the latter: a point inside
 * comes back as it is, at distance zero.
 */
using System.Numerics;
using nkast.Aether.Physics2D.Collision.Shapes;
using nkast.Aether.Physics2D.Dynamics;
using Point = nkast.Aether.Physics2D.Common.Vector2;

namespace Engine;

static class PhysicsMath
{
    public const float DegreesToRadians = MathF.PI / 180;
    public const float RadiansToDegrees = 180 / MathF.PI;

    public static Point ToPhysics(this Vector2 vector) => new(vector.X, vector.Y);
    public static Vector2 FromPhysics(this Point point) => new(point.X, point.Y);

    /// <summary>On or in a convex piece, the point that is nearest to another one.</summary>
    public static Vector2 ClosestPoint(Fixture piece, Vector2 to)
    {
        if (piece.Shape is CircleShape circle)
        {
            var center = piece.Body.GetWorldPoint(circle.Position).FromPhysics();
            var away = to - center;
            // A point at the very center returns here too, so a zero vector is never normalized.
            return away.Length() <= circle.Radius ? to : center + Vector2.Normalize(away) * circle.Radius;
        }

        var at = to.ToPhysics();
        if (piece.TestPoint(ref at)) return to;
        var corners = ((PolygonShape)piece.Shape).Vertices;
        // Corners are stored in the body's frame, which has no scale, so distances compared there
        // hold in the world.
        var local = piece.Body.GetLocalPoint(at).FromPhysics();
        var closest = new Vector2(float.MaxValue);
        // Starting at the last corner makes the first round handle the closing side.
        var start = corners[^1].FromPhysics();
        foreach (var corner in corners)
        {
            var end = corner.FromPhysics();
            var side = end - start;
            // The clamp keeps the point on the side: from (0, 0) to (4, 0), a target at (5, 3)
            // gives 20 / 16 = 1.25, cut to 1, hence (4, 0).
            var point = start + side * Math.Clamp(Vector2.Dot(local - start, side) / side.LengthSquared(), 0, 1);
            if (Vector2.DistanceSquared(point, local) < Vector2.DistanceSquared(closest, local)) closest = point;
            start = end;
        }

        return piece.Body.GetWorldPoint(closest.ToPhysics()).FromPhysics();
    }
}
