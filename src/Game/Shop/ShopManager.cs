using KModules.ShopCore;

namespace Tumbloo;

/// <summary>The one entry for everything that can be bought.</summary>
public sealed partial class ShopManager : APurchaseHandler
{
    public ShopManager()
    {
        EventManager.Instance.AddListener<TimerFired>(OnTimerFired);
        ShopModule.Events.OnPurchaseComplete += OnPurchaseComplete;
        ShopModule.Events.OnPurchaseFailed += OnPurchaseFailed;
        ShopModule.Events.OnShopModuleBusy += OnShopModuleBusy;
        ShopModule.Events.OnNothingToRestore += OnNothingToRestore;
        ShopModule.Initialize(this);
        InitializeFreeChest(scheduleNotifications: true);
    }

    public static ShopManager Instance => Runtime.Current.Managers.Get<ShopManager>();

    /// <summary>Whether anything can be bought for money.</summary>
    public bool isInitialized => ShopModule.IsInitialized();

    /// <summary>None before the store answered, empty where there is no store.</summary>
    public IReadOnlyList<IShopItemData>? VerifiedProductList => ShopModule.verifiedProductList;

    public RewardInventory rewardInventory => GlubAssetsDatabase.Instance.rewardInventory;

    /// <summary>Whether the configuration takes a pack out of the shop.</summary>
    public static bool IsInAppExcluded(string packName) => packName != "" && Temp.Settings.inApps?.exclusions.Contains(packName) == true;

    /// <summary>What a product brings.</summary>
    public RewardPack? GetRewardPack(string gameItemId) => rewardInventory.FindItemWithID(gameItemId);

    /// <summary>A product with its price; none when the store doesn't sell it.</summary>
    public IShopItemData? GetShopItemDataFromGameItemID(string gameItemId) =>
        VerifiedProductList?.FirstOrDefault(product => product.gameItemId == gameItemId);

    /// <summary>As the player reads it, or some price while the store doesn't know the product.</summary>
    public string GetPriceText(string gameItemId)
    {
        if (GetShopItemDataFromGameItemID(gameItemId) is { } product) return product.priceString;
        LogChannels.GlubPass.Error("can't find shop item " + gameItemId);
        return "49.99";
    }

    public void RestorePurchases() => ShopModule.RestorePurchases();
}
