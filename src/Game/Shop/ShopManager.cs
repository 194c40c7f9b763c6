namespace Tumbloo;

/// <summary>The one entry for everything that can be bought.</summary>
public sealed partial class ShopManager
{
    public static ShopManager Instance => Runtime.Current.Managers.Get<ShopManager>();

    /// <summary>Whether anything can be bought for money.</summary>
    public bool isInitialized => false;

    /// <summary>What the offer held that was bought last; empty when it was no offer.</summary>
    public string lastPurchaseOfferContent { get; private set; } = "";

    /// <summary>Counts the free chest's time from its stored date again.</summary>
    public void UpdateFreeChestTimer() { }

    public void ScheduleLocalNotifications() =>
        NotificationsManager.Instance.CancelLocalNotification(LocalNotificationsId.FreeChestReady);
}
