namespace Tumbloo;

/// <summary>
/// The contests: six days in which the player collects points against competitors who exist on this computer only. They
/// begin and end here; who is where is in <see cref="GetLeaderboardState"/>.
/// </summary>
public sealed partial class LeaderboardManager : Singleton<LeaderboardManager>
{
    static readonly TimeSpan s_aroundTheEnd = TimeSpan.FromHours(12);

    readonly LeaderboardEventManager m_leaderboardEventManager = new();
    bool m_resultsWaitingToShow;
    bool m_needToShowWelcomePopup;
    bool m_isPlayingForPoints;

    public LeaderboardWinstreakManager WinstreakManager { get; } = new();

    public LeaderboardEvent? CurrentLeaderboardEvent => m_leaderboardEventManager.CurrentLeaderboard;

    /// <summary>Contests begin in one of the first worlds.</summary>
    public bool IsLeaderboardUnlocked => Temp.Settings.leaderboard is { } settings && MetagameInfo.Instance.TutorialStagesFinished
        && MetagameInfo.Instance.PlayerProgress.GetWorldsUnlockedNumber() >= settings.unlocksAfterWorld;

    /// <summary>Whether a contest runs that the player can take part in.</summary>
    public bool IsLeaderboardActive => m_leaderboardEventManager.IsActive && IsLeaderboardUnlocked;

    /// <summary>Whether a contest ended and the player doesn't know how.</summary>
    public bool NeedToShowResult => Progress is { pendingRewards.Count: > 0 } && IsLeaderboardUnlocked;

    /// <summary>Whether a contest is new to the player.</summary>
    public bool NeedToShowWelcomePopup => m_needToShowWelcomePopup && IsLeaderboardUnlocked;

    static LeaderboardProgressData? Progress => MetagameInfo.Instance.PlayerProgress.GetLeaderboard();

    static CurrencyManager Bank => MetagameInfo.Instance.CurrencyManager;

    public void Init() { }

    public string GetCurrentLeaderboardID() => m_leaderboardEventManager.CurrentLeaderboardId;

    public int GetDaysLeft() => m_leaderboardEventManager.DaysLeft();

    /// <summary>For debugging.</summary>
    public void ToggleLeaderboard() => m_leaderboardEventManager.ToggleLeaderboard();

    /// <summary>Runs on every way to the main menu, when the server's news are there.</summary>
    public IEnumerator<Wait> UpdateConfigRoutine()
    {
        // Whatever became of the last match.
        m_isPlayingForPoints = false;
        if (!IsLeaderboardUnlocked || OnlineController.Instance.GetOnlineConfig() is not { } config) yield break;
        TakeContests(config.GetLeaderboardEvents());
    }

    public void TakeContests(List<LeaderboardEvent> contests)
    {
        m_leaderboardEventManager.Init(contests);
        CheckClock();
    }

    /// <summary>The time may have jumped, or time may have passed while nobody counted.</summary>
    public void RecalcAfterOffline() => CheckClock();

    public void OnLeaderboardStarted(LeaderboardEvent leaderboardEvent)
    {
        ResetLeaderboardRelatedData(leaderboardEvent);
        if (Progress is { } progress) progress.lastPlayedLeaderboardId = leaderboardEvent.id;
        TokenManager.OnLeaderboardStarted();
        MetagameInfo.Instance.PlayerProgress.SaveToPrefs();
        m_needToShowWelcomePopup = true;
    }

    /// <param name="isSeen">Whether the player has been welcomed to it.</param>
    public void OnLeaderboardContinues(bool isSeen) => m_needToShowWelcomePopup = !isSeen;

    public void OnLeaderboardEnded(LeaderboardEvent leaderboardEvent)
    {
        var result = SaveLeaderboardResults(leaderboardEvent);
        AnalyticsController.Instance.OnLeaderboardCompleted(
            GetCommonLeaderboardAnalyticsParams(leaderboardEvent, result, withBotFullInfo: true));
        // Tokens stay until the next contest; the result knows how many are left.
        ResetLeaderboardRelatedData(null);
    }

    /// <summary>Comes before the points of the match are counted.</summary>
    public void OnLeaderboardMatchEnded(bool won) => WinstreakManager.OnMatchResult(won);

    public void OnWelcomePopupShown()
    {
        m_needToShowWelcomePopup = false;
        m_leaderboardEventManager.OnLeaderboardSeen();
        if (CurrentLeaderboardEvent is { } current)
            AnalyticsController.Instance.OnLeaderboardJoined(GetCommonLeaderboardAnalyticsParams(current, null, withBotFullInfo: false));
    }

