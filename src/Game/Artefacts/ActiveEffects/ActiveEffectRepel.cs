/*
 * Puts a RepelSpellCircle with the radius and force of the artefact at the chosen place. The
 * circle does the holding and pushing by itself; nothing here follows it after the cast.
 */
using System.Numerics;

namespace Tumbloo;

/// <summary>Opens a circle that holds whoever is inside, and keeps everybody else away.</summary>
public sealed class ActiveEffectRepel(MatchInfo.GameplayArtefactData artefactData,
    int ownerPlayerIndex) : ActiveArtefactEffect(artefactData, ownerPlayerIndex)
{
    readonly ArtefactGameplaySettings.RepelArtefactSettings m_settings = LocalSettings.artefactGameplaySettings.repelSettings;
    readonly float m_radius = artefactData.customParam1;
    readonly float m_force = artefactData.customParam2;

    public override ControlMode controlMode => ControlMode.TargetToActivate;

    /// <summary>
    /// The same radius as the circle has later, so the aim shows its true reach.
    /// </summary>
    protected override FingerCircle CreateFingerPointer() => CreateDefaultFingerPointer(m_radius, ArtefactEffects.Lime);

    /// <summary>
    /// The targets are not used, so a cast on an empty place works as well.
    /// </summary>
    protected override bool CastInternal(List<Glub> targets, Vector2 castCenter)
    {
        if (GameManager.Instance is not { } match) return false;
        var circle = RepelSpellCircle.Template(m_settings, m_radius, m_force);
        circle.LocalPosition = castCenter;
        Runtime.Current.Scenes.Add(circle, match.GetObjectsContainer);
        GlubSounds.Play("Boing", castCenter, 0.7f);
        CamController.instance?.Shake(m_settings.screenShakeDuration, m_settings.screenShakeAmplitude);
        return true;
    }
}
