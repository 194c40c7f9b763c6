using System.Numerics;

namespace Tumbloo;

/// <summary>
/// Knows how high the camera belongs over each part of an arena: the ground under a start lies at 70 % of the picture's height,
/// with room above for the crowd, and the player's creatures stay in sight when they tumble down from there.
/// </summary>
public sealed class GroundView
{
    // In heights of the picture, from its middle.
    const float GroundBelowMiddle = 0.2f;
    const float LowestFeetBelowMiddle = 0.37f;

    // Above that the crowd would pile up behind the clock.
    const float MostSunk = 0.22f;

    // Whoever is about to leave the picture sideways needs no room, in widths from its middle.
    const float Inside = 0.42f;

    // In metres: hills and pits that are narrower than this hardly move the camera.
    const float Smoothness = 3;

    // The ground under a start counts as much as so many metres of any other.
    const float WeightOfStart = 100;

    // The part of the way to somebody who fell that the camera goes in a second, at first.
    const float SinkingSpeed = 1.6f;

    readonly List<(Vector2 place, float weight)> m_ground = [];
    float m_sunk;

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
    /// <param name="seconds">Since it was asked last. At 0 it rests, as while the player aims.</param>
    public float MiddleAt(float x, Vector2 size, float seconds)
    {
        var middle = GroundAt(x) + GroundBelowMiddle * size.Y;
        var lowest = middle;
        foreach (var glub in GameManager.Instance?.HumanPlayer?.GetAliveGlubs ?? [])
        {
            if (Math.Abs(glub.XCoord - x) < Inside * size.X) lowest = Math.Min(lowest, glub.GetBounds.Min.Y + LowestFeetBelowMiddle * size.Y);
        }

        m_sunk += (Math.Min(middle - lowest, MostSunk * size.Y) - m_sunk) * Math.Min(1, SinkingSpeed * seconds);
        return middle - m_sunk;
    }

    float GroundAt(float x)
    {
        var (sum, weights) = (0f, 0f);
        foreach (var (place, weight) in m_ground)
        {
            var distance = (place.X - x) / Smoothness;
            var part = weight * MathF.Exp(-distance * distance / 2);
            sum += part * place.Y;
            weights += part;
        }

        return weights > 0 ? sum / weights : 0;
    }
}
