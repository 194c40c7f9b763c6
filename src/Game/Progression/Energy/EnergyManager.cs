namespace Tumbloo;

/// <summary>The energy that matches cost and time gives back.</summary>
public sealed class EnergyManager : Singleton<EnergyManager>
{
    /// <summary>Credits what time gave back while the game was away.</summary>
    public void RecalcAfterOffline() { }

    public void ScheduleLocalNotifications() =>
        NotificationsManager.Instance.CancelLocalNotification(LocalNotificationsId.FullEnergy);
}
