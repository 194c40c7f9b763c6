using Tumbloo;

namespace KModules.ShopCore;

/// <summary>
/// The way to the store: one purchase at a time. A purchase is stored before the store is asked. What the store delivers is
/// given to the player, noted as given and only then confirmed, so that it comes exactly once however the game ends.
/// </summary>
public sealed class ShopModule : Component
{
    public const string VERSION = "2.3.14";

    const string PendingProductKey = "shop_module_pending_purchase";
    const string PendingPlacementKey = "shop_module_pending_purchase_placement";
    const string GrantedKey = "shop_module_granted";

    // A store that missed a confirmation delivers again at its next start. Few can be open at a time.
    const int GrantedToRemember = 50;

    const string Restore = "restore";

    ShopCoreTracker m_tracker = null!;
    IPurchaser m_purchaser = null!;
    APurchaseHandler m_purchaseHandler = null!;
    IReadOnlyList<ShopItemRuntimeData> m_products = [];
    IReadOnlyList<IShopItemData>? m_verifiedProductList;
    bool m_isBusy;

    /// <summary>What is given to the player right now.</summary>
    Delivery? m_delivery;

    public static ShopModuleEvents Events => Runtime.Current.Managers.Get<ShopModuleEvents>();

    /// <summary>None before the store answered, empty where there is no store.</summary>
    public static IReadOnlyList<IShopItemData>? verifiedProductList => Current?.m_verifiedProductList;

    static ShopModule? Current => Runtime.Current.Managers.Find<ShopModule>();

    // The purchase that the player asked for, as it is stored.

    string PendingProduct => Game.Preferences.ReadText(PendingProductKey);
    Delivery Pending => new(PendingProduct, Game.Preferences.ReadText(PendingPlacementKey), IsPending: true, IsRestore: false);

    public static void Initialize(APurchaseHandler purchaseHandler)
    {
        var module = LastingObject.Add(new ShopModule(), "__ShopModule__");
        var settings = ShopSettings.Current;
        module.m_tracker = Runtime.Current.Managers.Get<ShopCoreTracker>();
        module.m_purchaser = settings.useFakeShop ? new FakePurchaser() : new Purchaser(Runtime.Current.Managers.Find<IStoreClient>());
        module.m_products = settings.ReadInventory().GetItemsForStore(settings.storeInEditor);
        module.m_purchaseHandler = purchaseHandler;
        purchaseHandler.Initialize(module);
        module.m_purchaser.Initialize(module.m_products, module);
    }

    public static bool IsInitialized() => Current?.m_purchaser.IsInitialized() ?? false;

    public static bool IsBusy() => Current is { m_isBusy: true };

    /// <summary>False while another purchase runs: nothing is asked then.</summary>
    /// <param name="placement">Where the player bought it.</param>
    public static bool PurchaseProduct(IShopItemData shopItemData, string placement)
    {
        if (Current is not { m_isBusy: false } module)
        {
            ShopCoreDebug.LogWarning($"Trying to start a purchase while another purchase is taking place. :: {Current?.PendingProduct}");
            return false;
        }

        module.InternalPurchaseProduct(shopItemData, placement);
        return true;
    }

    /// <summary>Asks the store for everything that is bought only once.</summary>
    public static void RestorePurchases()
    {
        ShopCoreDebug.Log("RestorePurchases");
        Current?.m_purchaser.RestorePurchases();
    }

    // For the purchaser.

    public bool CanAward() => m_purchaseHandler.CanAward;

    public void OnPurchaserInitialized(IReadOnlyList<IShopItemData> verifiedList)
    {
        ShopCoreDebug.Log($"OnPurchaserInitialized: verifiedList: Size: {verifiedList.Count}");
        m_verifiedProductList = verifiedList;
        Events.OnInitialized?.Invoke(verifiedList);
    }

