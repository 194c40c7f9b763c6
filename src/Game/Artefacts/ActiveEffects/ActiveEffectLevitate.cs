/*
 * Changes gravity for a while and gives everybody a heavy landing when it returns. A cast hands
 * the force curve to the gravity controller and starts a countdown, which UpdateLogic lowers by
 * the frame time. Shortly before the end the countdown frightens the onlookers; at zero it hangs a
 * DramaticFallEffect on them. While it runs, it also keeps a second cast out.
 */
using System.Numerics;

namespace Tumbloo;

/// <summary>Turns gravity upwards for a while, for everybody; then all fall down.</summary>
public sealed class ActiveEffectLevitate(MatchInfo.GameplayArtefactData artefactData,
    int ownerPlayerIndex) : ActiveArtefactEffect(artefactData, ownerPlayerIndex)
{
    // Whoever hasn't landed by then lands like on any other day.
    const float LongestFall = 4;

    // Before it, everybody looks down and sees what is coming.
    const float SecondsOfWorry = 0.4f;

    readonly ArtefactGameplaySettings.LevitateArtefactSettings m_settings = LocalSettings.artefactGameplaySettings.levitateSettings;
    readonly float m_maxForce = artefactData.customParam1;
    /// <summary>
    /// Where this cast has already put stars; emptied at the start of the next one.
    /// </summary>
    readonly List<Vector2> m_particlesPositions = [];
    /// <summary>
    /// Zero or less means that no levitation is running.
    /// </summary>
    float m_durationLeft;

    public override ControlMode controlMode => ControlMode.TapToActivate;

    public override void UpdateLogic()
    {
        if (m_durationLeft <= 0) return;
        var before = m_durationLeft;
        m_durationLeft -= Runtime.Current.Clock.FrameSeconds;
        // Comparing both sides of the step makes this happen in one frame only, say from 0.41 to
        // 0.39. A levitation of 0.4 seconds or less skips the worry.
        if (before > SecondsOfWorry && m_durationLeft <= SecondsOfWorry)
        {
            foreach (var glub in Onlookers.All) glub.Feel(GlubMoodKind.Afraid, SecondsOfWorry + LongestFall / 2, glub.Object.Position - Vector2.UnitY);
        }

        if (m_durationLeft > 0) return;
        var dice = Runtime.Current.Managers.Get<EffectDice>().Random;
        foreach (var glub in Onlookers.All)
        {
            // One may still be waiting from another spell, such as the glub rain; both would
            // answer the same touch.
            glub.Object.Find<DramaticFallEffect>()?.Destroy();
            // Added at the end and not at the cast, so that bumps while floating don't count as
            // the landing.
            glub.Object.Components.Add(new DramaticFallEffect
            {
                Shake = (m_settings.screenShakeDuration, m_settings.screenShakeAmplitude, m_settings.screenShakeCurve),
                DustScale = dice.Range(m_settings.dustRandomScaleMin, m_settings.dustRandomScaleMax),
                MinVelocity = m_settings.effectMinVelocity,
                SecondsLeft = LongestFall,
                Landed = _ => glub.Daze(ArtefactEffects.Lilac),
            });
        }
    }

    protected override bool CastInternal(List<Glub> targets, Vector2 castCenter)
    {
        if (m_durationLeft > 0)
        {
            Runtime.Current.Log.Warn("Levitate spell is already active.");
            return false;
        }

        if (GameManager.Instance?.gravity is not { } gravity) return false;
        gravity.Alter(m_maxForce, m_settings.duration, m_settings.forceCurve);
        // Must equal the duration given to the gravity, or the landings would be armed too early
        // or too late.
        m_durationLeft = m_settings.duration;
        SpawnLevitateParticles();
        GlubSounds.Play("Magic", CamController.instance?.Object.Position ?? castCenter, 1.3f);
        return true;
    }

    /// <summary>At the feet of many, but never two close together.</summary>
    void SpawnLevitateParticles()
    {
        var dice = Runtime.Current.Managers.Get<EffectDice>().Random;
        m_particlesPositions.Clear();
        foreach (var glub in Onlookers.All)
        {
            var place = glub.Object.Position;
            // Some enjoy it.
            glub.Feel(dice.Range(0, 3) == 0 ? GlubMoodKind.Glad : GlubMoodKind.Afraid, m_settings.duration, place + Vector2.UnitY);
            if (m_settings.dustSpawnChance < dice.Unit()) continue;
            // Measured against places that got stars, not against creatures passed over. With a
            // distance of 2 and stars at 0, a creature at 1.5 gets none, but one at 3 does.
            if (m_particlesPositions.Exists(other => Vector2.Distance(other, place) < m_settings.minStarParticlesDistance)) continue;
            m_particlesPositions.Add(place);
            // The object outlives its stars by 2 seconds, so the last ones can fade.
            var stars = ArtefactEffects.Play(ArtefactEffects.Stars(m_settings.duration), place, m_settings.duration + 2);
            stars.LocalScale = new(dice.Range(m_settings.levitateRandomScaleMin, m_settings.levitateRandomScaleMax));
        }
    }
}
