/*
 * Simulates the competitors only when asked: GetEntries and AddBotsData first call UpdateBots,
 * which brings them up to the present. It plans each day not yet planned as random sessions, then
 * Play turns due sessions into matches and due matches into results. The state lives in the
 * LeaderboardBotsGroup held by the player's progress, whose nextDayDate marks how far planning has
 * come. Reset replaces the competitors and moves that mark to a new start. Kinds, counts and
 * outcomes come from LeaderboardBotsConfigProxy.
 */
using Engagement = Tumbloo.LeaderboardBotEngagement;
using WinRate = Tumbloo.LeaderboardBotWinRate;

namespace Tumbloo;

/// <summary>
/// The player's competitors. They exist on this computer only, and their days are made up whenever somebody looks: each
/// plays a few times a day, some matches in a row.
/// </summary>
public static class LeaderboardBots
{
    /// <summary>
    /// A new competitor gets one chance of a session at each of 1 to 5 hours before the end.
    /// </summary>
    const int LastHours = 5;

    // Whoever draws so many sessions for a day also plays in the last hours, and whenever the player gets tokens.
    const int EagerSessions = 5;
    const int HoursInDay = 24;

    static readonly TimeSpan s_betweenSessions = TimeSpan.FromMinutes(30);
    static readonly TimeSpan s_betweenMatches = TimeSpan.FromMinutes(3);
    /// <summary>
    /// Only chooses the wording of a log line; the start date itself isn't rounded.
    /// </summary>
    static readonly TimeSpan s_atOnce = TimeSpan.FromSeconds(2);

    static PlayerProgressManager Progress => MetagameInfo.Instance.PlayerProgress;

    static LogChannel Log => LogChannels.Leaderboard;

    static DateTime Now => ProtectedTime.Instance.Now;

    /// <summary>New competitors; none without a contest.</summary>
    public static void Reset(LeaderboardEvent? leaderboardEvent)
    {
        if (Progress.GetLeaderboardBots() is not { } group) return;
        // The next UpdateBots plans from nextDayDate, so with a start two days back it makes up
        // those days at once.
        group.lastUpdateDate = group.nextDayDate = CalculateBotsProperStartDate(leaderboardEvent);
        var count = leaderboardEvent?.GetBotsNumber() ?? 0;
        var names = PlayerNames.GetRandomNames(count);
        // A null contest gives a count of 0, so this lambda never runs and never touches the null.
        // With fewer names than competitors, the names repeat.
        group.bots = [.. Enumerable.Range(0, count).Select(i => GenerateNewBot(leaderboardEvent!, names[i % names.Count], i))];
        Log.Write($"Leaderboard bots were reset (currently {group.bots.Count} bots total).");
        Progress.SaveToPrefs();
    }

    public static List<LeaderboardManager.LeaderboardEntryData> GetEntries(LeaderboardEvent leaderboardEvent)
    {
        UpdateBots(leaderboardEvent);
        return Progress.GetLeaderboardBots()?.bots?.ConvertAll(bot => new LeaderboardManager.LeaderboardEntryData
        {
            playerName = bot.name,
            points = bot.points.Get(),
        }) ?? [];
    }

    /// <summary>Lets them play until now, or until the contest's end if that was earlier.</summary>
    public static void UpdateBots(LeaderboardEvent leaderboardEvent)
    {
        if (Progress.GetLeaderboardBots() is not { } group) return;
        // Fills a group that has no competitors yet. A contest for one player wants none, and the
        // second test keeps it from being reset at every call.
        if (group.bots is not { Count: > 0 } && leaderboardEvent.GetBotsNumber() > 0) Reset(leaderboardEvent);
        var (bots, end) = (group.bots ??= [], leaderboardEvent.GetEndTime());
        var now = Min(Now, end);
        // Days count from the start date's hour, not from midnight. A mark at noon on the 1st and
        // a look at 13:00 on the 3rd plan three days and leave the mark at noon on the 4th. The
        // second condition matters once now is the end itself: a day that would begin there isn't
        // planned.
        for (; group.nextDayDate <= now && group.nextDayDate < end; group.nextDayDate += TimeSpan.FromDays(1))
        {
            foreach (var bot in bots) PlanDay(bot, group.nextDayDate, leaderboardEvent);
        }

        var world = MetagameInfo.Instance.GetSelectedWorldId();
        // The world selected at this moment sets the win rates for all matches due, those of
        // earlier days too.
        foreach (var bot in bots) Play(bot, now, world);
        Progress.SaveToPrefs();
    }

