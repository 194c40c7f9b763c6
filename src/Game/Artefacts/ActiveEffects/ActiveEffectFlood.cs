using System.Numerics;

namespace Tumbloo;

/// <summary>Lifts the water for a while: whoever stands low drowns.</summary>
public sealed class ActiveEffectFlood(MatchInfo.GameplayArtefactData artefactData,
    int ownerPlayerIndex) : ActiveArtefactEffect(artefactData, ownerPlayerIndex)
{
    // Clouds first, then rain, then the sea.
    const float SecondsToRain = 0.25f;
    const float SecondsToRise = 0.75f;

    readonly float m_duration = artefactData.customParam1;
    readonly float m_increaseSpeed = LocalSettings.artefactGameplaySettings.floodSettings.increaseSpeed;

    public override ControlMode controlMode => ControlMode.TapToActivate;

    protected override bool CastInternal(List<Glub> targets, Vector2 castCenter)
    {
        if (WaterSuddenDeathController.Find() is not { } water) return false;
        StartRoutine(DoLogic(water));
        return true;
    }

    IEnumerator<Wait> DoLogic(WaterSuddenDeathController water)
    {
        var match = GameManager.Instance!;
        match.m_skyEffectsController?.MakeSkyDark(m_duration + SecondsToRain + SecondsToRise);
        yield return Played(SecondsToRain);
        match.m_skyEffectsController?.MakeSkyRaining(m_duration + SecondsToRise);
        yield return Played(SecondsToRise);
        water.ForceIncreaseWaterLevel(m_duration, m_duration * m_increaseSpeed);
        Runtime.Current.Scenes.Add(ArtefactEffects.Crests(water, m_duration), match.GetObjectsContainer);
        GlubSounds.Play("Thunder", CamController.instance?.Object.Position ?? water.Object.Position, 0.6f);
    }
}
