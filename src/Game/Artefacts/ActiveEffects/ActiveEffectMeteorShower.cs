/*
 * Drops a number of burning rocks from above the arena at a steady interval. The cast starts a
 * routine that first lights a SkyFire for each rock at a random place, frightens the onlookers and
 * waits; then it goes through the fires in order and lets Throw make the rock that belongs to
 * each. The bounds are read once at the start and hold for the whole shower.
 */
using System.Numerics;

namespace Tumbloo;

/// <summary>Burning rocks fall on the arena, one after the other, and harm everybody alike.</summary>
public sealed class ActiveEffectMeteorShower(MatchInfo.GameplayArtefactData artefactData,
    int ownerPlayerIndex) : ActiveArtefactEffect(artefactData, ownerPlayerIndex)
{
    const float SecondsToFirst = 0.5f;
    const float SteepestTurn = 45;

    readonly ArtefactGameplaySettings.MeteorShowerArtefactSettings m_settings = LocalSettings.artefactGameplaySettings.meteorShowerSettings;
    readonly int m_meteorsCount = Math.Max(1, (int)artefactData.customParam1);

    public override ControlMode controlMode => ControlMode.TapToActivate;

    protected override bool CastInternal(List<Glub> targets, Vector2 castCenter)
    {
        if (GameManager.Instance is not { } match) return false;
        StartRoutine(StartMeteorShower(match));
        return true;
    }

    IEnumerator<Wait> StartMeteorShower(GameManager match)
    {
        var (bounds, interval) = (match.GetCurrentBounds(), m_settings.meteorIntervalSeconds);
        match.m_skyEffectsController?.MakeSkyDark(3 * interval);
        // Each glows behind the clouds before it falls.
        var fires = Enumerable.Range(0, m_meteorsCount).Select(_ => new SkyFire(Runtime.Current.Random.Range(bounds.Min.X, bounds.Max.X))).ToList();
        // These must be the very fires that get their meteors below. That is why they were put
        // into a list: a bare Select would make new ones at each pass.
        foreach (var fire in fires) Runtime.Current.Scenes.Add(fire, match.GetObjectsContainer);
        foreach (var glub in Onlookers.All) glub.Feel(GlubMoodKind.Afraid, 2 * SecondsToFirst, glub.Object.Position + Vector2.UnitY);
        yield return Played(SecondsToFirst);
        foreach (var fire in fires)
        {
            // Falls from where its fire has glowed.
            fire.Meteor = Throw(match, bounds, fire.X);
            CamController.instance?.Shake(3 * interval, m_settings.backgroundShakeAmplitude);
            // Lasts half a second beyond the next throw, so the sky stays dark between rocks.
            match.m_skyEffectsController?.MakeSkyDark(interval + SecondsToFirst);
            yield return Played(interval);
        }
    }

    SceneObject Throw(GameManager match, Rect bounds, float x)
    {
        var dice = Runtime.Current.Random;
        var place = new Vector2(x, bounds.Max.Y + m_settings.extraHeight);
        // The meteor reports a creature, and the bar of its player shows the effect, whoever that
        // is.
        var meteor = Meteor.Template(m_settings, glub => ShowAtBar(glub.playerIndex));
        meteor.LocalPosition = place;
        Runtime.Current.Scenes.Add(meteor, match.GetObjectsContainer);
        var body = meteor.Get<Body>();
        var direction = GlubPhysics.RotateVector(-Vector2.UnitY, dice.Range(-SteepestTurn, SteepestTurn));
        body.Velocity = direction * dice.Range(m_settings.fallingSpeedMin, m_settings.fallingSpeedMax);
        // The sign is drawn apart from the amount: with 100 to 200 a rock spins that fast either
        // way, but never hardly at all.
        body.Spin = dice.Range(m_settings.meteorTorqueMin, m_settings.meteorTorqueMax) * (dice.Range(0, 2) == 0 ? 1 : -1);
        GlubSounds.Play("Whoosh", place, 0.6f);
        return meteor;
    }
}
