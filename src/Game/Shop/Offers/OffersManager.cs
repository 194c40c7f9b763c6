using Engine;

namespace Tumbloo;

/// <summary>Brings the timed offer and the offers of the worlds.</summary>
public sealed class OffersManager
{
    public static OffersManager instance => Runtime.Current.Managers.Get<OffersManager>();

    public void ScheduleLocalNotifications() =>
        NotificationsManager.Instance.CancelLocalNotification(LocalNotificationsId.TimedOfferReset);
}
