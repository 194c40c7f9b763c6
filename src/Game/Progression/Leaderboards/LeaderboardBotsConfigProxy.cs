/*
 * Answers what LeaderboardBots asks about its competitors: their kind by index, and random draws
 * for sessions, matches and wins. The static methods reach one shared instance through Current,
 * which builds each weighted bag or win-rate table at first use and keeps it. Settings that change
 * later therefore don't alter a table already built. Missing or unreadable rows are logged.
 */
using Engagement = Tumbloo.LeaderboardBotEngagement;
using WinRate = Tumbloo.LeaderboardBotWinRate;

namespace Tumbloo;

/// <summary>How the competitors of a contest play, as the configuration says.</summary>
public sealed class LeaderboardBotsConfigProxy
{
    /// <summary>
    /// The number after the prefix is the value drawn, and the row's columns are its weights.
    /// </summary>
    const string SessionsPrefix = "Session_";
    const string MatchesPrefix = "Matches_";

    readonly Dictionary<Engagement, WeightedRandomBag<int>> m_sessionsBags = [];
    readonly Dictionary<Engagement, WeightedRandomBag<int>> m_matchesBags = [];
    readonly Dictionary<WinRate, Dictionary<WorldID, int>> m_winRates = [];

    static LeaderboardBotsConfigProxy Current => Runtime.Current.Managers.Get<LeaderboardBotsConfigProxy>();

    static LogChannel Log => LogChannels.Leaderboard;

    // Profiles come round and round.

    public static WinRate GetWinRate(int botIndex) => Profile(botIndex)?.winRate switch
    {
        "low" => WinRate.Low,
        "mid" or null => WinRate.Medium,
        "high" => WinRate.High,
        var text => OrMedium(WinRate.Medium, $"Unknown win-rate value: '{text}'."),
    };

    /// <summary>
    /// Without profiles the null falls to Medium, and Profile has logged the error already; an
    /// unknown text is logged here.
    /// </summary>
    public static Engagement GetEngagement(int botIndex) => Profile(botIndex)?.engage switch
    {
        "low" => Engagement.Low,
        "mid" or null => Engagement.Medium,
        "high" => Engagement.High,
        var text => OrMedium(Engagement.Medium, $"Unknown engagement value: '{text}'."),
    };

    /// <summary>How often in a day.</summary>
    public static int GetRandomSessionsCount(Engagement engagement) => BagOf(Current.m_sessionsBags, engagement, SessionsPrefix).GetRandom();

    /// <summary>How many in a row.</summary>
    public static int GetRandomMatchesCount(Engagement engagement) => BagOf(Current.m_matchesBags, engagement, MatchesPrefix).GetRandom();

    public static bool HasRandomlyWonMatch(WorldID world, WinRate winRate)
    {
        // Even an empty table is kept, so its errors are logged once. A world without a row is
        // always lost.
        if (!Current.m_winRates.TryGetValue(winRate, out var rates)) rates = Current.m_winRates[winRate] = CreateWinRates(winRate);
        // 0 never wins, and 100 always.
        return rates.TryGetValue(world, out var percentage) && Runtime.Current.Random.Range(0.00001f, 99.99999f) <= percentage;
    }

    static KModules.GameConfiguration.ConfigLoader.LeaderboardBotProfiles? Profile(int botIndex)
    {
        var profiles = Temp.Settings.data.leaderboardBotProfiles;
        // With 4 profiles, competitor 5 gets profile 1.
        if (profiles.Length > 0) return profiles[botIndex % profiles.Length];
        Log.Error("No leaderboard bot profile data.");
        return null;
    }

    /// <summary>
    /// Lets a switch arm log an error and still yield a value.
    /// </summary>
    static T OrMedium<T>(T medium, string error)
    {
        Log.Error(error);
        return medium;
    }

    static Dictionary<WorldID, int> CreateWinRates(WinRate winRate)
    {
        var rates = new Dictionary<WorldID, int>();
        var rows = Temp.Settings.data.leaderboardBotWinRate;
        if (rows.Length == 0) Log.Error("No leaderboard bot win rate data.");
        // Without any rows the worlds are skipped, which leaves one error in the log instead of
        // one for each world.
        foreach (var world in rows.Length == 0 ? [] : MetagameInfo.Instance.WorldsData.GetWorldsIds())
        {
            if (Temp.Settings.data.GetLeaderboardBotWinRate($"{world}") is { } row) rates[world] = Choose((int)winRate, row.low, row.mid, row.high);
            else Log.Error($"No leaderboard bot win-rate data for world '{world}'.");
        }

        return rates;
    }

    static WeightedRandomBag<int> BagOf(Dictionary<Engagement, WeightedRandomBag<int>> bags, Engagement engagement, string keyPrefix)
    {
        if (bags.TryGetValue(engagement, out var bag)) return bag;
        bag = bags[engagement] = new();
        var rows = Temp.Settings.data.leaderboardBotEngage;
        if (rows.Length == 0) Log.Error("No leaderboard bot engagement data.");
        // Sessions and matches share this table, so rows with the other prefix are passed over
        // silently.
        foreach (var row in rows.Where(row => row.id.StartsWith(keyPrefix, StringComparison.Ordinal)))
        {
            // "Session_3" with weights 10, 5 and 1 adds the value 3 with weight 1 for High.
            // "Session_0" is refused and logged.
            if (int.TryParse(row.id[keyPrefix.Length..], out var count) && count > 0)
                bag.Add(count, Choose((int)engagement, row.low, row.mid, row.high));
            else Log.Error($"Invalid sessions ID: '{row.id}'.");
        }

        return bag;
    }

    /// <summary>
    /// The numbers are those of both enums, Low 0 and High 2, so renumbering an enum would pick
    /// wrong columns.
    /// </summary>
    static int Choose(int kind, int low, int medium, int high) => kind switch { 0 => low, 2 => high, _ => medium };
}
