using System.Numerics;

namespace Tumbloo;

/// <summary>The offspring of its targets will jump out farther.</summary>
public sealed class ImpulseSpell : Spell
{
    public override void Cast(List<Glub> targets, Vector2 castCenter, float scale, bool isHuman)
    {
        foreach (var glub in targets) glub.UpgradeImpulse();
    }
}
