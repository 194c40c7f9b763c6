/*
 * Describes a collider as one convex polygon, a rectangle or an octagon, with its corners already
 * in the body's frame. The setters only mark the shape as changed; the base class later asks for
 * ReshapeInPlace, or for MakeShapes when it builds anew, and both take their corners from Outline.
 */
using System.Numerics;
using nkast.Aether.Physics2D.Collision.Shapes;
using nkast.Aether.Physics2D.Dynamics;

namespace Engine;

/// <summary>A box around the object's place, whose corners may be cut so that it rolls and doesn't get caught.</summary>
public sealed class BoxCollider : Collider
{
    Vector2 m_size = Vector2.One;
    Vector2 m_center;
    float m_cut;

    public Vector2 Size
    {
        get => m_size;
        set { m_size = value; ShapeChanged(); }
    }

    public Vector2 Center
    {
        get => m_center;
        set { m_center = value; ShapeChanged(); }
    }

    /// <summary>How much is cut off each corner, along both sides.</summary>
    public float Cut
    {
        get => m_cut;
        set { m_cut = value; ShapeChanged(); }
    }

    private protected override void MakeShapes(Matrix3x2 toBody, List<Shape> shapes) =>
        shapes.Add(new PolygonShape(Outline(toBody), 1));

    /// <summary>
    /// MakeShapes adds exactly one polygon, so the first fixture is the whole collider and the cast
    /// holds.
    /// </summary>
    private protected override bool ReshapeInPlace(Matrix3x2 toBody, IReadOnlyList<Fixture> fixtures)
    {
        ((PolygonShape)fixtures[0].Shape).Vertices = Outline(toBody);
        return true;
    }

    nkast.Aether.Physics2D.Common.Vertices Outline(Matrix3x2 toBody)
    {
        var (half, cut) = (m_size / 2, m_cut);
        // Without a cut the eight corners would coincide in pairs, so four are listed,
        // counter-clockwise from the lower left.
        if (cut <= 0)
        {
            return Corners([m_center - half, m_center + half with { Y = -half.Y }, m_center + half, m_center + half with { X = -half.X }], toBody);
        }

        // Size (2, 1) and cut 0.25 give a bottom side from (-0.75, -0.5) to (0.75, -0.5) around
        // the center. Corners stay distinct only while the cut is below half the shorter side.
        return Corners(
            [
                m_center + new Vector2(cut - half.X, -half.Y), m_center + new Vector2(half.X - cut, -half.Y),
                m_center + new Vector2(half.X, cut - half.Y), m_center + new Vector2(half.X, half.Y - cut),
                m_center + new Vector2(half.X - cut, half.Y), m_center + new Vector2(cut - half.X, half.Y),
                m_center + new Vector2(-half.X, half.Y - cut), m_center + new Vector2(-half.X, cut - half.Y),
            ],
            toBody);
    }
}