    public void OnPurchaserInitializeFailed(StoreInitFailureReason reason)
    {
        ShopCoreDebug.LogWarning($"Purchaser initialize error {reason}");
        m_verifiedProductList = [];
        Events.OnInitializationFailed?.Invoke(reason);
    }

    /// <param name="product">None when nothing but the pending purchase can be meant.</param>
    public void OnProcessPurchase(StoreProduct? product)
    {
        ShopCoreDebug.Log($"OnProcessPurchase :: storeItemid: {product?.id} :: gameItemId: {PendingProduct} :: transactionID: {product?.transactionID}");
        SetBusy(true);
        if (product != null && GetGranted().Contains(product.transactionID))
        {
            Confirm(product);
            m_purchaser.TryProcessNextPendingPurchase();
            return;
        }

        if (IsPending(product)) m_delivery = Pending;
        else if (!TryGetShopItemByStoreItemId(product!, out m_delivery)) return;
        try
        {
            m_purchaseHandler.ProcessPurchase(product, m_delivery.GameItemId);
        }
        finally
        {
            // Somebody who heard of the goods has failed. They are the player's all the same, and must not come again.
            if (m_delivery != null) CompletePurchase(product);
        }
    }

    public void StartRestoringPurchases()
    {
        ShopCoreDebug.Log("StartRestoringPurchases");
        SetBusy(true);
        m_tracker.OnRestorePurchaseStarted();
        Events.OnRestorePurchaseStarted?.Invoke();
    }

    public void OnNothingToRestore() => Events.OnNothingToRestore?.Invoke();

    public void FinishRestoringPurchases()
    {
        ShopCoreDebug.Log("FinishRestoringPurchases");
        SetBusy(false);
        m_tracker.OnRestorePurchaseFinished();
        Events.OnRestorePurchaseComplete?.Invoke();
    }

    public void FinishPurchaseProcess()
    {
        ShopCoreDebug.Log("FinishPurchaseProcess");
        SetBusy(false);
    }

    /// <summary>The player has it, in memory.</summary>
    public void CompletePurchase(StoreProduct? product)
    {
        var delivery = TakeDelivery(product);
        ShopCoreDebug.Log($"CompletePurchase :: storeItemid: {product?.id} :: gameItemId: {delivery.GameItemId}");
        if (product is { transactionID.Length: > 0 }) Remember(product.transactionID);
        Confirm(product);
        var item = GetShopItemDataByGameId(delivery.GameItemId);
        Finish(() =>
        {
            Events.OnPurchaseComplete?.Invoke(item, delivery.IsRestore);
            if (item != null) m_tracker.OnPurchaseSuccessful(item, delivery.Placement);
        });
    }

    /// <summary>The store refused, or the goods can't be given.</summary>
    public void CompletePurchase(StoreProduct? product, OperationResult result)
    {
        var delivery = TakeDelivery(product);
        ShopCoreDebug.LogWarning(
            $"OnPurchaseFailed :: storeItemid: {product?.id} :: gameItemId: {delivery.GameItemId} :: reason: {result.failureReason} [{result.failureMessage}]");
        var item = GetShopItemDataByGameId(delivery.GameItemId);
        Finish(() =>
        {
            Events.OnPurchaseFailed?.Invoke(item, result);
            if (item != null) m_tracker.OnPurchaseFailed(item, delivery.Placement, result);
        });
    }

    void InternalPurchaseProduct(IShopItemData item, string placement)
    {
        ShopCoreDebug.Log($"InternalPurchaseProduct :: storeItemid: {item.storeItemId} :: gameItemId: {item.gameItemId}");
        SetCurrentPurchaseItem(item.gameItemId, placement);
        Game.Preferences.Save();
        SetBusy(true);
        m_tracker.OnPurchaseStarted(item, placement);
        Events.OnPurchaseStarted?.Invoke(item);
        // Nobody would know at the next start what was promised for the money.
        if (Game.Preferences.CannotSave) CompletePurchase(null, new(false, PurchaseFailureReason.PURCHASING_UNAVAILABLE, "Nothing can be saved."));
        else m_purchaser.PurchaseProduct(item.storeItemId);
    }

