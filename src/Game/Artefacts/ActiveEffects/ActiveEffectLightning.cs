/*
 * Darkens the sky, then strikes enemies with a number of bolts at a fixed interval. The cast
 * starts one routine for the storm, which picks a fresh target before each bolt and starts a
 * routine of its own for the strike. A strike aims at a place, lights up the enemies there, waits,
 * and then kills the enemies it finds there at that moment. GlubsAt answers both questions, so the
 * light and the blow follow the same rule.
 */
using System.Numerics;

namespace Tumbloo;

/// <summary>A storm whose bolts strike enemies, one after the other.</summary>
public sealed class ActiveEffectLightning(MatchInfo.GameplayArtefactData artefactData,
    int ownerPlayerIndex) : ActiveArtefactEffect(artefactData, ownerPlayerIndex)
{
    const float SecondsToDarken = 1;

    // How far from a bolt creatures shrink from it.
    const float Fright = 4;

    static readonly Color s_struck = Color.Parse("#fff3c4");

    readonly ArtefactGameplaySettings.LightningArtefactSettings m_settings = LocalSettings.artefactGameplaySettings.lightningSettings;
    /// <summary>
    /// Fractions are cut off, and there is at least one bolt: 2.9 gives 2, and 0 gives 1.
    /// </summary>
    readonly int m_enemiesCount = Math.Max(1, (int)artefactData.customParam1);
    /// <summary>
    /// Shared by overlapping strikes: GlubsAt copies its finds into a new list before it returns,
    /// so the next query may overwrite them.
    /// </summary>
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
        foreach (var glub in Onlookers.All)
            glub.Feel(IsOwner(glub.playerIndex) ? GlubMoodKind.Glad : GlubMoodKind.Afraid, SecondsToDarken, glub.Object.Position + Vector2.UnitY);
        yield return Played(SecondsToDarken);
        // The storm ends early when no valid enemy is left.
        for (var i = 0; i < m_enemiesCount && ChooseTarget(match) is { } target; i++)
        {
            // Not waited for, so the delay of a strike doesn't stretch the interval between bolts.
            // The position is taken now; the bolt doesn't follow its target.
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
        match.m_skyEffectsController?.MakeSkyLightning(2 * m_settings.durationPerKill);
        GlubSounds.Play("Thunder", position);
        Onlookers.ShrinkFrom(position, Fright, 1, except: ownerPlayerIndex);
        var struck = GlubsAt(position);
        Light(struck, s_struck, stretch: 0.16f);
        // The finally also runs when the routine is disposed of during the wait; otherwise the
        // creatures would keep their glow and their stretched faces.
        try { yield return Played(m_settings.strikeDelay); }
        // Also who ran away in time, or was saved by the end of the match.
        finally { Light(struck, null, stretch: 0); }

        CamController.instance?.Shake(m_settings.screenShakeDuration, m_settings.screenShakeForce, m_settings.screenShakeCurve);
        // Asked again after the delay: who has left the radius is spared, and who has come into it
        // is hit.
        foreach (var glub in GlubsAt(position))
        {
            ShowAtBar(glub.playerIndex);
            glub.Kill();
        }
    }

    static void Light(List<Glub> glubs, Color? color, float stretch)
    {
        foreach (var glub in glubs)
        {
            // The list is older than the wait, and some in it may have died since.
            if (!glub.Exists) continue;
            glub.GetVisual.Shine(color);
            glub.Object.Get<GlubFace>().Pose = stretch;
        }
    }

    /// <summary>Also faded ghosts and who is on a glide: bolts are aimed at them, too.</summary>
    List<Glub> GlubsAt(Vector2 position)
    {
        var (physics, layers) = (Runtime.Current.Physics, Runtime.Current.Physics.Layers);
        var everybody = PhysicsLayers.SeenGlubs(layers) | layers.Mask(PhysicsLayers.GhostGlub, PhysicsLayers.IgnoreOtherGlubs);
        var count = physics.Overlapping(position, m_settings.explosionRadius, everybody, m_hit);
        // Entries from count on are left over from earlier queries. Colliders without a Glub drop
        // out, and so do the caster's own creatures.
        return [.. m_hit.Take(count).Select(hit => hit!.Object.Find<Glub>()).OfType<Glub>().Where(glub => !IsOwner(glub.playerIndex))];
    }
}
