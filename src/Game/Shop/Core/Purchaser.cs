/*
 * Turns the store's callbacks into an orderly row of deliveries for the module. ProcessPurchase
 * queues what arrives and starts one routine, which waits a frame and until the game can award,
 * then hands over the first product. The module calls TryProcessNextPendingPurchase after each
 * one, so the queue drains step by step. When it is empty, either a restore ends or the module
 * becomes free, unless the store still owes an answer. Initialize has to come first, because all
 * the rest reports to the module it sets.
 */
namespace KModules.ShopCore;

/// <summary>
/// Buys in the platform's store. What the store delivers, asked for or not, waits in a queue until the game can thank for it,
/// and reaches the module one after the other.
/// </summary>
/// <param name="store">None on a platform without one.</param>
public sealed class Purchaser(IStoreClient? store) : IPurchaser, IStoreListener
{
    // A store that hasn't answered by then may still deliver, but nobody has to watch.
    const double Patience = 20;

    readonly Queue<StoreProduct> m_pendingPurchase = new();
    IReadOnlyList<ShopItemRuntimeData> m_inputProductList = [];
    ShopModule m_shopModule = null!;
    bool m_isInitialized;
    /// <summary>
    /// While set, an empty queue ends the restore instead of only freeing the module.
    /// </summary>
    bool m_startedRestoreProcess;
    /// <summary>
    /// True from the first queued delivery until the queue is found empty, so also while goods are
    /// being given. What arrives in between only joins the queue and starts no second routine.
    /// </summary>
    bool m_isProcessPurchaseRoutineRunning;

    /// <summary>What the store was asked for and hasn't answered.</summary>
    string? m_askedFor;

    public bool IsInitialized() => m_isInitialized;

    public void Initialize(IReadOnlyList<ShopItemRuntimeData> products, ShopModule shopModule)
    {
        (m_shopModule, m_inputProductList) = (shopModule, products);
        if (store == null)
        {
            OnInitializeFailed(StoreInitFailureReason.PurchasingUnavailable);
            return;
        }

        // Products may share one of the store's.
        store.Initialize(
            this, products.DistinctBy(product => product.storeItemId).ToDictionary(product => product.storeItemId, product => product.productType));
    }

    public void OnInitialized()
    {
        // Only the store's answer sets this, so wherever it is true there is a store, and store!
        // holds.
        m_isInitialized = true;
        var verified = BuildVerifiedProductList(store!.GetProductDetails());
        ShopCoreDebug.Log($"OnInitialized :: Verified Product count: {verified.Count} :: "
            + $"in store: {store.Products.Count} :: original list: {m_inputProductList.Count}");
        if (verified.Count > 0) m_shopModule.OnPurchaserInitialized(verified);
        else m_shopModule.OnPurchaserInitializeFailed(StoreInitFailureReason.NoProductsAvailable);
    }

    public void OnInitializeFailed(StoreInitFailureReason error) => m_shopModule.OnPurchaserInitializeFailed(error);

    public void PurchaseProduct(string productId)
    {
        var product = store?.Products.FirstOrDefault(product => product.id == productId);
        if (!m_isInitialized) Refuse(PurchaseFailureReason.PURCHASING_UNAVAILABLE, "BuyProductID FAIL. Not initialized.");
        else if (product == null) Refuse(PurchaseFailureReason.PRODUCT_UNAVAILABLE, "BuyProductID: FAIL. Not purchasing product, not found");
        else if (!product.availableToPurchase)
            Refuse(PurchaseFailureReason.PRODUCT_UNAVAILABLE, "BuyProductID: FAIL. Not purchasing product, not available for purchase");
        else Ask(product);

        // The product may be null here; the module then takes the stored purchase as the one
        // refused.
        void Refuse(PurchaseFailureReason reason, string message) => m_shopModule.CompletePurchase(product, new(false, reason, message));
    }

    public void ProcessPurchase(StoreProduct product)
    {
        ShopCoreDebug.Log($"ProcessPurchase :: {product}");
        // Clearing this also makes LosePatience stop at its next step.
        if (m_askedFor == product.id) m_askedFor = null;
        m_pendingPurchase.Enqueue(product);
        if (m_isProcessPurchaseRoutineRunning) return;
        m_isProcessPurchaseRoutineRunning = true;
        m_shopModule.Run(ProcessPurchases());
    }

    public void OnPurchaseFailed(StoreProduct product, StoreFailureReason reason)
    {
        if (m_askedFor == product.id) m_askedFor = null;
        // The cast relies on both enums having the same order from 0 on; a reason inserted in one
        // alone would be reported wrongly.
        m_shopModule.CompletePurchase(product, new(false, (PurchaseFailureReason)reason, $"Store: {reason}"));
    }

    public bool HasPendingPurchase() => m_pendingPurchase.Count > 0;

