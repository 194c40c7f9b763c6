namespace Tumbloo;

/// <summary>The game's reminders; their names are written in the configuration.</summary>
public enum LocalNotificationsId
{
    Day1 = 0,
    Day3 = 1,
    Day7 = 2,
    DailyMissionsReset = 3,
    TimedOfferReset = 4,
    PiggyBankExpire = 5,
    FullEnergy = 6,
    FreeChestReady = 7,
    LeaderboardEndSoon = 8,
    LeaderboardEnded = 9,
    LeaderboardStart = 10,
    LeaderboardReward = 11,
    LeaderboardDailyTokens = 12,
}
