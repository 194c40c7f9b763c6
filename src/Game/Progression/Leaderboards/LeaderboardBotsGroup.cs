using System.Text.Json.Serialization;

namespace Tumbloo;

/// <summary>The competitors of the running contest, and how far their days are planned.</summary>
public sealed class LeaderboardBotsGroup
{
    [JsonConverter(typeof(ZonelessTimeJsonConverter))] public DateTime lastUpdateDate;
    [JsonConverter(typeof(ZonelessTimeJsonConverter))] public DateTime nextDayDate;
    public List<LeaderboardBotState>? bots;
}
