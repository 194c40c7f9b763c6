using System.Numerics;
using Engine;

namespace Tumbloo;

/// <summary>Finds the effects that a match plays over and over.</summary>
public static class PoolLocator
{
    public enum EffectType
    {
        Birth = 0,
        Death = 1,
        Leaves = 2,
        Subdivide = 3,
        Grow = 4,
        Tower = 5,
        Upgrade = 6,
        Shrink = 7,
        Fog = 8,
        SunflowerPetals = 9,
    }

    /// <summary>Nothing happens where no such effect was made.</summary>
    public static void Play(EffectType type, Vector2 position, double seconds, float scale = 1, Color? shade = null) =>
        Effects.Play($"Effects/ParticleEffect{type}", position, seconds, shade, scale);
}
