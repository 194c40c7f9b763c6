using System.Numerics;

namespace Tumbloo;

/// <summary>Where groups of creatures are.</summary>
public static class Helpers
{
    // Room for what is shown above a creature.
    const float GapAbove = 0.25f;

    /// <summary>The middle of those who still exist, as a part of all.</summary>
    public static Vector2 MedianGlubsPosition(IReadOnlyList<Glub> glubs)
    {
        var sum = Vector2.Zero;
        foreach (var glub in glubs)
        {
            if (glub.Exists) sum += glub.Object.Position;
        }

        return glubs.Count == 0 ? sum : sum / glubs.Count;
    }

    /// <summary>A place above the highest one, in their middle.</summary>
    public static Vector2 GetTop(IReadOnlyList<Glub> glubs)
    {
        if (glubs.Count == 0) return Vector2.Zero;
        var top = glubs[0];
        foreach (var glub in glubs)
        {
            if (glub.Exists && glub.Object.Position.Y > top.Object.Position.Y) top = glub;
        }

        return new(MedianGlubsPosition(glubs).X, top.Object.Position.Y + top.GetBounds.Size.Y + GapAbove);
    }
}