    public void ShowResultScene()
    {
        m_resultsWaitingToShow = true;
        GachaSceneLoad.OpenScene();
    }

    /// <summary>The result to show now.</summary>
    public LeaderboardResultInfo? GetResultInfo() => m_resultsWaitingToShow ? Progress?.pendingRewards.FirstOrDefault() : null;

    public void OnRewardsClaimed(LeaderboardResultInfo result)
    {
        m_resultsWaitingToShow = false;
        if (Progress is not { } progress) return;
        // The next contest may run already.
        if (progress.lastPlayedLeaderboardId == result.leaderboardId) progress.lastPlayedLeaderboardId = "";
        progress.pendingRewards.RemoveAll(pending => pending.leaderboardId == result.leaderboardId);
        MetagameInfo.Instance.PlayerProgress.SaveToPrefs();
    }

    public void ScheduleLocalNotifications()
    {
        if (!IsLeaderboardUnlocked) return;
        var reminders = NotificationsManager.Instance;
        for (var id = LocalNotificationsId.LeaderboardEndSoon; id <= LocalNotificationsId.LeaderboardDailyTokens; id++) reminders.CancelLocalNotification(id);
        if (CurrentLeaderboardEvent is { } current)
        {
            var end = current.GetEndTime();
            Schedule(LocalNotificationsId.LeaderboardEndSoon, end - s_aroundTheEnd);
            Schedule(LocalNotificationsId.LeaderboardEnded, end);
            Schedule(LocalNotificationsId.LeaderboardReward, end + s_aroundTheEnd);
            if (TokenManager.SecondsTillNextDailyTokensRefill(current) is > 0.001 and var seconds)
                reminders.ScheduleLocalNotification(LocalNotificationsId.LeaderboardDailyTokens, (float)seconds);
        }

        if (m_leaderboardEventManager.GetNextLeaderboard() is { } next) Schedule(LocalNotificationsId.LeaderboardStart, next.GetStartTime());

        // From now on, since the device's clock may show another time.
        void Schedule(LocalNotificationsId id, DateTime time)
        {
            if ((time - ProtectedTime.Instance.Now).TotalSeconds is > 0 and var seconds) reminders.ScheduleLocalNotification(id, (float)seconds);
        }
    }

    protected override void OnEnabled()
    {
        this.Listen<TimerFired>(OnTimerEnded);
        this.Listen<ProtectedTimeSyncEvent>(OnTimeTold);
        this.Listen<GoToPlay>(OnGoToPlay);
        this.Listen<MatchPlayed>(OnMatchPlayed);
        this.Listen<OnCurrencyChanged>(OnCurrencyChanged);
    }

    /// <summary>New competitors, and a player without points.</summary>
    /// <param name="leaderboardEvent">None between contests.</param>
    static void ResetLeaderboardRelatedData(LeaderboardEvent? leaderboardEvent)
    {
        LeaderboardBots.Reset(leaderboardEvent);
        Bank.SetBalance(CurrencyType.LeaderboardPoint, 0);
        Instance.WinstreakManager.ResetWinstreak();
        MetagameInfo.Instance.PlayerProgress.ResetLeaderboardMatches();
    }

    void OnTimerEnded(TimerFired timer)
    {
        if (timer.timerId is TimerId.Leaderboard or TimerId.NextLeaderboard) CheckClock();
    }

    void OnTimeTold(ProtectedTimeSyncEvent answer)
    {
        CheckClock();
        if (m_leaderboardEventManager.IsInited && CurrentLeaderboardEvent == null) Run(RenewContests());
    }

    /// <summary>The server only tells of those around the date on which it was asked.</summary>
    IEnumerator<Wait> RenewContests()
    {
        yield return Wait.For(OnlineController.Instance.RenewConfig());
        if (OnlineController.Instance.GetOnlineConfig() is { } config) TakeContests(config.GetLeaderboardEvents());
    }

    void OnGoToPlay(GoToPlay going) => m_isPlayingForPoints = MetagameInfo.Instance.IsLeaderboardMatch;

    void OnMatchPlayed(MatchPlayed match)
    {
        m_isPlayingForPoints = false;
        CheckClock();
    }

    /// <summary>What a match brings belongs to the contest in which it began, even if that ends meanwhile.</summary>
    void CheckClock()
    {
        if (m_isPlayingForPoints || !m_leaderboardEventManager.IsInited || !ProtectedTime.Instance.IsProtected) return;
        m_leaderboardEventManager.UpdateEvents();
        TokenManager.OnClockChecked();
        ScheduleLocalNotifications();
    }
}
