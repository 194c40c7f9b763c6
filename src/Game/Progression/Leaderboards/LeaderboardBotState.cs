/*
 * Plain data of one made-up competitor: LeaderboardBots turns due sessions into matches, and due
 * matches into points, wins and losses.
 */
using System.Text.Json.Serialization;

namespace Tumbloo;

public enum LeaderboardBotWinRate
{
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
public sealed class LeaderboardBotState
{
    public string name = "";
    public LeaderboardBotWinRate winRate = LeaderboardBotWinRate.Medium;
    public LeaderboardBotEngagement engagement = LeaderboardBotEngagement.Medium;
    public ElusiveInt points = new();
    /// <summary>
    /// Wins in a row up to the last match played; a loss sets it to 0.
    /// </summary>
    public int winStreak;
    public int won;
    public int lost;
    /// <summary>
    /// Sessions not yet turned into matches.
    /// </summary>
    public List<LeaderboardBotFutureSession> futureSessions = [];
    public List<LeaderboardBotFutureMatch> futureMatches = [];
}

public struct LeaderboardBotFutureSession
{
    [JsonConverter(typeof(ZonelessTimeJsonConverter))] public DateTime date;
}

public struct LeaderboardBotFutureMatch
{
    [JsonConverter(typeof(ZonelessTimeJsonConverter))] public DateTime date;
}
