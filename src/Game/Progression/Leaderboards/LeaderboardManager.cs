using Engine;

namespace Tumbloo;

/// <summary>The contests against other players.</summary>
public sealed partial class LeaderboardManager : Singleton<LeaderboardManager>
{
    /// <summary>Whether a contest runs that the player can take part in.</summary>
    public bool IsLeaderboardActive => false;

    public void Init() { }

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
