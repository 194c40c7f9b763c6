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

    public RewardInventory rewardInventory => GlubAssetsDatabase.Instance.rewardInventory;

    /// <summary>What the offer held that was bought last; empty when it was no offer.</summary>
    public string lastPurchaseOfferContent { get; private set; } = "";

    /// <summary>None before the store answered.</summary>
    public IReadOnlyList<IShopItemData>? VerifiedProductList => ShopModule.verifiedProductList;

    /// <summary>What a product brings.</summary>
    public RewardPack? GetRewardPack(string gameItemId) => rewardInventory.FindItemWithID(gameItemId);

    /// <summary>A product with its price; none when the store doesn't sell it.</summary>
    public IShopItemData? GetShopItemDataFromGameItemID(string gameItemId) =>
        VerifiedProductList?.FirstOrDefault(product => product.gameItemId == gameItemId);

    /// <summary>
    /// Buys something for money. When the callback hears that it was paid, the player has the goods already and the offer is
    /// crossed off: nothing is left to give. What is in the goods is shown without the caller's help, too.
    /// </summary>
    /// <param name="onPurchaseFinished">Hears whether it was paid.</param>
    /// <param name="from">Where the player bought it.</param>
    /// <param name="offerContent">What an offer holds, for reports.</param>
    /// <param name="order">For an offer: what it promises beside the product's pack.</param>
    public void Purchase(IShopItemData item, Action<bool>? onPurchaseFinished, string from, string offerContent = "", PurchaseOrder? order = null)
    {
        lastPurchaseOfferContent = offerContent;
        ShopCoreDebug.LogWarning($"No store sells {item.gameItemId} to {from}");
        onPurchaseFinished?.Invoke(false);
    }

    /// <summary>Crosses off what was sold, in the frame in which the player gets it.</summary>
    static void Book(PurchaseOrder order)
    {
        switch (order.kind)
        {
            case PurchaseKind.ServerOffer: SmartOffersManager.Instance.OnOfferSold(order); break;
            case PurchaseKind.TimedOffer or PurchaseKind.WorldOffer: OffersManager.instance.OnOfferSold(order); break;
        }
    }
}
