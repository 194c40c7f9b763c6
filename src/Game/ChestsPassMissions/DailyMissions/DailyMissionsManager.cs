namespace Tumbloo;

/// <summary>Gives the player new missions every day.</summary>
public sealed partial class DailyMissionsManager
{
    public static DailyMissionsManager instance => Runtime.Current.Managers.Get<DailyMissionsManager>();

    public void ScheduleLocalNotifications() =>
        NotificationsManager.Instance.CancelLocalNotification(LocalNotificationsId.DailyMissionsReset);
}
