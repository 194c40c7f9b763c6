namespace Tumbloo;

/// <summary>Makes the effect that an active artefact's row names.</summary>
public static class ActiveArtefactEffectFactory
{
    /// <summary>None for an effect that doesn't exist, which so far is every one.</summary>
    public static ActiveArtefactEffect? Create(MatchInfo.GameplayArtefactData artefactData, int ownerPlayerIndex) => null;
}
