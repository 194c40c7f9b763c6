using System.Numerics;

namespace Tumbloo;

/// <summary>Sends its targets to the other side of the middle, at the same height or, where the ground is higher, on top of it.</summary>
public sealed class MirrorSpell : Spell
{
    public override void Cast(List<Glub> targets, Vector2 castCenter, float scale, bool isHuman)
    {
        foreach (var glub in targets)
        {
            var place = glub.Object.Position with { X = 2 * castCenter.X - glub.XCoord };
            glub.ArrangeMirror(Helpers.AboveGround(place, glub.sizeFactor));
        }

        Effects.Play("Effects/ParticleEffectMirror", castCenter, 5, scale: scale);
    }
}
