namespace Tumbloo;

/// <summary>The contests against other players.</summary>
public sealed partial class LeaderboardManager : Singleton<LeaderboardManager>
{
    /// <summary>Whether a contest runs that the player can take part in.</summary>
    public bool IsLeaderboardActive => false;

    /// <summary>Whether a contest ended and the player doesn't know how.</summary>
    public bool NeedToShowResult => false;

    /// <summary>Whether a contest is new to the player.</summary>
    public bool NeedToShowWelcomePopup => false;

    public void Init() { }

    public void ShowResultScene() { }

    /// <summary>The result that is being shown.</summary>
    public LeaderboardResultInfo? GetResultInfo() => null;

    public void OnRewardsClaimed(LeaderboardResultInfo result) { }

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
