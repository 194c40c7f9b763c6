using System.Numerics;
using nkast.Aether.Physics2D.Collision.Shapes;
using nkast.Aether.Physics2D.Common.Decomposition;

namespace Engine;

/// <summary>Any simple outlines, hollows and overhangs included: the ground of an arena. All its pieces are touched as one.</summary>
public sealed class PolygonCollider : Collider
{
    IReadOnlyList<Vector2[]> m_outlines = [];

    /// <summary>Each a closed line that doesn't cross itself, in either direction.</summary>
    public IReadOnlyList<Vector2[]> Outlines
    {
        get => m_outlines;
        set
        {
            if (value.Any(static outline => outline.Length < 3)) throw new ArgumentException("An outline needs three corners.");
            m_outlines = value;
            ShapeChanged();
        }
    }

    private protected override void MakeShapes(Matrix3x2 toBody, List<Shape> shapes)
    {
        foreach (var outline in m_outlines)
        {
            var corners = Corners(outline, toBody);
            corners.ForceCounterClockWise();
            foreach (var piece in Triangulate.ConvexPartition(corners, TriangulationAlgorithm.Bayazit))
            {
                shapes.Add(new PolygonShape(piece, 1));
            }
        }
    }
}
