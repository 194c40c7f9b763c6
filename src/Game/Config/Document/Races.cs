/*
 * Describes races, their rarities, levels and spells as plain rows without logic.
 * GlubsDataProxy.LoadFromBackendConfig joins a race's own row with its level and spell rows into
 * one GlubSettingsData. Names of rarities, spells and upgrades stay text here and are checked
 * there, so a misspelt one shows up when the race is loaded.
 */
namespace KModules.GameConfiguration.ConfigLoader;

/// <summary>A creature race.</summary>
public sealed class Glubs : ABaseConfigClass
{
    public int common;
    public bool startsUnlocked;
    public string analyticsName = "";
    public string titleStrId = "";
    public string descriptionStrId = "";
    public string descriptionShortStrId = "";
    public string rarity = "";
    public string spellCastedOnMaxHp = "";
    public List<int> masteryLevels = [];
    public int maxLevel;
    public int matchMaking;
    public int upgradeRatingBase;
    /// <summary>
    /// Becomes upgradeRatingGrowth when the proxy loads the row; the names differ on the two sides.
    /// </summary>
    public int updateRatingGrowth;
    public int aiSkill;
    public int aiUpgradeRatingBase;
    public int aiUpdateRatingGrowth;
    public string tribe = "";
    public List<string> bannedArtefactsMatchmaking = [];
    public int aiArtefactRating;
}

/// <summary>What a race gains, and costs, at one level.</summary>
public sealed class GlubsLevels : ABaseConfigClass
{
    public string glubId = "";
    public int levels;
    public int level;
    /// <summary>
    /// Price, shards and top rank serve the nightmare entry of this level too, while upgrades,
    /// attack, defence and power have nightmare values of their own.
    /// </summary>
    public int upgradeCost;
    public int shardsRequired;
    public int maxMasteryLevel;
    public List<string> upgradeIds = [];
    public int attack;
    public int defence;
    public int power;
    public int nightmare;
    public List<string> nightmareUpgradeIds = [];
    public int nightmareAttack;
    public int nightmareDefence;
    public int nightmarePower;
}

/// <summary>A rarity of races.</summary>
public sealed class GlubRarities : ABaseConfigClass
{
    public int common;
    public string rarity = "";
    public string analyticsName = "";
    public string titleStrId = "";
    public int visualNumberStars;
}

/// <summary>One spell of a race, with its price in mana.</summary>
public sealed class GlubsSpells : ABaseConfigClass
{
    public string raceId = "";
    public string spellId = "";
    public int manaCost;
    public int nightmareManaCost;
}

/// <summary>The texts and traits of a spell.</summary>
public sealed class Spells : ABaseConfigClass
{
    public string titleStrId = "";
    public string descriptionStrId = "";
    public bool accumulative;
    public float aoeModifier;
    public string onCastStrId = "";
    public string analyticsName = "";
}
