namespace Tumbloo;

/// <summary>The contests against other players.</summary>
public sealed partial class LeaderboardManager : Singleton<LeaderboardManager>
{
    bool m_resultsWaitingToShow;

    /// <summary>Whether a contest runs that the player can take part in.</summary>
    public bool IsLeaderboardActive => false;

    /// <summary>Whether a contest ended and the player doesn't know how.</summary>
    public bool NeedToShowResult => false;

    /// <summary>Whether a contest is new to the player.</summary>
    public bool NeedToShowWelcomePopup => false;

    static LeaderboardProgressData? Progress => MetagameInfo.Instance.PlayerProgress.GetLeaderboard();

    public void Init() { }

    public void ShowResultScene()
    {
        m_resultsWaitingToShow = true;
        GachaShowing.OpenScene();
    }

    /// <summary>The result to show now.</summary>
    public LeaderboardResultInfo? GetResultInfo() => m_resultsWaitingToShow ? Progress?.pendingRewards.FirstOrDefault() : null;

    public void OnRewardsClaimed(LeaderboardResultInfo result)
    {
        m_resultsWaitingToShow = false;
        if (Progress is not { } progress) return;
        progress.lastPlayedLeaderboardId = "";
        progress.pendingRewards.RemoveAll(pending => pending.leaderboardId == result.leaderboardId);
        MetagameInfo.Instance.PlayerProgress.SaveToPrefs();
    }

    public void OnWelcomePopupShown() { }

    /// <summary>Counts the time to the contest's end from its stored date again.</summary>
    public void RecalcAfterOffline() { }

    public IEnumerator<Wait> UpdateConfigRoutine()
    {
        yield break;
    }

    public void ScheduleLocalNotifications()
    {
        for (var id = LocalNotificationsId.LeaderboardEndSoon; id <= LocalNotificationsId.LeaderboardDailyTokens; id++)
        {
            NotificationsManager.Instance.CancelLocalNotification(id);
        }
    }
}
