using System.Numerics;

namespace Tumbloo;

/// <summary>
/// Knows how high the camera belongs over each part of an arena: the ground under a start lies at 70 % of the picture's height,
/// with room above for the crowd, or higher where the player's controls would hide a valley beside it.
/// </summary>
public sealed class GroundView
{
    // In heights of the picture, from its middle.
    const float GroundBelowMiddle = 0.2f;
    const float LowestBelowMiddle = 0.37f;

    // What is farther from the middle, in widths of the picture, lies beside the controls. It counts less with every metre, so that valleys come in softly.
    const float Inside = 0.42f;
    const float RisePerMetre = 0.5f;

    // In metres: hills and pits that are narrower than this hardly move the camera.
    const float Smoothness = 3;

    // The ground under a start counts as much as so many metres of any other.
    const float WeightOfStart = 100;

    readonly List<(Vector2 place, float weight)> m_ground = [];

    public GroundView(Arena arena)
    {
        var outlines = arena.Object.All<PolygonCollider>().SelectMany(ground => ground.Outlines).ToList();
        var bounds = arena.ComputeArenaBounds();
        for (var x = bounds.Min.X + 0.5f; x < bounds.Max.X; x++)
        {
            // Of islands and what lies below them, this is the lower one.
            var height = outlines.Min(outline => Outline.GroundBelow([outline], new(x, bounds.Max.Y)));
            if (height is { } y) m_ground.Add((new(x, y), 1));
        }

        foreach (var spot in arena.Spots())
        {
            if (Outline.GroundBelow(outlines, spot.Position) is { } y) m_ground.Add((spot.Position with { Y = y }, WeightOfStart));
        }
    }

    /// <summary>Where the middle of a picture belongs.</summary>
    /// <param name="x">Its middle.</param>
    /// <param name="size">Its width and height.</param>
    public float MiddleAt(float x, Vector2 size)
    {
        var (sum, weights, lowest) = (0f, 0f, float.MaxValue);
        foreach (var (place, weight) in m_ground)
        {
            var distance = Math.Abs(place.X - x);
            var part = weight * MathF.Exp(-distance * distance / (2 * Smoothness * Smoothness));
            sum += part * place.Y;
            weights += part;
            lowest = Math.Min(lowest, place.Y + RisePerMetre * Math.Max(0, distance - Inside * size.X));
        }

        return weights > 0 ? Math.Min(sum / weights + GroundBelowMiddle * size.Y, lowest + LowestBelowMiddle * size.Y) : 0;
    }
}