    void SetCurrentPurchaseItem(string gameItemId, string placement)
    {
        ShopCoreDebug.Log($"SetCurrentPurchaseItem: {gameItemId}");
        Game.Preferences.WriteText(PendingProductKey, gameItemId);
        Game.Preferences.WriteText(PendingPlacementKey, placement);
    }

    void SetBusy(bool value)
    {
        if (m_isBusy == value) return;
        ShopCoreDebug.Log($"SetBusy: {value}");
        m_isBusy = value;
        Events.OnShopModuleBusy?.Invoke(value);
    }

    /// <summary>A purchase that was given up leaves its name behind: only what the store calls the same is meant by it.</summary>
    bool IsPending(StoreProduct? product) =>
        PendingProduct is { Length: > 0 } pending && (product == null || m_products.Any(item => item.gameItemId == pending && item.storeItemId == product.id));

    /// <summary>For what nobody asked for in this run. When it isn't known, it is lost, and the store may forget it.</summary>
    bool TryGetShopItemByStoreItemId(StoreProduct product, [System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out Delivery? delivery)
    {
        delivery = null;
        if (m_verifiedProductList?.Where(item => item.storeItemId == product.id).ToList() is [var item])
        {
            var isRestore = product.type == StoreProductKind.NonConsumable;
            if (isRestore) m_purchaser.SetIsRestorePurchase();
            delivery = new(item.gameItemId, Restore, IsPending: false, isRestore);
            return true;
        }

        ShopCoreDebug.LogError($"Lost purchase found! Id: {product.id} :: type: {product.type}");
        m_purchaser.ConfirmPendingPurchase(product);
        Finish(() =>
        {
            m_tracker.OnPurchaseLost(product);
            Events.OnPurchaseLost?.Invoke(product);
        });
        return false;
    }

    string GetGameItemId(StoreProduct? product) => m_products.FirstOrDefault(item => item.storeItemId == product?.id)?.gameItemId ?? "";

    IShopItemData? GetShopItemDataByGameId(string gameItemId) => m_verifiedProductList?.FirstOrDefault(item => item.gameItemId == gameItemId);

    /// <summary>What ends now: a delivery, or a purchase that the store refused, perhaps so late that the player buys something else.</summary>
    Delivery TakeDelivery(StoreProduct? product)
    {
        var delivery = m_delivery ?? (IsPending(product) ? Pending : new(GetGameItemId(product), "", IsPending: false, IsRestore: false));
        m_delivery = null;
        if (delivery.IsPending) SetCurrentPurchaseItem("", "");
        return delivery;
    }

    /// <summary>
    /// The store has files of its own: it must not forget a purchase before the goods are on the disk. If they can't get there,
    /// it shall deliver again.
    /// </summary>
    void Confirm(StoreProduct? product)
    {
        Game.Preferences.Save();
        if (!Game.Preferences.CannotSave) m_purchaser.ConfirmPendingPurchase(product);
    }

    /// <summary>Whatever a listener does, the next delivery follows.</summary>
    void Finish(Action tell)
    {
        try { tell(); }
        finally { m_purchaser.TryProcessNextPendingPurchase(); }
    }

    string[] GetGranted() => Game.Preferences.ReadText(GrantedKey).Split(' ', StringSplitOptions.RemoveEmptyEntries);

    void Remember(string transaction) =>
        Game.Preferences.WriteText(GrantedKey, string.Join(' ', GetGranted().TakeLast(GrantedToRemember - 1).Append(transaction)));

    /// <param name="IsPending">Whether it is the stored purchase.</param>
    sealed record Delivery(string GameItemId, string Placement, bool IsPending, bool IsRestore);
}
