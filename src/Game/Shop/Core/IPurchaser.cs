namespace KModules.ShopCore;

/// <summary>Drives a store for the module.</summary>
public interface IPurchaser
{
    bool IsInitialized();
    void Initialize(IReadOnlyList<ShopItemRuntimeData> products, ShopModule shopModule);
    void PurchaseProduct(string productId);
    void RestorePurchases();

    /// <summary>What is delivered now was bought long ago.</summary>
    void SetIsRestorePurchase();
    void ConfirmPendingPurchase(StoreProduct? product);
    bool HasPendingPurchase();

    /// <summary>Hands over the next delivery, or says that there is none.</summary>
    void TryProcessNextPendingPurchase();
}
