/*
 * Lets a developer stage leaderboard results, generate contests and change the running one.
 * Construct lays out three sections and a part that depends on whether a contest is active;
 * controls write to fields, and buttons turn these into calls to the leaderboard and online
 * managers. Update watches for a new list of events and then swaps the lists behind the viewing
 * section. Start and end of a generated contest are held as offsets in seconds from the present,
 * and become points in time only when it is generated.
 */
using UDM;
using UDM.UI;

namespace Tumbloo.DebugPages;

/// <summary>The running contest, those that are known, and results that nobody has to wait for.</summary>
public sealed class LeaderboardDebugMenu : ADebugMenu
{
    /// <summary>
    /// In seconds, like both offsets below. The two sliders push each other so that the end stays
    /// at least this far behind the start.
    /// </summary>
    const int m_shortestEvent = 15;
    const int m_players = 50;

    // So many competitors, from the first one on, have won two matches, and so many after them one.
    const int m_twoVictories = 2;
    const int m_oneVictory = 5;

    /// <summary>
    /// Counted from 1, as the slider shows it; ScheduleDebugReward turns it into an index from 0.
    /// </summary>
    int m_place = 1;
    int m_tokensLeft;
    RewardType m_rewardType;
    CurrencyType m_currencyType = CurrencyType.Soft;
    int m_currencyAmount = 1;
    /// <summary>
    /// Stands in the dropdown until GachaSettings gives a list that isn't null, which then replaces
    /// it.
    /// </summary>
    List<string> m_allGachas = ["Free", "Standard", "Rare", "Premium", "Championship"];
    string m_gachaId = "";
    int m_gachaAmount = 1;
    List<LeaderboardEvent> m_leaderboardEventsActive = [];
    List<LeaderboardEvent> m_leaderboardEventsDebug = [];
    /// <summary>
    /// Both handles are null until the viewing section has been built. Update may refresh the lists
    /// before that, hence the null-conditional calls there.
    /// </summary>
    IShowForEach<LeaderboardEvent>? m_eventInfoActive;
    IShowForEach<LeaderboardEvent>? m_eventInfoDebug;
    int m_debugEventStartOffset;
    int m_debugEventEndOffset = m_shortestEvent;

    enum RewardType
    {
        None = 0,
        Gacha = 1,
        Currency = 2,
    }

    static LeaderboardManager Contests => LeaderboardManager.Instance;
    static CurrencyManager Balances => MetagameInfo.Instance.CurrencyManager;
    static LeaderboardBotsGroup? Competitors => MetagameInfo.Instance.PlayerProgress.GetLeaderboardBots();

    public override string Name() => "Leaderboards";

    public override void Construct(IContainer container)
    {
        container.Section("Reward screen", LeaderboardRewardScreen);
        container.Section("Imitate LB events", LeaderboardImitateEventsOptions);
        container.Section("View LB events", LeaderboardViewEventsOptions);
        container.Separator();
        container.ShowIf(() => Contests.IsLeaderboardActive, ActiveLeaderboardEventOptions);
        container.ShowIf(() => !Contests.IsLeaderboardActive, note => note.Label("No leaderboard event active."));
    }

    /// <summary>
    /// Compares list references, not contents: a refresh is due when the controller hands out
    /// another list object. The empty list made here at the start is such a different object, so
    /// the first list received is taken over.
    /// </summary>
    public override void Update()
    {
        if (OnlineController.Instance.GetAllLeaderboardEvents() != m_leaderboardEventsActive) RecreateLeaderboardEventsLists();
    }

    // A result without a contest.

    void LeaderboardRewardScreen(IContainer container)
    {
        container.Label("Place:");
        container.IntSlider(m_place).MinMax(1, 100).OnValueChanged(place => m_place = place);
        container.Label("Tokens left:");
        container.IntSlider(m_tokensLeft).MinMax(0, 50).OnValueChanged(tokens => m_tokensLeft = tokens);
        container.Label("Reward type:");
        container.Dropdown(m_rewardType).OnValueChanged(type => m_rewardType = type);
        container.Separator();
        container.ShowIf(() => m_rewardType == RewardType.Gacha, LeaderboardRewardScreenGachaOptions);
        container.ShowIf(() => m_rewardType == RewardType.Currency, LeaderboardRewardScreenCurrencyOptions);
        container.Separator();
        container.Button("Schedule debug reward").OnClick(ScheduleDebugReward).HideMenuOnClick();
    }