    public void TryProcessNextPendingPurchase()
    {
        ShopCoreDebug.Log($"TryProcessNextPendingPurchase :: HasPendingPurchase? {HasPendingPurchase()}");
        if (m_pendingPurchase.TryDequeue(out var product))
        {
            m_shopModule.OnProcessPurchase(product);
            return;
        }

        m_isProcessPurchaseRoutineRunning = false;
        if (m_startedRestoreProcess) m_shopModule.Run(FinishRestoring());
        // An earlier purchase may have come while the player is still asked about the next one.
        else if (m_askedFor == null) m_shopModule.FinishPurchaseProcess();
    }

    public void ConfirmPendingPurchase(StoreProduct? product)
    {
        ShopCoreDebug.Log($"ConfirmPendingPurchase :: {product?.id}");
        if (product != null) store?.ConfirmPendingPurchase(product);
    }

    public void RestorePurchases()
    {
        if (!m_isInitialized)
        {
            ShopCoreDebug.Log("RestorePurchases FAIL. Not initialized.");
            m_shopModule.OnNothingToRestore();
            return;
        }

        ShopCoreDebug.Log("RestorePurchases started ...");
        store!.RestoreTransactions(willRestore =>
        {
            ShopCoreDebug.Log($"RestorePurchases continuing: {willRestore}. If no further messages, no purchases available to restore.");
            if (!willRestore)
            {
                m_shopModule.OnNothingToRestore();
                return;
            }

            SetIsRestorePurchase();
            m_shopModule.Run(EndEmptyRestore());
        });
    }

    /// <summary>
    /// Reached when the player restores and also for non-consumables that come unasked. Only the
    /// first call announces the restore; later ones change nothing until FinishRestoring has
    /// cleared the flag.
    /// </summary>
    public void SetIsRestorePurchase()
    {
        if (m_startedRestoreProcess) return;
        m_startedRestoreProcess = true;
        m_shopModule.StartRestoringPurchases();
    }

    void Ask(StoreProduct product)
    {
        ShopCoreDebug.Log($"Purchasing product asynchronously: '{product.id}'");
        // Noted before the store is asked, so that an answer coming within the call already finds
        // it and clears it.
        m_askedFor = product.id;
        m_shopModule.Run(LosePatience(product.id));
        store!.InitiatePurchase(product);
    }

    /// <summary>
    /// Keeps the order of the input list. Two products that share a store id each get an entry with
    /// the same details; one the store doesn't know is logged and left out.
    /// </summary>
    List<IShopItemData> BuildVerifiedProductList(IReadOnlyDictionary<string, string> details)
    {
        var verified = new List<IShopItemData>();
        foreach (var product in m_inputProductList)
        {
            if (details.TryGetValue(product.storeItemId, out var text))
            {
                var item = new ShopItemRuntimeDataIOS();
                item.SetData(product, text);
                verified.Add(item);
            }
            else
            {
                ShopCoreDebug.LogError($"{product.gameItemId} doesn't have a valid storeId! :: {product.storeItemId}");
            }
        }

        return verified;
    }

    IEnumerator<Wait> ProcessPurchases()
    {
        yield return Wait.NextFrame;
        yield return Wait.Until(m_shopModule.CanAward);
        TryProcessNextPendingPurchase();
    }

    IEnumerator<Wait> FinishRestoring()
    {
        yield return Wait.NextFrame;
        m_startedRestoreProcess = false;
        m_shopModule.FinishRestoringPurchases();
    }

    /// <summary>Some stores announce a restore and then have nothing to deliver.</summary>
    IEnumerator<Wait> EndEmptyRestore()
    {
        yield return Wait.UnscaledSeconds(Patience);
        // With deliveries under way, the end of their queue closes the restore, so nothing is done
        // here. Otherwise the queue is empty and this call leads to FinishRestoring.
        if (m_startedRestoreProcess && !m_isProcessPurchaseRoutineRunning) TryProcessNextPendingPurchase();
    }

    IEnumerator<Wait> LosePatience(string productId)
    {
        // Frames in which the store is asking add nothing: a player who spends 60 seconds there
        // still leaves the store its full 20 afterwards.
        for (var waited = 0f; waited < Patience; waited += store!.IsAsking ? 0 : Runtime.Current.Clock.UnscaledFrameSeconds)
        {
            if (m_askedFor != productId) yield break;
            yield return Wait.NextFrame;
        }

        ShopCoreDebug.LogWarning($"The store doesn't answer about {productId}");
        // The stored purchase isn't touched, so a late delivery can still be matched to it. If
        // deliveries are running, the end of their queue frees the module, now that nothing is
        // asked for.
        m_askedFor = null;
        if (!m_isProcessPurchaseRoutineRunning) m_shopModule.FinishPurchaseProcess();
    }
}
