namespace Tumbloo;

/// <summary>What a race costs and gains when it reaches a level; levels count from 0.</summary>
public sealed class LevelUpgradeEntry
{
    public int level;
    public int upgradeCost;
    public int shardsRequired;
    public List<UpgradeID> upgradesIds = [];
    public GlubBattleSettings? battleSettings;

    /// <summary>No higher rank can be reached at this level.</summary>
    public int maxMasteryLevel;
}

/// <summary>How strong creatures are.</summary>
public sealed class GlubBattleSettings
{
    public int attack;
    public int defence;
    public int power;
}

/// <summary>What a race pays for a spell.</summary>
public sealed class SpellManaCost
{
    public SpellID spellId;
    public int spellCost;
}

/// <summary>What is different about a race in the hands of an opponent who shows it off.</summary>
public sealed class GlubSpellOverrideInfo
{
    public List<LevelUpgradeEntry>? levelUpgradeEntries;
    public List<SpellManaCost>? manaCosts;
}
