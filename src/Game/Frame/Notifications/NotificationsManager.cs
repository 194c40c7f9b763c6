namespace Tumbloo;

/// <summary>Reminds the player of the game while it is minimised.</summary>
public sealed class NotificationsManager : Singleton<NotificationsManager>
{
    const string m_registrationKey = "notification_registration_passed";

    bool m_initialized;

    /// <summary>Schedules what the parts of the game remind of, each time the list is filled afresh.</summary>
    public Action? ScheduleFeatures { get; set; }

    /// <summary>Whether the player is being asked for permission, which no desktop does.</summary>
    public bool isRequestingAuthorization => false;

    public static void Setup() => Instance.Initialize();

    /// <summary>Fills the list afresh whenever the player comes back. Later calls change nothing: the game may boot again.</summary>
    public void Initialize()
    {
        if (m_initialized) return;
        m_initialized = true;
        Game.Notifications.RescheduleNeeded += RescheduleLocalNotifications;
    }

    public void RegisterForNotifications()
    {
        if (!Game.Preferences.Has(m_registrationKey)) Game.Preferences.WriteInt(m_registrationKey, 1);
    }

    /// <summary>After the time that the configuration gives.</summary>
    public void ScheduleLocalNotification(LocalNotificationsId id) =>
        ScheduleLocalNotification(id, Temp.Settings.Notifications(id)?.seconds ?? 0f);

    public void ScheduleLocalNotification(LocalNotificationsId id, float secondsFromNow)
    {
        // One look at the clock, or "now" would be past already.
        var now = Game.Clock.LocalNow;
        Schedule(id, now.AddSeconds(secondsFromNow), now);
    }

    /// <param name="notificationTime">As the device's clock shows it.</param>
    public void ScheduleLocalNotification(LocalNotificationsId id, DateTime notificationTime)
    {
        var now = Game.Clock.LocalNow;
        Schedule(id, now + (notificationTime - now.DateTime), now);
    }

    public void CancelLocalNotification(LocalNotificationsId id) => Game.Notifications.Cancel((int)id);

    /// <summary>The name of the reminder that the player came back to; empty when there was none.</summary>
    public string GetLastNotificationData() => Game.Notifications.OpenedWith;

    public void RescheduleLocalNotifications()
    {
        Game.Log.Write("An attempt to reschedule local notifications");
        Game.Notifications.CancelAll();
        ScheduleLocalNotification(LocalNotificationsId.Day1);
        ScheduleLocalNotification(LocalNotificationsId.Day3);
        ScheduleLocalNotification(LocalNotificationsId.Day7);
        ScheduleFeatures?.Invoke();
    }

    protected override void Destroyed() => Game.Notifications.RescheduleNeeded -= RescheduleLocalNotifications;

    void Schedule(LocalNotificationsId id, DateTimeOffset time, DateTimeOffset now)
    {
        if (time < now)
        {
            Game.Log.Warn($"Tried to schedule local notification '{id}' in the past point of time.");
            return;
        }

        if (Temp.Settings.Notifications(id) is not { } row) return;
        var title = Localization.GetTranslation(row.titleStrId);
        var body = Localization.GetTranslation(row.descriptionStrId);
        Game.Notifications.Schedule(new((int)id, time, title, body, id.ToString()));
        Game.Log.Write($"A local notification is scheduled: '{id}'. The raise time is '{time.DateTime}'.\nTitle: {title} \nBody: {body}");
    }
}
