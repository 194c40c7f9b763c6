using System.Text.Json.Serialization;

namespace Tumbloo;

/// <summary>The player's contest, as part of the stored progress.</summary>
public sealed class LeaderboardProgressData : GrowingRecord
{
    public LeaderboardBotsGroup? bots = new();
    [JsonConverter(typeof(ZonelessTimeJsonConverter))] public DateTime lastTokensRefillDate;
    public string? lastPlayedLeaderboardId;
    public string? lastStartedLeaderboardId;
    public int leaderboardWinstreak;
    public int leaderboardMatches;
    public int allConvertedTokens;
    [JsonConverter(typeof(ZonelessTimeJsonConverter))] public DateTime currentLeaderboardEndDate;

    /// <summary>Results whose prizes wait for the player, the oldest first.</summary>
    public List<LeaderboardManager.LeaderboardResultInfo> pendingRewards = [];

    /// <summary>Contests that have a result, as long as the server announces them.</summary>
    public List<string> settledLeaderboardIds = [];

    /// <summary>Contests that go on for the player when the clock is right again.</summary>
    public List<LeftLeaderboard> leftLeaderboards = [];
}
