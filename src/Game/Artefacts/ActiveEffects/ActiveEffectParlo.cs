/*
 * Pauses the rising of the water for a while, shows this at the bars and at the sea, and relieves
 * the creatures near the surface. Without a water controller the cast fails and changes nothing.
 */
using System.Numerics;

namespace Tumbloo;

/// <summary>Plugs the sea: for a while the water doesn't rise.</summary>
public sealed class ActiveEffectParlo(MatchInfo.GameplayArtefactData artefactData,
    int ownerPlayerIndex) : ActiveArtefactEffect(artefactData, ownerPlayerIndex)
{
    const float Shore = 4;

    readonly float m_duration = artefactData.customParam1;
    /// <summary>
    /// Kept so that the next cast can replace it.
    /// </summary>
    SceneObject? m_activeParticles;

    public override ControlMode controlMode => ControlMode.TapToActivate;

    protected override bool CastInternal(List<Glub> targets, Vector2 castCenter)
    {
        if (WaterSuddenDeathController.Find() is not { } water) return false;
        // A new cast brings stoppers with a full duration; the old ones would otherwise stand
        // among them.
        m_activeParticles?.Destroy();
        water.PauseWaterRising(m_duration);
        ShowAtAllBars(m_duration);
        m_activeParticles = Runtime.Current.Scenes.Add(ArtefactEffects.Stoppers(water, m_duration), GameManager.Instance?.GetFXContainer);
        var surface = water.GetWaterBodyBounds().Max.Y;
        foreach (var glub in Onlookers.All)
        {
            // Whoever stands near the shore breathes out.
            if (glub.GetBounds.Min.Y < surface + Shore) glub.Feel(GlubMoodKind.Glad, 1.5f, new(glub.XCoord, surface));
        }

        GlubSounds.Play("Pop", CamController.instance?.Object.Position ?? castCenter, 0.6f);
        return true;
    }
}
