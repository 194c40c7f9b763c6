namespace Tumbloo;

/// <summary>The energy that matches cost and time gives back.</summary>
public sealed class EnergyManager : Singleton<EnergyManager>
{
    public void ScheduleLocalNotifications() =>
        NotificationsManager.Instance.CancelLocalNotification(LocalNotificationsId.FullEnergy);
}
