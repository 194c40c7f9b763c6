using System.Numerics;
using nkast.Aether.Physics2D.Collision.Shapes;

namespace Engine;

/// <summary>Any simple outlines, hollows and overhangs included: the ground of an arena. All its pieces are touched as one.</summary>
public sealed class PolygonCollider : Collider
{
    // Corners that lie closer above each other count as one column's side; the library wants some width.
    const float ThinnestColumn = 0.005f;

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
            foreach (var column in Columns(outline)) shapes.Add(new PolygonShape(Corners(column, toBody), 1));
        }
    }

    /// <summary>
    /// Cuts it upright at every corner. Under a long slope other cuts leave pieces as thin as a leaf, and who stands right on
    /// the corner of one finds no hold: the library sees no touch there, and it falls through.
    /// </summary>
    static IEnumerable<Vector2[]> Columns(Vector2[] outline)
    {
        List<float> cuts = [];
        foreach (var x in outline.Select(corner => corner.X).Order())
        {
            if (cuts.Count == 0 || x - cuts[^1] >= ThinnestColumn) cuts.Add(x);
        }

        Vector2[] corners = [.. outline.Select(corner => corner with { X = cuts.FindLast(x => x <= corner.X) })];
        (Vector2 left, Vector2 right)[] sides = [.. corners.Zip([.. corners[1..], corners[0]], (a, b) => a.X < b.X ? (a, b) : (b, a))];
        foreach (var (left, right) in cuts.Zip(cuts.Skip(1)))
        {
            // From the lowest to the highest: between them, ground and air take turns.
            (Vector2 left, Vector2 right)[] lines =
            [
                .. sides
                    .Where(side => side.left.X <= left && side.right.X >= right)
                    .Select(side => (At(side, left), At(side, right)))
                    .OrderBy(line => line.Item1.Y + line.Item2.Y),
            ];
            foreach (var pair in lines.Chunk(2)) yield return [.. new[] { pair[0].left, pair[0].right, pair[1].right, pair[1].left }.Distinct()];
        }
    }

    static Vector2 At((Vector2 left, Vector2 right) side, float x) =>
        Vector2.Lerp(side.left, side.right, (x - side.left.X) / (side.right.X - side.left.X)) with { X = x };
}