    void LeaderboardRewardScreenGachaOptions(IContainer container)
    {
        if (GachaSettings.GetAllGachaIds() is { } known) m_allGachas = [.. known];
        container.Label("Gacha reward:");
        container.Dropdown(m_gachaId, m_allGachas).OnValueChanged(id => m_gachaId = id);
        container.IntSlider(m_gachaAmount).MinMax(1, 5).OnValueChanged(amount => m_gachaAmount = amount);
    }

    void LeaderboardRewardScreenCurrencyOptions(IContainer container)
    {
        container.Label("Currency reward:");
        container.Dropdown(m_currencyType).OnValueChanged(type => m_currencyType = type);
        container.IntSlider(m_currencyAmount).MinMax(1, 1000).OnValueChanged(amount => m_currencyAmount = amount);
    }

    /// <summary>
    /// Stores the result first, because ShowResultScene is given no arguments. Place 1 on the
    /// slider is saved as 0, place 100 as 99.
    /// </summary>
    void ScheduleDebugReward()
    {
        Contests.SaveLeaderboardResults(new LeaderboardManager.LeaderboardResultInfo
        {
            resultPlace = m_place - 1, resultPoints = 123, remainingTokens = m_tokensLeft, reward = BuildReward(),
        });
        Contests.ShowResultScene();
    }

    /// <summary>
    /// Gives null for None, not an empty reward. A gacha amount is expressed by repetition: 3 adds
    /// the same id three times, whereas a currency is added once with its full amount.
    /// </summary>
    Reward? BuildReward()
    {
        var reward = new Reward();
        switch (m_rewardType)
        {
            case RewardType.None: return null;
            case RewardType.Gacha:
                for (var i = 0; i < m_gachaAmount; i++) reward.AddGachaId(m_gachaId);
                break;
            case RewardType.Currency: reward.AddCurrency(m_currencyType, m_currencyAmount); break;
        }

        return reward;
    }

    // Contests of one's own. No server of today makes any.

    void LeaderboardImitateEventsOptions(IContainer container)
    {
        const int day = TimersManager.secondsInDay;
        container.LabelValue("Start date:", () => ProtectedTime.Instance.Now.AddSeconds(m_debugEventStartOffset)).CustomNaming(Beautify);
        // Reads its value through a lambda, since the other slider can change it too. With an end
        // of 15, moving the start to 100 pushes the end to 115.
        container.IntSlider(() => m_debugEventStartOffset).MinMax(0, day).ShowValue(false).OnValueChanged(offset =>
        {
            m_debugEventStartOffset = offset;
            m_debugEventEndOffset = Math.Max(m_debugEventEndOffset, offset + m_shortestEvent);
        });
        container.LabelValue("End date:", () => ProtectedTime.Instance.Now.AddSeconds(m_debugEventEndOffset)).CustomNaming(Beautify);
        // The mirror case: with a start of 100, moving the end to 50 pulls the start back to 35,
        // so that 15 seconds remain between them.
        container.IntSlider(() => m_debugEventEndOffset).MinMax(0, day).ShowValue(false).OnValueChanged(offset =>
        {
            m_debugEventEndOffset = offset;
            m_debugEventStartOffset = Math.Min(m_debugEventStartOffset, offset - m_shortestEvent);
        });
        container.LabelValue("Duration:", () => m_debugEventEndOffset - m_debugEventStartOffset)
            .CustomNaming(seconds => Beautify(TimeSpan.FromSeconds(seconds)));
        // Takes the time at the click in UTC, while the labels above show Now, which moves on as
        // long as the page is open. Contests generated earlier are kept, unlike with the buttons
        // below.
        container.Button("Add new event").OnClick(() => Generate(
            ProtectedTime.Instance.UtcNow, TimeSpan.FromSeconds(m_debugEventStartOffset), TimeSpan.FromSeconds(m_debugEventEndOffset)));
        container.Separator();
        container.Button("LB Event x1 (20 minutes)").OnClick(() => GenerateAnew(count: 1, minutes: 20));
        container.Button("LB Event x5 (5 minutes + 1)").OnClick(() => GenerateAnew(count: 5, minutes: 5));
        container.Button("LB Event x1 (2 minutes)").OnClick(() => GenerateAnew(count: 1, minutes: 2));
        container.Button("Clear LB Events").OnClick(OnlineController.Instance.RemoveAllDebugLeaderboardEvents);
    }

