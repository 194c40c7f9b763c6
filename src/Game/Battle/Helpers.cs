using System.Numerics;

namespace Tumbloo;

/// <summary>Where groups of creatures are.</summary>
public static class Helpers
{
    // Room for what is shown above a creature.
    const float GapAbove = 0.25f;

    const float StepUp = 0.25f;
    const float HighestHill = 40;

    // On higher piles nobody is set down, or they would land in the sky.
    const float HighestPile = 6;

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

    /// <summary>The same place, or the first one straight above it where a creature of this size isn't in the ground; always between the walls.</summary>
    public static Vector2 AboveGround(Vector2 place, float sizeFactor)
    {
        if (GameManager.Instance?.GetCurrentBounds() is { } arena) place.X = Math.Clamp(place.X, arena.Min.X + sizeFactor / 2, arena.Max.X - sizeFactor / 2);
        return FirstFree(place, sizeFactor, HighestHill, Runtime.Current.Physics.Layers.Mask(PhysicsLayers.Terrain)) ?? place;
    }

    /// <summary>Also on top of others who stand there, unless they are piled up high.</summary>
    public static Vector2 AboveGroundAndGlubs(Vector2 place, float sizeFactor, Collider own)
    {
        var layers = Runtime.Current.Physics.Layers;
        place = AboveGround(place, sizeFactor);
        return FirstFree(place, sizeFactor, HighestPile, layers.Mask(PhysicsLayers.Terrain) | PhysicsLayers.SeenGlubs(layers), own) ?? place;
    }

    static Vector2? FirstFree(Vector2 place, float sizeFactor, float highest, uint mask, Collider? own = null)
    {
        Span<Collider?> found = [null, null];
        for (var up = 0f; up < highest; up += StepUp)
        {
            var higher = place + new Vector2(0, up);
            var count = Runtime.Current.Physics.Overlapping(higher, sizeFactor * 0.45f, mask, found);
            if (count == 0 || (count == 1 && found[0] == own)) return higher;
        }

        return null;
    }
}
