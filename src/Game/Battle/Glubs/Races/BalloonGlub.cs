namespace Tumbloo;

/// <summary>Each growth multiplies the health that it needs, instead of adding to it.</summary>
public sealed class BalloonGlub : Glub
{
    public required BalloonGlubSettings Settings { get; init; }

    public override void UpgradeSize(bool playVFX)
    {
        if (playVFX) PlayEffect(PoolLocator.EffectType.Grow, rotate: false);
        var health = maximumHP * Settings.sizeHpMultiplier;
        base.UpgradeSize(playVFX: false);
        maximumHP = health;
    }

    protected override void Started()
    {
        maximumHP = Settings.initialMaxHP;
        base.Started();
    }
}
