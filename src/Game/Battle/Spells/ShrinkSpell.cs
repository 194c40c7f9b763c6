using System.Numerics;

namespace Tumbloo;

/// <summary>Makes its targets one size smaller, which lets them multiply faster.</summary>
public sealed class ShrinkSpell : Spell
{
    public override void Cast(List<Glub> targets, Vector2 castCenter, float scale, bool isHuman)
    {
        foreach (var glub in targets) glub.DowngradeSize(playVFX: true);
    }
}
