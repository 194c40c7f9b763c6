/*
 * Holds the contest settings. The streak list starts empty and both Durations start as constructed
 * objects, so a row that sets none of them can be read without null checks.
 */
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
