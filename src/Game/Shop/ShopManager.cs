namespace Tumbloo;

/// <summary>The one entry for everything that can be bought.</summary>
public sealed partial class ShopManager
{
    public ShopManager()
    {
        EventManager.Instance.AddListener<TimerFired>(OnTimerFired);
        InitializeFreeChest(scheduleNotifications: true);
    }

    public static ShopManager Instance => Runtime.Current.Managers.Get<ShopManager>();

    /// <summary>Whether anything can be bought for money.</summary>
    public bool isInitialized => false;

    /// <summary>What the offer held that was bought last; empty when it was no offer.</summary>
    public string lastPurchaseOfferContent { get; private set; } = "";
}
