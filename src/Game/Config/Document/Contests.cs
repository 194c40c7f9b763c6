using KModules.GameConfiguration.SpecialTypes;

namespace KModules.GameConfiguration.ConfigLoader;

/// <summary>Contests: their tokens, points and win streaks.</summary>
public sealed class Leaderboard : ABaseConfigClass
{
    public int startingTokens;
    public int matchTokenCost;
    public float coinConversion;
    public int dailyTokens;
    public int baseWinPoints;
    public int baseLosePoints;
    public List<WinstreakData> winstreakMultipliers = [];
    public string winstreakSaveCurrencyType = "";
    public int winstreakSaveCurrencyAmount;
    public int unlocksAfterWorld;
    public Duration botsStartHandicap = new();
    public Duration botsStartDelayLimit = new();
}

/// <summary>How a simulated competitor plays.</summary>
public sealed class LeaderboardBotProfiles : ABaseConfigClass
{
    public string engage = "";
    public string winRate = "";
}

/// <summary>How many of 100 matches simulated competitors win in one world.</summary>
public sealed class LeaderboardBotWinRate : ABaseConfigClass
{
    public int low;
    public int mid;
    public int high;
}

/// <summary>How often simulated competitors play a number of sessions, or of matches in one.</summary>
public sealed class LeaderboardBotEngage : ABaseConfigClass
{
    public int low;
    public int mid;
    public int high;
}