    /// <summary>The player comes back for them, and so do the keenest of the others.</summary>
    public static void OnPlayerTokensRefilled()
    {
        // Without a contest passed in, AddFutureSession checks only the distance to other
        // sessions. The session is dated now, so the next update plays it.
        foreach (var bot in Progress.GetLeaderboardBots()?.bots ?? []) MaybeAddExtraFutureSession(bot, Now, null);
    }

    /// <summary>Tells reports what kinds of competitors there are.</summary>
    /// <param name="withBotFullInfo">Also how well they do.</param>
    public static void AddBotsData(Dictionary<string, object?> parameters, LeaderboardEvent leaderboardEvent, bool withBotFullInfo)
    {
        UpdateBots(leaderboardEvent);
        var bots = Progress.GetLeaderboardBots()?.bots ?? [];
        // A lookup gives an empty sequence for a kind nobody has, so each pair of engagement and
        // win rate is reported, if only with 0.
        var kinds = bots.ToLookup(bot => (bot.engagement, bot.winRate), bot => bot.points.Get());
        foreach (var engagement in Enum.GetValues<Engagement>())
        {
            foreach (var winRate in Enum.GetValues<WinRate>())
            {
                var (kind, points) = ($"{ShortName((int)engagement)}_{ShortName((int)winRate)}", kinds[(engagement, winRate)]);
                parameters["number_bots_" + kind] = points.Count();
                // DefaultIfEmpty puts in a single 0, because Average throws on an empty sequence
                // of integers.
                if (withBotFullInfo) parameters["avg_trophies_bots_" + kind] = (float)points.DefaultIfEmpty().Average();
            }
        }

        if (!withBotFullInfo) return;
        var player = (name: "", points: MetagameInfo.Instance.CurrencyManager.GetStoredAmount(CurrencyType.LeaderboardPoint));
        // The player is added so that the places count them too: with competitors at 30 and 10 and
        // the player at 20, the competitors are reported as 1 and 3. The sort is stable, so at
        // equal points the player stands behind.
        var places = bots.Select(bot => (bot.name, points: bot.points.Get())).Append(player).OrderByDescending(entry => entry.points).ToList();
        parameters["bots_info"] = TumblooJson.SerializeObject(bots.ConvertAll(bot => new Dictionary<string, string>
        {
            ["bot_id"] = bot.name,
            ["engagement_type"] = $"{bot.engagement}",
            ["win_rate_type"] = $"{bot.winRate}",
            ["trophies"] = $"{bot.points.Get()}",
            ["position"] = $"{places.FindIndex(entry => entry.name == bot.name) + 1}",
        }));

        static string ShortName(int kind) => kind switch { 0 => "low", 1 => "med", _ => "high" };
    }

    /// <summary>Whoever joins late meets competitors who have begun already.</summary>
    public static DateTime CalculateBotsProperStartDate(LeaderboardEvent? leaderboardEvent)
    {
        if (leaderboardEvent == null || Temp.Settings.leaderboard is not { } settings) return Now;
        var start = leaderboardEvent.GetStartTime();
        // Take a start at 10:00, a delay limit of 2 hours and a handicap of 1 hour. Seen at 10:30
        // the result is 10:00, at 12:00 it is 11:00, and at 20:00 it is 12:00, since the limit
        // caps it.
        var date = Max(start, Min(start.AddSeconds(settings.botsStartDelayLimit), Now.AddSeconds(-settings.botsStartHandicap)));
        Log.Write(date - start < s_atOnce
            ? "Bots will start 'playing' right at the start of the leaderboard event."
            : $"Bots will start 'playing' {date - start} after the start of the leaderboard event.");
        return date;
    }

