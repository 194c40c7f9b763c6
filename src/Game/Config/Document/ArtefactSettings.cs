/*
 * Holds the artefact settings as plain public values, with no checks of its own.
 */
namespace KModules.GameConfiguration.ConfigLoader;

/// <summary>How the player gets to know artefacts, and how opponents use them.</summary>
public sealed class ArtefactSettings : ABaseConfigClass
{
    public int featureUnlockWorld;
    public string initialArtefact = "";
    public int initialArtefactShards;
    public int initialMagicCurrency;
    public string tutorialSlotExample1 = "";
    public string tutorialSlotExample2 = "";
    public int levelsToBotsUsingArtefacts;
    /// <summary>
    /// Ten weights, one for each pairing of five rarities with passive or active, so a further
    /// rarity needs a field in both groups. Each is 0 until set, and nothing here makes them add up
    /// to a fixed total.
    /// </summary>
    public int matchmakingArtefactCommonWeightPassive;
    public int matchmakingArtefactRareWeightPassive;
    public int matchmakingArtefactEpicWeightPassive;
    public int matchmakingArtefactLegendaryWeightPassive;
    public int matchmakingArtefactAbsoluteWeightPassive;
    public int matchmakingArtefactCommonWeightActive;
    public int matchmakingArtefactRareWeightActive;
    public int matchmakingArtefactEpicWeightActive;
    public int matchmakingArtefactLegendaryWeightActive;
    public int matchmakingArtefactAbsoluteWeightActive;
}
