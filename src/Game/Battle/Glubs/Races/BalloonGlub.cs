namespace Tumbloo;

/// <summary>Each size needs many times the health of the one before.</summary>
public sealed class BalloonGlub : Glub
{
    const float FirstMaximumHP = 40;

    public required BalloonGlubSettings Settings { get; init; }

    public override void UpgradeSize(bool playVFX)
    {
        if (playVFX) PlayEffect(PoolLocator.EffectType.Grow, rotate: false);
        sizeFactor += (HasOwner ? playerManager.playerConfiguration.GetGrowSpellMultipler() : 1) * General.upgradeSizeStep;
        maximumHP *= Settings.sizeHpMultiplier;
    }

    protected override void Born() => maximumHP = FirstMaximumHP;
}
