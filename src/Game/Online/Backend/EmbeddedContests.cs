using System.Text.Json.Nodes;

namespace Tumbloo;

/// <summary>
/// The contests that the server inside the program holds, one after the other since 1970. All of a contest follows from its
/// number, so that it is the same in every run.
/// </summary>
public sealed class EmbeddedContests
{
    // Stands for the race whose turn it is.
    const string AnyRace = "*";

    public int days;
    public int hoursBetween;

    /// <summary>How many are announced after their end, for players who were away: their prizes wait.</summary>
    public int past;

    /// <summary>The game asks once in each run.</summary>
    public int next;

    /// <summary>How many take part and what they win, as the package says it.</summary>
    public List<JsonObject> inTurn = [];

    /// <summary>The package's files.</summary>
    public static IEnumerable<KeyValuePair<string, string>> GetFiles(DateTimeOffset now)
    {
        var settings = SettingsFile.Read<EmbeddedContests>("Settings/EmbeddedContests");
        if (settings is not { days: > 0, inTurn.Count: > 0 }) return [];
        var current = (int)((now - DateTimeOffset.UnixEpoch).TotalDays / settings.days);
        var first = Math.Max(0, current - settings.past);
        return Enumerable.Range(first, current + settings.next + 1 - first)
            .Select(number => KeyValuePair.Create($"LEADERBOARDEVENT_{number}.json", settings.Describe(number).ToJsonString()));
    }

    JsonObject Describe(int number)
    {
        var contest = inTurn[number % inTurn.Count].DeepClone().AsObject();
        var start = DateTimeOffset.UnixEpoch.AddDays((double)number * days);
        contest["name"] = new JsonObject { ["EN"] = $"Contest {number}" };
        contest["start_time"] = Text(start);
        contest["end_time"] = Text(start.AddDays(days).AddHours(-hoursBetween));
        var races = Enum.GetNames<GlubRaceID>()[..^1];
        foreach (var tier in contest["rewards"]?.AsArray() ?? [])
        {
            if (tier?["reward"] is { } reward) reward["id"] = $"{reward["id"]}".Replace(AnyRace, races[number % races.Length].ToLowerInvariant());
        }

        return new() { ["Data"] = contest };

        static string Text(DateTimeOffset time) => time.ToString("yyyy-MM-ddTHH:mm:ssZ");
    }
}
