using System.Numerics;

namespace Tumbloo;

/// <summary>Sends its targets to the other side of the middle, at the same height or, where the ground is higher, on top of it.</summary>
public sealed class MirrorSpell : Spell
{
    public override void Cast(List<Glub> targets, Vector2 castCenter, float scale, bool isHuman)
    {
        var arena = GameManager.Instance?.GetCurrentBounds();
        foreach (var glub in targets)
        {
            var place = glub.Object.Position with { X = 2 * castCenter.X - glub.XCoord };
            // Behind the walls there is nothing to stand on.
            if (arena is { } bounds) place.X = Math.Clamp(place.X, bounds.Min.X + glub.sizeFactor / 2, bounds.Max.X - glub.sizeFactor / 2);
            glub.ArrangeMirror(Helpers.AboveGround(place, glub.sizeFactor));
        }

        Effects.Play("Effects/ParticleEffectMirror", castCenter, 5);
    }
}
