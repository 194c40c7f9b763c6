namespace Tumbloo;

/// <summary>The kinds of daily missions and the sizes of their goals; names are written in the data, numbers are stored.</summary>
public static class DailyMissionsSettings
{
    public enum DailyMissionId
    {
        Undefined = 0,
        EatGlubs = 1,
        PlayMatches = 2,
        WinMatches = 3,
        BuyGlubsUpgrades = 4,
        UnlockGlub = 5,
        EatTreesBushes = 6,
        WinMatchesMaxGlubs = 7,
        WinMatchesAteAllEnemies = 8,
        EatDistinctEnemies = 9,
        WatchAds = 10,
        PlayMatchesWithGlub = 11,
        WinMatchesWithGlub = 12,
        EatTreesBushesWithGlub = 13,
        SpawnGlubs = 14,
        SpawnGlubsWithGlub = 15,
        OpenChests = 16,
        SpendCoins = 17,
    }

    public enum GoalType
    {
        Undefined = 0,
        Small = 1,
        Medium = 2,
        Large = 3,
        Tutorial = 4,
    }
}
