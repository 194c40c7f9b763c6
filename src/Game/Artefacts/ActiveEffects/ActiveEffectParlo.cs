using System.Numerics;

namespace Tumbloo;

/// <summary>Plugs the sea: for a while the water doesn't rise.</summary>
public sealed class ActiveEffectParlo(MatchInfo.GameplayArtefactData artefactData,
    int ownerPlayerIndex) : ActiveArtefactEffect(artefactData, ownerPlayerIndex)
{
    readonly float m_duration = artefactData.customParam1;
    SceneObject? m_activeParticles;

    public override ControlMode controlMode => ControlMode.TapToActivate;

    protected override bool CastInternal(List<Glub> targets, Vector2 castCenter)
    {
        if (WaterSuddenDeathController.Find() is not { } water) return false;
        m_activeParticles?.Destroy();
        water.PauseWaterRising(m_duration);
        m_activeParticles = Runtime.Current.Scenes.Add(ArtefactEffects.Stoppers(water, m_duration), GameManager.Instance?.GetFXContainer);
        GlubSounds.Play("Pop", CamController.instance?.Object.Position ?? castCenter, 0.6f);
        return true;
    }
}