    /// <summary>
    /// Replaces earlier debug contests with a chain without gaps. For 5 contests of 5 minutes they
    /// run from 0 to 5, 5 to 10 and so on up to 25. The time is read once, before the loop, so that
    /// each end equals the next start exactly.
    /// </summary>
    static void GenerateAnew(int count, int minutes)
    {
        var now = ProtectedTime.Instance.UtcNow;
        OnlineController.Instance.RemoveAllDebugLeaderboardEvents();
        for (var i = 0; i < count; i++) Generate(now, TimeSpan.FromMinutes(i * minutes), TimeSpan.FromMinutes((i + 1) * minutes));
    }

    static void Generate(DateTime now, TimeSpan start, TimeSpan end) =>
        OnlineController.Instance.GenerateDebugLeaderboardEvent(now + start, now + end, m_players);

    // Those that are known.

    void LeaderboardViewEventsOptions(IContainer container)
    {
        container.ShowIf(() => m_leaderboardEventsDebug.Count > 0, note => note.Label("Please restart the game for this events to become valid:"));
        // ShowForEach receives the list object itself, so its handle is kept to pass on a
        // replacement later. The conditions around it read the field and notice a new list by
        // themselves.
        m_eventInfoDebug = container.ShowForEach(m_leaderboardEventsDebug, LeaderboardViewEvent, true).ShowEverything(true);
        container.ShowIf(() => m_leaderboardEventsDebug.Count > 0, line => line.Separator());
        container.ShowIf(() => m_leaderboardEventsActive.Count > 0, title => title.Label("Known leaderboard events:"));
        container.ShowIf(() => m_leaderboardEventsActive.Count == 0, note => note.Label("No leaderboard events."));
        m_eventInfoActive = container.ShowForEach(m_leaderboardEventsActive, LeaderboardViewEvent, true).ShowEverything(true);
    }

    static void LeaderboardViewEvent(IContainer container, LeaderboardEvent contest)
    {
        container.LabelValue("ID", () => contest.id);
        container.LabelValue("Start", () => Beautify(contest.GetStartTime()));
        container.LabelValue("End", () => Beautify(contest.GetEndTime()));
        container.LabelValue("Duration", () => Beautify(contest.GetEndTime() - contest.GetStartTime()));
        container.ShowIf(() => contest == Contests.CurrentLeaderboardEvent, current => current.LabelValue("Active", true));
    }

    /// <summary>
    /// The active list must be renewed first, because the debug list is filtered against it.
    /// ProvideNewOptions comes after each assignment, as the rows would otherwise go on showing the
    /// former list.
    /// </summary>
    void RecreateLeaderboardEventsLists()
    {
        m_leaderboardEventsActive = OnlineController.Instance.GetAllLeaderboardEvents();
        m_eventInfoActive?.ProvideNewOptions(m_leaderboardEventsActive);
        m_leaderboardEventsDebug = OnlineController.Instance.GetDebugLeaderboardEvents();
        // Drops contests that are known already, so that none is listed under both headings.
        m_leaderboardEventsDebug.RemoveAll(m_leaderboardEventsActive.Contains);
        m_eventInfoDebug?.ProvideNewOptions(m_leaderboardEventsDebug);
    }

    // The one that runs.

