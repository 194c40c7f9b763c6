/*
 * Holds the stored state that LeaderboardBots reads and advances: the group with its planning
 * mark, and for each competitor its results and what it has yet to play.
 */
using System.Text.Json.Serialization;

namespace Tumbloo;

/// <summary>The competitors of the running contest, and how far their days are planned.</summary>
public sealed class LeaderboardBotsGroup : GrowingRecord
{
    [JsonConverter(typeof(ZonelessTimeJsonConverter))] public DateTime lastUpdateDate;
    /// <summary>
    /// Start of the first day not yet planned; UpdateBots moves it on by whole days.
    /// </summary>
    [JsonConverter(typeof(ZonelessTimeJsonConverter))] public DateTime nextDayDate;
    /// <summary>
    /// Null until first filled; UpdateBots then treats it like an empty list.
    /// </summary>
    public List<LeaderboardBotState>? bots;
}

public enum LeaderboardBotWinRate
{
    /// <summary>
    /// These numbers choose the configuration column in LeaderboardBotsConfigProxy.
    /// </summary>
    Low = 0,
    Medium = 1,
    High = 2,
}

public enum LeaderboardBotEngagement
{
    Low = 0,
    Medium = 1,
    High = 2,
}

/// <summary>One competitor: its points, and when it will play again.</summary>
public sealed class LeaderboardBotState : GrowingRecord
{
    public string name = "";
    public LeaderboardBotWinRate winRate = LeaderboardBotWinRate.Medium;
    public LeaderboardBotEngagement engagement = LeaderboardBotEngagement.Medium;
    public ElusiveInt points = new();
    public int winStreak;
    public int won;
    public int lost;
    public List<LeaderboardBotFutureSession> futureSessions = [];
    /// <summary>
    /// Matches from sessions already begun whose own time hasn't come.
    /// </summary>
    public List<LeaderboardBotFutureMatch> futureMatches = [];
}

public sealed class LeaderboardBotFutureSession : GrowingRecord
{
    [JsonConverter(typeof(ZonelessTimeJsonConverter))] public DateTime date;
}

public sealed class LeaderboardBotFutureMatch : GrowingRecord
{
    [JsonConverter(typeof(ZonelessTimeJsonConverter))] public DateTime date;
}
