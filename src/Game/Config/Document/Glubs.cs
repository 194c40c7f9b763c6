/*
 * Describes one race as plain values. A rating base and growth exist twice, once with the ai
 * prefix, so changing one pair leaves the other as it is. The lists start empty and can be walked
 * without a null check.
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
    public int updateRatingGrowth;
    public int aiSkill;
    public int aiUpgradeRatingBase;
    public int aiUpdateRatingGrowth;
    public string tribe = "";
    public List<string> bannedArtefactsMatchmaking = [];
    public int aiArtefactRating;
}
