namespace Tumbloo;

/// <summary>The countdowns of the game, one of each.</summary>
public enum TimerId
{
    Undefined = 0,
    DailyMissionsReset = 1,
    TimedOfferExpire = 2,
    PiggyBank = 3,
    Energy = 4,
    FreeChest = 5,
    GlubPassSeason = 6,
    SmartOfferExpire = 7,
    Token = 8,
    Leaderboard = 9,
    NextLeaderboard = 10,
}
