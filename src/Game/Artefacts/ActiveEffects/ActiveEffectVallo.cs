/*
 * Lets the player aim a ghost of a wall along the ground and puts the real wall there for a while.
 * ValidateTargetPosition turns the finger's position into a place on the terrain,
 * CreateFingerPointer makes the ghost, and CastInternal builds the solid wall from the same
 * template.
 */
using System.Numerics;

namespace Tumbloo;

/// <summary>Puts up a wall that nobody gets through for a while.</summary>
public sealed class ActiveEffectVallo(MatchInfo.GameplayArtefactData artefactData,
    int ownerPlayerIndex) : ActiveArtefactEffect(artefactData, ownerPlayerIndex)
{
    const float FingertipSize = 0.2f;

    readonly ArtefactGameplaySettings.ValloArtefactSettings m_settings = LocalSettings.artefactGameplaySettings.valloSettings;
    readonly float m_height = artefactData.customParam1;
    readonly float m_duration = artefactData.customParam2;

    public override ControlMode controlMode => ControlMode.TargetToActivate;

    /// <summary>On the ground below, if there is any near. Whoever points into the soil means its surface.</summary>
    public override Vector2? ValidateTargetPosition(Vector2 position)
    {
        var physics = Runtime.Current.Physics;
        var above = Helpers.AboveGround(position, FingertipSize);
        // Without ground within reach the hit is null, and adding the offset keeps it null: there
        // is no valid target. With a distance of 3, pointing 5 above the ground finds none.
        return physics.Ray(above, -Vector2.UnitY, m_settings.maxTargetingDistance, physics.Layers.Mask(PhysicsLayers.Terrain))?.Point
            + m_settings.positioningOffset;
    }

    protected override FingerCircle CreateFingerPointer()
    {
        // As high as the real wall, so the player sees what will fit.
        var ghost = ValloWall.Template(m_height, isGhost: true);
        ghost.Name = $"player{ownerPlayerIndex}_{artefactData.artefactId}_pointer";
        // The template carries a FingerCircle, which lets the ghost stand in for the usual circle.
        return Runtime.Current.Scenes.Add(ghost, GameManager.Instance?.GetPointerContainer).Get<FingerCircle>();
    }

    protected override bool CastInternal(List<Glub> targets, Vector2 castCenter)
    {
        if (GameManager.Instance is not { } match) return false;
        var wall = ValloWall.Template(m_height, isGhost: false);
        wall.LocalPosition = castCenter;
        Runtime.Current.Scenes.Add(wall, match.GetObjectsContainer).Get<ValloWall>().DestroyAfter(m_duration);
        Effects.Play("Effects/ParticleEffectLanding", castCenter, 5, scale: 1.4f);
        // From the middle of the wall: 2 up, if it is 4 high.
        ArtefactEffects.Play(ArtefactEffects.TornLeaves(), castCenter + new Vector2(0, m_height / 2), 2, inFront: true);
        GlubSounds.Play("Whoosh", castCenter, 0.8f);
        CamController.instance?.Shake(m_settings.screenShakeDuration, m_settings.screenShakeAmplitude);
        return true;
    }
}
