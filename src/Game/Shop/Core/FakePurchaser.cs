/*
 * Stands in for a store by answering inside the call: each product counts as verified at its own
 * price point, and a purchase goes straight back to the module, which gives the goods and then
 * comes back here to be freed.
 */
namespace KModules.ShopCore;

/// <summary>Sells everything at once, for tools and tests that need no store.</summary>
public sealed class FakePurchaser : IPurchaser
{
    ShopModule? m_shopModule;

    public bool IsInitialized() => m_shopModule != null;

    public void Initialize(IReadOnlyList<ShopItemRuntimeData> products, ShopModule shopModule)
    {
        m_shopModule = shopModule;
        shopModule.OnPurchaserInitialized([.. products.Select(product =>
        {
            var item = new ShopItemRuntimeDataIOS();
            item.SetData(product, null);
            return item;
        })]);
    }

    /// <summary>
    /// Null makes the module take the purchase it has just stored, so productId isn't needed.
    /// </summary>
    public void PurchaseProduct(string productId) => m_shopModule?.OnProcessPurchase(null);

    public void RestorePurchases() { }

    public void SetIsRestorePurchase() { }

    public void ConfirmPendingPurchase(StoreProduct? product) { }

    public bool HasPendingPurchase() => false;

    /// <summary>
    /// Nothing ever waits here, so the module is freed at once.
    /// </summary>
    public void TryProcessNextPendingPurchase() => m_shopModule?.FinishPurchaseProcess();
}
