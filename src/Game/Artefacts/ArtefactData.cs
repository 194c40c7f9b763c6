using KModules.GameConfiguration.ConfigLoader;

namespace Tumbloo;

/// <summary>One artefact as the player has it now, for showing.</summary>
public sealed class ArtefactData
{
    public readonly string id = "";
    public readonly string tribe = "";
    public readonly bool isActive;

    /// <summary>The highest one there is, if the player has a level that the configuration no longer knows.</summary>
    public readonly int level;
    public readonly int maxLevel;
    public readonly string rarity = "";

    /// <summary>The first level, counted from 0, at which a race can carry it.</summary>
    public readonly int minGlubLevel;
    public readonly string effectId = "";
    public readonly string nameId = "";
    public readonly string descriptionId = "";
    public readonly string statsStringId = "";
    public readonly string statsUpgrade1Id = "";
    public readonly string statsUpgrade2Id = "";

    public ArtefactData() { }

    public ArtefactData(Artefacts row, int level, int maxLevel)
    {
        id = row.id;
        tribe = row.tribe;
        isActive = row.active;
        this.level = Math.Min(level, maxLevel);
        this.maxLevel = maxLevel;
        rarity = row.rarity;
        minGlubLevel = row.minGlubLevel - 1;
        effectId = row.efffectId;
        nameId = row.nameStringId;
        descriptionId = row.descriptionStringId;
        statsStringId = row.statsStringId;
        statsUpgrade1Id = row.statsUpgrade1StringId;
        statsUpgrade2Id = row.statsUpgrade2StringId;
    }
}
