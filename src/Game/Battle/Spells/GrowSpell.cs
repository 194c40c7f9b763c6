using System.Numerics;

namespace Tumbloo;

/// <summary>Makes its targets one size bigger.</summary>
public sealed class GrowSpell : Spell
{
    public override void Cast(List<Glub> targets, Vector2 castCenter, float scale, bool isHuman)
    {
        foreach (var glub in targets) glub.UpgradeSize(playVFX: true);
    }
}
