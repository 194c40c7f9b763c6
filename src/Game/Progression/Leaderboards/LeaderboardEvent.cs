using System.Globalization;

namespace Tumbloo;

/// <summary>A contest as the server announces it.</summary>
public sealed class LeaderboardEvent
{
    // Whatever the server says, it must not fill the memory.
    const int MostPlayers = 1000;

    // "Always" may be written as the first or the last day there is, beyond which nobody can calculate.
    static readonly DateTime s_earliest = new(1970, 1, 1);
    static readonly DateTime s_latest = new(3000, 1, 1);

    public string id = "";
    public OnlineLocalizedString? name;
    public string background = "";

    /// <summary>With the player.</summary>
    public int num_players;
    public string start_time = "";
    public string end_time = "";
    public List<LeaderboardRewardTier> rewards = [];

    // The package can come before the protected clock knows its zone.
    DateTime m_startTime;
    DateTime m_endTime;

    /// <summary>Whether it is known when the contest begins and ends.</summary>
    public bool ParseTimes()
    {
        var isWhole = Parse(start_time, "start", out m_startTime) & Parse(end_time, "end", out m_endTime);
        if (!isWhole) m_startTime = m_endTime = default;
        return isWhole;
    }

    // On the protected clock, as it shows its time to the player.

    public DateTime GetStartTime() => ProtectedTime.ConvertUtcToLocal(m_startTime);

    public DateTime GetEndTime() => ProtectedTime.ConvertUtcToLocal(m_endTime);

    public void SetStartTime(DateTime time) => m_startTime = ProtectedTime.ConvertLocalToUtc(time);

    public void SetEndTime(DateTime time) => m_endTime = ProtectedTime.ConvertLocalToUtc(time);

    /// <summary>How many the player competes with.</summary>
    public int GetBotsNumber() => Math.Clamp(num_players, 1, MostPlayers) - 1;

    public override string ToString() => $"id: {id}, name: {name?.EN}";

    /// <summary>A time without a zone is meant as the device's clock shows it.</summary>
    bool Parse(string text, string which, out DateTime time)
    {
        if (DateTime.TryParse(text, CultureInfo.InvariantCulture, DateTimeStyles.RoundtripKind, out time))
        {
            time = new(Math.Clamp(time.Ticks, s_earliest.Ticks, s_latest.Ticks), time.Kind);
            time = time.Kind == DateTimeKind.Unspecified ? time - Runtime.Current.Clock.LocalNow.Offset : time.ToUniversalTime();
            return true;
        }

        LogChannels.Online.Error($"LeaderboardEvent '{id}' has wrong {which} time '{text}'.");
        return false;
    }
}

/// <summary>A prize for all places before this one, counted from 0, that no earlier tier pays.</summary>
public sealed class LeaderboardRewardTier
{
    public int position;
    public OnlineReward? reward;
}

/// <summary>A contest as it stands in its file.</summary>
public sealed record LeaderboardEventParser(LeaderboardEvent? Data);
