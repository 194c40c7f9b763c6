/*
 * Holds one race's values at one level, with a second set for nightmare. The row is found by the
 * inherited id, so glubId and level serve for filtering only.
 */
namespace KModules.GameConfiguration.ConfigLoader;

/// <summary>What a race gains, and costs, at one level.</summary>
public sealed class GlubsLevels : ABaseConfigClass
{
    public string glubId = "";
    public int levels;
    public int level;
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
