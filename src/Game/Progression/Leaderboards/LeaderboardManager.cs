using Engine;

namespace Tumbloo;

/// <summary>The contests against other players.</summary>
public sealed class LeaderboardManager : Singleton<LeaderboardManager>
{
    public void Init() { }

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
