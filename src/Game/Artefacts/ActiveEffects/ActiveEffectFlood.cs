/*
 * Raises the water for a limited time and lets creatures react to it. A cast needs the water
 * controller; without one it fails before anything has started. Otherwise it starts a routine that
 * waits through clouds and rain, forces the rise, and then looks at the surface twice a second
 * until the time is up or the water is gone. The looks set the moods of the onlookers, and the
 * first one to find the surface well inside the view sets off splashes and shaking, once per cast.
 */
using System.Numerics;

namespace Tumbloo;

/// <summary>Lets the water rise for a while: whoever stands low drowns.</summary>
public sealed class ActiveEffectFlood(MatchInfo.GameplayArtefactData artefactData,
    int ownerPlayerIndex) : ActiveArtefactEffect(artefactData, ownerPlayerIndex)
{
    // Clouds first, then rain, then the sea.
    const float SecondsToRain = 0.25f;
    const float SecondsToRise = 0.75f;
    const float SecondsToClear = 0.25f;

    // How much of it has to be seen before it has arrived.
    const float Arrival = 1;

    // Whoever stands lower than this above the water is afraid of it.
    const float Fright = 1.5f;
    const float SecondsBetweenLooks = 0.5f;

    readonly float m_duration = artefactData.customParam1;
    readonly ArtefactGameplaySettings.FloodArtefactSettings m_settings = LocalSettings.artefactGameplaySettings.floodSettings;

    public override ControlMode controlMode => ControlMode.TapToActivate;

    protected override bool CastInternal(List<Glub> targets, Vector2 castCenter)
    {
        if (WaterSuddenDeathController.Find() is not { } water) return false;
        StartRoutine(DoLogic(water));
        // The bars count the second of clouds and rain too: a flood of 5 seconds shows for 6.
        ShowAtAllBars(m_duration + SecondsToRain + SecondsToRise);
        return true;
    }

    IEnumerator<Wait> DoLogic(WaterSuddenDeathController water)
    {
        var match = GameManager.Instance!;
        // For a flood of 5 seconds the dark lasts 6.25 from here. The rain begins 0.25 later for
        // 5.75, so it ends at 6 and leaves the sky a quarter second to clear.
        match.m_skyEffectsController?.MakeSkyDark(m_duration + SecondsToRain + SecondsToRise + SecondsToClear);
        yield return Played(SecondsToRain);
        match.m_skyEffectsController?.MakeSkyRaining(m_duration + SecondsToRise);
        yield return Played(SecondsToRise);
        // Duration times speed makes the rise grow with the duration: a longer flood goes higher,
        // not slower.
        water.ForceIncreaseWaterLevel(m_duration, m_duration * m_settings.increaseSpeed);
        Runtime.Current.Scenes.Add(ArtefactEffects.Crests(water, m_duration), match.GetObjectsContainer);
        GlubSounds.Play("Thunder", CamController.instance?.Object.Position ?? water.Object.Position, 0.6f);
        var hasArrived = false;
        // Counts looks, not clock time: 1.2 seconds give three, at 1.2, 0.7 and 0.2 left. The
        // water may vanish during a wait, so it is checked before it is touched again.
        for (var left = m_duration; left > 0 && water.Exists; left -= SecondsBetweenLooks)
        {
            var surface = water.GetWaterBodyBounds().Max.Y;
            LookAtWater(surface);
            if (!hasArrived && Camera.Main?.View is { } view && surface > view.Min.Y + Arrival)
            {
                hasArrived = true;
                Arrive(view, surface);
            }

            yield return Played(SecondsBetweenLooks);
        }
    }

    void Arrive(Rect view, float surface)
    {
        for (var x = view.Min.X + 1; x < view.Max.X; x += 2) Effects.Play("Effects/ParticleEffectSplash", new(x, surface), 2, scale: 1.6f);
        GlubSounds.Play("Splash", new(view.Center.X, surface), 0.7f);
        CamController.instance?.Shake(m_settings.screenShakeDuration, m_settings.screenShakeAmplitude);
    }

    static void LookAtWater(float surface)
    {
        foreach (var glub in Onlookers.All)
        {
            var (place, feet) = (glub.Object.Position, glub.GetBounds.Min.Y);
            // Between 1.5 and 3 above the surface nobody gets a new mood. Moods last a second,
            // twice the time between looks, so they don't lapse before the next one.
            if (feet < surface + Fright) glub.Feel(GlubMoodKind.Afraid, 2 * SecondsBetweenLooks, place + Vector2.UnitY);
            else if (feet > surface + 2 * Fright) glub.Feel(GlubMoodKind.Glad, 2 * SecondsBetweenLooks, place - Vector2.UnitY);
        }
    }
}
