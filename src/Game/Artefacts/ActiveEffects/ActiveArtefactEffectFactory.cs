namespace Tumbloo;

/// <summary>Makes the effect that an active artefact's row names.</summary>
public static class ActiveArtefactEffectFactory
{
    /// <summary>None for an effect that doesn't exist yet.</summary>
    public static ActiveArtefactEffect? Create(MatchInfo.GameplayArtefactData artefactData, int ownerPlayerIndex) => artefactData.effectId switch
    {
        "Tranquility" => new ActiveEffectTranquility(artefactData, ownerPlayerIndex),
        _ => null,
    };
}
