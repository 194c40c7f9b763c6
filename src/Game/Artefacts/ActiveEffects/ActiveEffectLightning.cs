using System.Numerics;

namespace Tumbloo;

/// <summary>A storm whose bolts strike enemies, one after the other.</summary>
public sealed class ActiveEffectLightning(MatchInfo.GameplayArtefactData artefactData,
    int ownerPlayerIndex) : ActiveArtefactEffect(artefactData, ownerPlayerIndex)
{
    const float SecondsToDarken = 1;

    readonly ArtefactGameplaySettings.LightningArtefactSettings m_settings = LocalSettings.artefactGameplaySettings.lightningSettings;
    readonly int m_enemiesCount = Math.Max(1, (int)artefactData.customParam1);
    readonly Collider?[] m_hit = new Collider?[64];

    public override ControlMode controlMode => ControlMode.TapToActivate;

    protected override bool CastInternal(List<Glub> targets, Vector2 castCenter)
    {
        if (GameManager.Instance is not { } match) return false;
        StartRoutine(StartLightningStorm(match));
        return true;
    }

    IEnumerator<Wait> StartLightningStorm(GameManager match)
    {
        match.m_skyEffectsController?.MakeSkyDark(2 * SecondsToDarken);
        yield return Played(SecondsToDarken);
        for (var i = 0; i < m_enemiesCount && ChooseTarget(match) is { } target; i++)
        {
            StartRoutine(PerformLightningStrike(match, target.Object.Position));
            yield return Played(m_settings.durationPerKill);
        }
    }

    /// <summary>Every enemy is as likely as the others, however many creatures it has.</summary>
    Glub? ChooseTarget(GameManager match) => match.GetPlayerManagerList
        .Where(player => !IsOwner(player.index))
        .Select(player => player.GetAliveGlubs.Where(IsValidTarget).ToList())
        .Where(glubs => glubs.Count > 0)
        .ToList().TakeRandom()?.TakeRandom();

    IEnumerator<Wait> PerformLightningStrike(GameManager match, Vector2 position)
    {
        ArtefactEffects.Play(ArtefactEffects.Strike(m_settings.strikeDelay), position, 5);
        match.m_skyEffectsController?.MakeSkyDark(2 * m_settings.durationPerKill);
        GlubSounds.Play("Thunder", position);
        yield return Played(m_settings.strikeDelay);
        CamController.instance?.Shake(m_settings.screenShakeDuration, m_settings.screenShakeForce, m_settings.screenShakeCurve);
        ApplyExplosion(position);
    }

    void ApplyExplosion(Vector2 position)
    {
        var physics = Runtime.Current.Physics;
        var count = physics.Overlapping(position, m_settings.explosionRadius, PhysicsLayers.SeenGlubs(physics.Layers, ownerPlayerIndex), m_hit);
        for (var i = 0; i < count; i++) m_hit[i]!.Object.Find<Glub>()?.Kill();
    }
}
