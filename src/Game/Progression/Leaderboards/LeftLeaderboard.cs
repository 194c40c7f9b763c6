using System.Text.Json.Serialization;

namespace Tumbloo;

/// <summary>What the player has in a contest that a clock put back took them from, until it runs again.</summary>
public sealed class LeftLeaderboard : GrowingRecord
{
    public string leaderboardId = "";
    public int points;
    public int tokens;
    public int winstreak;
    public int matches;
    [JsonConverter(typeof(ZonelessTimeJsonConverter))] public DateTime lastTokensRefillDate;
    public LeaderboardBotsGroup? bots;
}
