using System.Numerics;

namespace Tumbloo.AI;

/// <summary>Creatures of one participant that stand close together, from the smallest x to the greatest.</summary>
public sealed class Blob(List<Glub> glubs)
{
    /// <summary>Of equals the one with the smaller x.</summary>
    public Glub BiggestGlub { get; } = glubs.MaxBy(glub => glub.sizeFactor)!;

    public List<Glub> Glubs { get; } = glubs;

    // Not a slip: these two names are swapped, as if one looked at the arena from behind.

    /// <summary>The one with the smallest x.</summary>
    public Glub RightmostGlub => Glubs[0];

    /// <summary>The one with the greatest x.</summary>
    public Glub LeftmostGlub => Glubs[^1];

    public int NumGlubs => Glubs.Count;

    /// <summary>Whether all of them still exist.</summary>
    public bool IsValid => Glubs.TrueForAll(glub => glub.Exists);

    public Vector2 Center => Helpers.MedianGlubsPosition(Glubs);

    /// <summary>The nearer of its two ends, or the one on the side from which a spell comes.</summary>
    public Glub NearestGlubToOrdinate(float x, bool checkOnlyOneSide, CastingSide castingSide, out float distance)
    {
        var isRight = checkOnlyOneSide ? castingSide == CastingSide.Right : Math.Abs(RightmostGlub.XCoord - x) <= Math.Abs(LeftmostGlub.XCoord - x);
        var nearest = isRight ? RightmostGlub : LeftmostGlub;
        distance = Math.Abs(nearest.XCoord - x);
        return nearest;
    }
}
