using System.Numerics;

namespace Tumbloo;

/// <summary>Sends its targets to the other side of the middle.</summary>
public sealed class MirrorSpell : Spell
{
    public override void Cast(List<Glub> targets, Vector2 castCenter, float scale, bool isHuman)
    {
        foreach (var glub in targets) glub.ArrangeMirror(glub.Object.Position with { X = 2 * castCenter.X - glub.XCoord });
        Effects.Play("Effects/ParticleEffectMirror", castCenter, 5);
    }
}
