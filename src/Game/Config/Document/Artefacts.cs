/*
 * Declares the row classes for artefacts: the artefact itself, its levels, the shared settings and
 * the two classes that steer what chests give. They hold data only and derive from
 * ABaseConfigClass, whose id ConfigData compares to find a row. Links between rows are strings
 * such as artefactId, which nothing here resolves or checks.
 */
using KModules.GameConfiguration.SpecialTypes;

namespace KModules.GameConfiguration.ConfigLoader;

/// <summary>An artefact that creatures carry.</summary>
public sealed class Artefacts : ABaseConfigClass
{
    public bool availableFromStart;
    public int chanceUnlocksAtLevel;
    public bool active;
    public string rarity = "";
    public string tribe = "";
    public string efffectId = "";
    public int minGlubLevel;
    public string nameStringId = "";
    public string descriptionStringId = "";
    public string statsStringId = "";
    public string statsUpgrade1StringId = "";
    public string statsUpgrade2StringId = "";
    public string statsUpgradeChargesStringId = "";
}

/// <summary>An artefact at one of its levels.</summary>
public sealed class ArtefactProgression : ABaseConfigClass
{
    /// <summary>
    /// Not the key of the row: ConfigData.GetArtefactProgression compares the inherited id and
    /// looks at neither this field nor the level.
    /// </summary>
    public string artefactId = "";
    public int level;
    public int upgradePriceShards;
    public int upgradePriceMagicCurrency;
    public float customParam1;
    public float customParam2;
    /// <summary>
    /// Starts as a constructed Duration, so a row that sets no cooldown can still be read.
    /// </summary>
    public Duration initialCooldown = new();
    public Duration repeatedCooldown = new();
    public int numberOfUses;
    public int powerIncrease;
}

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

/// <summary>How chests give the artefact shards of one rarity.</summary>
public sealed class GachaArtefactRaritySettings : ABaseConfigClass
{
    public int shardsWeight;
    /// <summary>
    /// A float, unlike the whole-number weight, so a count such as 2.5 keeps its fraction here and
    /// rounding is left to the reader of the row.
    /// </summary>
    public float shardsCount;
}

/// <summary>How often chests pick one artefact.</summary>
public sealed class GachaArtefactSettings : ABaseConfigClass
{
    public int weight;
}
