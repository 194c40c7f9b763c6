/*
 * Keeps a single circle fixture in step with the radius and the object's scale. A new radius only
 * marks the shape as changed, and the base class then has the existing circle updated in place.
 */
using System.Numerics;
using nkast.Aether.Physics2D.Collision.Shapes;
using nkast.Aether.Physics2D.Dynamics;

namespace Engine;

/// <summary>A circle; stretched unevenly it stays one, as wide as its longer side.</summary>
public sealed class CircleCollider : Collider
{
    float m_radius = 0.5f;

    public float Radius
    {
        get => m_radius;
        set { m_radius = value; ShapeChanged(); }
    }

    /// <summary>
    /// The circle's center is the collider's own origin, so the matrix's translation alone places
    /// it.
    /// </summary>
    private protected override void MakeShapes(Matrix3x2 toBody, List<Shape> shapes) =>
        shapes.Add(new CircleShape(ScaledRadius(toBody), 1) { Position = toBody.Translation.ToPhysics() });

    private protected override bool ReshapeInPlace(Matrix3x2 toBody, IReadOnlyList<Fixture> fixtures)
    {
        var circle = (CircleShape)fixtures[0].Shape;
        circle.Radius = ScaledRadius(toBody);
        circle.Position = toBody.Translation.ToPhysics();
        return true;
    }

    /// <summary>
    /// The lengths of the matrix's two rows are the scales along each axis, whatever the rotation:
    /// radius 0.5 scaled by 2 and 3 gives 1.5.
    /// </summary>
    float ScaledRadius(Matrix3x2 toBody) =>
        m_radius * Math.Max(new Vector2(toBody.M11, toBody.M12).Length(), new Vector2(toBody.M21, toBody.M22).Length());
}