    public static LeaderboardBotState GenerateNewBot(LeaderboardEvent leaderboardEvent, string name, int botIndex)
    {
        var bot = new LeaderboardBotState
        {
            name = name,
            winRate = LeaderboardBotsConfigProxy.GetWinRate(botIndex),
            engagement = LeaderboardBotsConfigProxy.GetEngagement(botIndex),
        };
        for (var hour = 1; hour <= LastHours; hour++) MaybeAddExtraFutureSession(bot, leaderboardEvent.GetEndTime().AddHours(-hour), leaderboardEvent);
        return bot;
    }

    public static void MaybeAddExtraFutureSession(LeaderboardBotState bot, DateTime date, LeaderboardEvent? leaderboardEvent)
    {
        // The count serves only as a lottery here: a draw of exactly 5 adds one session, and other
        // draws add none.
        if (LeaderboardBotsConfigProxy.GetRandomSessionsCount(bot.engagement) == EagerSessions) AddFutureSession(bot, date, leaderboardEvent);
    }

    /// <summary>Not outside the contest, and not too close to another session.</summary>
    public static void AddFutureSession(LeaderboardBotState bot, DateTime date, LeaderboardEvent? leaderboardEvent)
    {
        // Comparing with null gives false, so without a contest neither bound applies. A date
        // right on the start or the end is accepted.
        if (date < leaderboardEvent?.GetStartTime()) Log.Warn("Couldn't add a new session - it's before the event start dat!");
        else if (date > leaderboardEvent?.GetEndTime()) Log.Warn("Couldn't add a new session - it's after the event end date!");
        else if (bot.futureSessions.Exists(session => (session.date - date).Duration() < s_betweenSessions))
            Log.Write("Couldn't add a new session because there's already another one close.");
        else bot.futureSessions.Add(new() { date = date });
    }

    static void PlanDay(LeaderboardBotState bot, DateTime day, LeaderboardEvent leaderboardEvent)
    {
        var count = LeaderboardBotsConfigProxy.GetRandomSessionsCount(bot.engagement);
        // Shuffling makes the hours distinct, and minutes from the first half hour keep neighbours
        // apart: hours 3 and 4 with minutes 25 and 0 lie 35 minutes apart. A session left from
        // elsewhere can still make AddFutureSession refuse one, so a day may hold fewer than were
        // drawn.
        foreach (var hour in Enumerable.Range(0, HoursInDay).Shuffle().Take(count))
            AddFutureSession(bot, day.AddHours(hour).AddMinutes(Runtime.Current.Random.Range(0, 30)), leaderboardEvent);
    }

    static void Play(LeaderboardBotState bot, DateTime now, WorldID world)
    {
        bot.futureMatches.Sort((a, b) => a.date.CompareTo(b.date));
        foreach (var session in bot.futureSessions.Where(session => session.date <= now).OrderBy(session => session.date))
        {
            var count = LeaderboardBotsConfigProxy.GetRandomMatchesCount(bot.engagement);
            // Three matches from 10:00 fall at 10:00, 10:03 and 10:06. At 10:04 the first two are
            // played below, and the third waits in futureMatches for a later update.
            for (var i = 0; i < count; i++) bot.futureMatches.Add(new() { date = session.date + i * s_betweenMatches });
        }

        foreach (var _ in bot.futureMatches.Where(match => match.date <= now))
        {
            var hasWon = LeaderboardBotsConfigProxy.HasRandomlyWonMatch(world, bot.winRate);
            if (hasWon) bot.won++;
            else bot.lost++;
            // The streak is brought up to date before the points are worked out, so a first win
            // counts as a streak of 1.
            bot.winStreak = hasWon ? bot.winStreak + 1 : 0;
            bot.points.Set(bot.points.Get() + LeaderboardManager.GetPointsForWinstreak(hasWon, bot.winStreak));
        }

        // What is due at this very moment was played too.
        bot.futureSessions.RemoveAll(session => session.date <= now);
        // Removal waits until the loops are done, because a list must not change while it is
        // enumerated. It uses the same now and the same comparison, so each match is counted once.
        bot.futureMatches.RemoveAll(match => match.date <= now);
    }

    static DateTime Min(DateTime a, DateTime b) => a < b ? a : b;

    static DateTime Max(DateTime a, DateTime b) => a > b ? a : b;
}
