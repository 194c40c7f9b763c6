/*
 * Maps the effectId of an artefact's data to a new effect object for one owner; an effect can be
 * cast only once its id has a case here.
 */
namespace Tumbloo;

/// <summary>Makes the effect that an active artefact's row names.</summary>
public static class ActiveArtefactEffectFactory
{
    /// <summary>
    /// Gives null after a warning when the id is unknown, so callers must be ready for no effect.
    /// </summary>
    public static ActiveArtefactEffect? Create(MatchInfo.GameplayArtefactData artefactData, int ownerPlayerIndex)
    {
        // Ids are compared exactly, including case: "lightning" would end in the default branch.
        switch (artefactData.effectId)
        {
            case "Lightning": return new ActiveEffectLightning(artefactData, ownerPlayerIndex);
            case "Levitate": return new ActiveEffectLevitate(artefactData, ownerPlayerIndex);
            case "MeteorShower": return new ActiveEffectMeteorShower(artefactData, ownerPlayerIndex);
            case "Merge": return new ActiveEffectMerge(artefactData, ownerPlayerIndex);
            case "GlubRain": return new ActiveEffectGlubRain(artefactData, ownerPlayerIndex);
            // The id and the class name differ by a letter, so a search for one misses the other.
            case "Vollo": return new ActiveEffectVallo(artefactData, ownerPlayerIndex);
            case "Repel": return new ActiveEffectRepel(artefactData, ownerPlayerIndex);
            case "Flood": return new ActiveEffectFlood(artefactData, ownerPlayerIndex);
            case "Parlo": return new ActiveEffectParlo(artefactData, ownerPlayerIndex);
            case "Tranquility": return new ActiveEffectTranquility(artefactData, ownerPlayerIndex);
            default:
                Runtime.Current.Log.Warn($"Couldn't create artefact effect '{artefactData.effectId}' for artefact '{artefactData.artefactId}'.");
                return null;
        }
    }
}
