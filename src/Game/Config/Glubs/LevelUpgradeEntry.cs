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
