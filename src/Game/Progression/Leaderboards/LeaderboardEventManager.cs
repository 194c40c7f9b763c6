namespace Tumbloo;

/// <summary>Tells on the protected clock which contest runs and which comes next.</summary>
public sealed class LeaderboardEventManager
{
    List<LeaderboardEvent>? m_leaderboardEvents;
    bool m_isActive;

    /// <summary>Whether the contests are known.</summary>
    public bool IsInited => m_leaderboardEvents != null;

    public bool IsActive => m_isActive;

    /// <summary>The one that runs.</summary>
    public LeaderboardEvent? CurrentLeaderboard { get; private set; }

    public string CurrentLeaderboardId => CurrentLeaderboard?.id ?? "";

    static LeaderboardProgressData? Progress => MetagameInfo.Instance.PlayerProgress.GetLeaderboard();

    static LeaderboardManager Manager => LeaderboardManager.Instance;

    static DateTime Now => ProtectedTime.Instance.Now;

    /// <param name="leaderboardEvents">The past ones too: whoever comes back late still gets a prize.</param>
    public void Init(List<LeaderboardEvent> leaderboardEvents)
    {
        if (leaderboardEvents != m_leaderboardEvents)
            LogChannels.Leaderboard.Write(leaderboardEvents.Count > 0 ? $"events: {leaderboardEvents.Count}" : "no active leaderboard events");
        m_leaderboardEvents = leaderboardEvents;
    }

    /// <summary>
    /// Ends what is over, begins what runs, and sees to being called when something is due again. Until then nothing
    /// changes, however often it is called.
    /// </summary>
    public void UpdateEvents()
    {
        if (m_leaderboardEvents is not { } events) return;
        if (CurrentLeaderboard is { } current && !IsRunning(current)) EndLeaderboard(current);
        events.ForEach(CheckFinishedEvent);
        if (CurrentLeaderboard == null) events.ForEach(CheckLeftEvent);
        if (CurrentLeaderboard == null && events.Find(contest => IsRunning(contest) && !IsSettled(contest)) is { } running) StartLeaderboard(running);
        var next = GetNextLeaderboard();
        if (CurrentLeaderboard == null && next != null) LogChannels.Leaderboard.Write($"Nearest event: '{next.id}' starting at '{next.GetStartTime()}'.");
        StartTimer(TimerId.Leaderboard, CurrentLeaderboard?.GetEndTime());
        StartTimer(TimerId.NextLeaderboard, next?.GetStartTime());
    }

    public LeaderboardEvent? GetNextLeaderboard() =>
        m_leaderboardEvents?.Where(contest => contest.GetStartTime() > Now && !IsSettled(contest)).OrderBy(contest => contest.GetStartTime()).FirstOrDefault();

    /// <summary>The welcome to the contest that runs was shown.</summary>
    public void OnLeaderboardSeen()
    {
        if (Progress is not { } progress || CurrentLeaderboard == null) return;
        progress.lastStartedLeaderboardId = CurrentLeaderboardId;
        MetagameInfo.Instance.PlayerProgress.SaveToPrefs();
    }

    /// <summary>Until the contest ends; the last one counts as a whole one.</summary>
    public int DaysLeft() => CurrentLeaderboard is { } current ? (int)Math.Ceiling((current.GetEndTime() - Now).TotalDays) : 0;

    /// <summary>For debugging.</summary>
    public void ToggleLeaderboard() => m_isActive = !m_isActive;

    static bool IsRunning(LeaderboardEvent contest) => contest.GetStartTime() <= Now && Now < contest.GetEndTime();

    /// <summary>Whether it has paid already: then it never comes back, even if somebody sets the clock back.</summary>
    static bool IsSettled(LeaderboardEvent contest) => Progress?.settledLeaderboardIds.Contains(contest.id) == true;

    void StartLeaderboard(LeaderboardEvent contest)
    {
        LogChannels.Leaderboard.Write($"{contest.id} setting event active");
        m_isActive = true;
        CurrentLeaderboard = contest;
        if (Progress is not { } progress) return;
        GoTo(contest, progress);
        progress.currentLeaderboardEndDate = contest.GetEndTime();
        if (progress.lastPlayedLeaderboardId == contest.id)
        {
            Manager.OnLeaderboardContinues(isSeen: progress.lastStartedLeaderboardId == contest.id);
            EventManager.Instance.Raise(new LeaderboardContinues());
        }
        else
        {
            Manager.OnLeaderboardStarted(contest);
            EventManager.Instance.Raise(new LeaderboardStarted());
        }
    }

    void EndLeaderboard(LeaderboardEvent contest)
    {
        CheckFinishedEvent(contest);
        m_isActive = false;
        CurrentLeaderboard = null;
        EventManager.Instance.Raise(new LeaderboardEnded());
    }

    /// <summary>The contest that the player took part in last has a result as soon as it is over.</summary>
    void CheckFinishedEvent(LeaderboardEvent contest)
    {
        if (Progress is not { } progress || progress.lastPlayedLeaderboardId != contest.id || contest.GetEndTime() > Now || IsSettled(contest)) return;
        LogChannels.Leaderboard.Write($"{contest.id} ended, give rewards");
        // Those that are announced no more can't come back.
        progress.settledLeaderboardIds.RemoveAll(id => !m_leaderboardEvents!.Exists(known => known.id == id));
        progress.settledLeaderboardIds.Add(contest.id);
        Manager.OnLeaderboardEnded(contest);
    }

    /// <summary>One that the player was taken from can be over when the clock is right again.</summary>
    void CheckLeftEvent(LeaderboardEvent contest)
    {
        if (Progress is not { } progress || contest.GetEndTime() > Now || !progress.leftLeaderboards.Exists(left => left.leaderboardId == contest.id)) return;
        GoTo(contest, progress);
        CheckFinishedEvent(contest);
    }

    /// <summary>The contest before is left only if it isn't over, which takes a clock put back.</summary>
    static void GoTo(LeaderboardEvent contest, LeaderboardProgressData progress)
    {
        if (progress.lastPlayedLeaderboardId == contest.id) return;
        var isOver = progress.currentLeaderboardEndDate <= Now || progress.settledLeaderboardIds.Contains(progress.lastPlayedLeaderboardId ?? "");
        if (!isOver) LeaderboardManager.LeaveLeaderboard();
        LeaderboardManager.ReturnToLeaderboard(contest.id);
    }

    /// <summary>It may end a little early; then it is set again for the rest.</summary>
    static void StartTimer(TimerId timer, DateTime? end)
    {
        if (end is { } time) TimersManager.Instance.SetupTimer(timer, (float)(time - Now).TotalSeconds);
        else TimersManager.Instance.StopTimer(timer);
    }
}
