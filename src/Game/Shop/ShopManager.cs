using Engine;

namespace Tumbloo;

/// <summary>The one entry for everything that can be bought.</summary>
public sealed class ShopManager
{
    public static ShopManager Instance => Runtime.Current.Managers.Get<ShopManager>();

    public void ScheduleLocalNotifications() =>
        NotificationsManager.Instance.CancelLocalNotification(LocalNotificationsId.FreeChestReady);
}
