using KModules.ShopCore;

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

    /// <summary>Nothing can be bought for money before a store is connected.</summary>
    /// <param name="onComplete">Hears whether it was paid.</param>
    /// <param name="from">Where the player bought it.</param>
    public void Purchase(IShopItemData item, Action<bool> onComplete, string from)
    {
        ShopCoreDebug.LogWarning($"No store sells {item.gameItemId} to {from}");
        onComplete(false);
    }
}