    static void ActiveLeaderboardEventOptions(IContainer container)
    {
        container.Label("Active leaderboard info:");
        // Without a current contest the getter falls back to the default date, the first day of
        // year 1, and doesn't fail on null.
        container.LabelValue("Start", () => Beautify(Contests.CurrentLeaderboardEvent?.GetStartTime() ?? default));
        container.LabelValue("End", () => Beautify(Contests.CurrentLeaderboardEvent?.GetEndTime() ?? default));
        // Hides the block unless there is a group with at least one bot; the null-forgiving reads
        // inside rest on this condition.
        container.ShowIf(() => Competitors is { bots.Count: > 0 }, bots =>
        {
            bots.LabelValue("Bots start", () => Beautify(Competitors!.lastUpdateDate));
            // Negative when the bots were last updated before the contest began: 90 minutes early
            // reads "0d -1h -30m".
            bots.LabelValue("Bots offset", () => Beautify(Competitors!.lastUpdateDate - (Contests.CurrentLeaderboardEvent?.GetStartTime() ?? default)));
        });
        container.Separator();
        container.Label("Tokens:");
        ShowBalance(container, CurrencyType.LeaderboardToken, most: 20);
        container.Separator();
        container.Label("Leaderboard points:");
        ShowBalance(container, CurrencyType.LeaderboardPoint, most: 20000);
        container.Button("-10 points").OnClick(() => AddPoints(-10));
        container.Button("+10 points").OnClick(() => AddPoints(10));
        container.Separator();
        container.Button("Set Fixed LB Bots Score").OnClick(SetFixedLeaderboardBotsScore);
    }

    /// <summary>
    /// Sets the balance outright to the slider's value, whereas AddPoints goes through
    /// IncreaseBalance with a difference, which is negative for the -10 button.
    /// </summary>
    static void ShowBalance(IContainer container, CurrencyType currency, int most) =>
        container.IntSlider(() => Balances.GetStoredAmount(currency)).MinMax(0, most).OnValueChanged(amount => Balances.SetBalance(currency, amount));

    static void AddPoints(int points) => Balances.IncreaseBalance(CurrencyType.LeaderboardPoint, points, "debug", "debug_menu", "");

    /// <summary>From now on they rest for a month.</summary>
    static void SetFixedLeaderboardBotsScore()
    {
        if (!Contests.IsLeaderboardActive)
        {
            Runtime.Current.Log.Write("Leaderboard is not active, so bots are not affected.");
            return;
        }

        // The returned state isn't used. The call stands before the bots are read, so whatever it
        // changes in them is overwritten below and not the other way round.
        Contests.GetCurrentLeaderboardState();
        if (Competitors is not { bots: { } bots } group) return;
        // Both dates move by the same 30 days and so keep their distance from each other.
        group.lastUpdateDate = group.lastUpdateDate.AddDays(30);
        group.nextDayDate = group.nextDayDate.AddDays(30);
        for (var i = 0; i < bots.Count; i++)
        {
            // Goes by position in the list, not by score: bots 0 and 1 get two victories, bots 2
            // to 6 one, the rest none. Each also gets one defeat.
            var victories = i < m_twoVictories ? 2 : i < m_twoVictories + m_oneVictory ? 1 : 0;
            (bots[i].winStreak, bots[i].won, bots[i].lost) = (victories, victories, 1);
            // Adds up the points of each win at the streak it was won with, on top of 1. Two
            // victories give 1 plus the points for streaks 0 and 1; with none the range is empty
            // and 1 remains.
            bots[i].points.Value = 1 + Enumerable.Range(0, victories).Sum(streak => LeaderboardManager.GetPointsForWinstreak(won: true, streak));
            // Planned sessions and matches are dropped as well, so none that was queued before is
            // left to follow the fixed score.
            bots[i].futureSessions.Clear();
            bots[i].futureMatches.Clear();
        }
    }

    /// <summary>
    /// The single y gives the year in its last two digits without a leading zero: 2031 becomes 31,
    /// 2005 becomes 5.
    /// </summary>
    static string Beautify(DateTime time) => time.ToString("dd/MM/y HH:mm");

    /// <summary>
    /// Seconds are cut off, so a contest of the shortest length, 15 seconds, reads "0d 0h 0m".
    /// </summary>
    static string Beautify(TimeSpan span) => $"{span.Days}d {span.Hours}h {span.Minutes}m";
}
