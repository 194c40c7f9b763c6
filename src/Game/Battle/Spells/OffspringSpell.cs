/*
 * Cuts the target list to its limit, then has each remaining target create a child and plays an
 * effect at its place.
 */
using System.Numerics;

namespace Tumbloo;

/// <summary>Each target gets a child; only so many at once.</summary>
public sealed class OffspringSpell : Spell
{
    const int MaxGlubsOnCast = 18;

    public override void Cast(List<Glub> targets, Vector2 castCenter, float scale, bool isHuman)
    {
        // Shortens the caller's own list from its end: of 20 targets, the last two get no child.
        if (targets.Count > MaxGlubsOnCast) targets.RemoveRange(MaxGlubsOnCast, targets.Count - MaxGlubsOnCast);
        foreach (var glub in targets)
        {
            glub.CreateOffspring(triggeredBySpell: true);
            Effects.Play("Effects/ParticleEffectOffspring", glub.Object.Position, 1, scale: glub.sizeFactor);
        }
    }
}
