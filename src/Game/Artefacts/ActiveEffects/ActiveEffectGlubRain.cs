/*
 * Moves the caster's chosen creatures to random places above the top of the arena and lets them
 * drop with a sideways push and a spin. Each gets a DramaticFallEffect that calls Land when it
 * first touches the ground. Failed and successful casts both end in FinishPointerAnimation, which
 * takes the aiming circle from the base class and lets it play out.
 */
using System.Numerics;

namespace Tumbloo;

/// <summary>Throws the chosen creatures up, from where they rain down all over the arena.</summary>
public sealed class ActiveEffectGlubRain(MatchInfo.GameplayArtefactData artefactData,
    int ownerPlayerIndex) : ActiveArtefactEffect(artefactData, ownerPlayerIndex)
{
    const float LongestFall = 4;

    readonly ArtefactGameplaySettings.GlubRainArtefactSettings m_settings = LocalSettings.artefactGameplaySettings.glubRainSettings;
    readonly float m_radius = artefactData.customParam1;

    public override ControlMode controlMode => ControlMode.TargetToActivate;

    protected override FingerCircle CreateFingerPointer() => CreateSimpleCustomFingerPointer(ArtefactEffects.RainPointer(), m_radius, ownerPlayerIndex);

    protected override bool CastInternal(List<Glub> targets, Vector2 castCenter)
    {
        if (targets.Count == 0 || GameManager.Instance is not { } match)
        {
            FinishPointerAnimation("cancelled");
            return false;
        }

        var (bounds, dice) = (match.GetCurrentBounds(), Runtime.Current.Random);
        foreach (var glub in targets)
        {
            // Strangers are left out, but the cast still counts as done, even if nobody else was
            // chosen.
            if (!IsOwner(glub.playerIndex))
            {
                Runtime.Current.Log.Warn("Some glubs do not belong to the player when casting 'Glub Rain' artefact spell.");
                continue;
            }

            // Has to come before the move, as it marks the place the creature leaves.
            ArtefactEffects.Play(ArtefactEffects.ShotUp(glub), glub.Object.Position, 2);
            glub.Object.Position = new(dice.Range(bounds.Min.X, bounds.Max.X), bounds.Max.Y + m_settings.extraHeight);
            var speed = dice.Range(-m_settings.xAxisSpeed, m_settings.xAxisSpeed);
            // The sign of the speed goes into the angle, its size into the strength: -3 becomes 3
            // at 270, and 3 becomes 3 at 90.
            glub.GetPhysics.Jump(0, Math.Abs(speed), speed > 0 ? 90 : 270, Math.Abs(speed), m_settings.angularSpeed);
            Runtime.Current.Scenes.Add(ArtefactEffects.RainTrail(), glub.Object).DestroyAfter(LongestFall);
            if (dice.Range(0, 2) == 0) glub.Feel(GlubMoodKind.Glad, LongestFall);
            // Without shake or dust scale the effect does nothing of its own, so Land makes the
            // whole landing.
            glub.Object.Components.Add(new DramaticFallEffect { SecondsLeft = LongestFall, Landed = Land });
        }

        GlubSounds.Play("Whoosh", castCenter, 1.4f);
        FinishPointerAnimation("closed");
        return true;
    }

    static void Land(Vector2 place)
    {
        ArtefactEffects.Play(ArtefactEffects.Puffs(), place, 1, inFront: true);
        GlubSounds.Play("Pop", place);
    }

    /// <summary>The circle ends as its creatures do; the next aim gets a new one.</summary>
    void FinishPointerAnimation(string clip)
    {
        if (ReleaseFingerPointer() is not { } pointer) return;
        // From here on the circle is only a picture: it keeps its pose, stops colliding, plays its
        // clip and goes after 4 seconds.
        pointer.Object.MoveTo(GameManager.Instance?.GetFXContainer, keepWorldPose: true);
        pointer.Object.DestroyAfter(4);
        pointer.SetCollidersEnabled(false);
        pointer.SetPlayerCollision([]);
        pointer.Object.Get<ClipPlayer>().Play(clip);
    }
}
