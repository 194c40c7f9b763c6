namespace Tumbloo;

/// <summary>Each size needs many times the health of the one before.</summary>
public sealed class BalloonGlub : Glub
{
    const float FirstMaximumHP = 40;

    public required BalloonGlubSettings Settings { get; init; }

    public override void UpgradeSize(bool playVFX)
    {
        if (playVFX) PlayEffect(PoolLocator.EffectType.Grow, rotate: false);
        base.UpgradeSize(playVFX: false);
    }

    protected override float MaximumHPAfter(float sizes) => FirstMaximumHP * MathF.Pow(Settings.sizeHpMultiplier, sizes);
}
