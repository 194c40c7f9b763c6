namespace KModules.ShopCore;

/// <summary>Through it a game gives the player what was paid.</summary>
public abstract class APurchaseHandler
{
    ShopModule m_shopModule = null!;
    StoreProduct? m_productPurchased;

    /// <summary>Whether the player would see it now. Until then deliveries wait.</summary>
    public virtual bool CanAward => true;

    public void Initialize(ShopModule shopModule) => m_shopModule = shopModule;

    public void ProcessPurchase(StoreProduct? product, string gameItemId)
    {
        m_productPurchased = product;
        AwardPurchasePayout(gameItemId, OnAwardingComplete);
    }

    /// <summary>Gives all of it at once.</summary>
    /// <param name="onAwardingComplete">To be called exactly once, in the same frame.</param>
    public abstract void AwardPurchasePayout(string gameItemId, Action<OperationResult>? onAwardingComplete);

    void OnAwardingComplete(OperationResult result)
    {
        var product = m_productPurchased;
        m_productPurchased = null;
        if (result.isSuccessful) m_shopModule.CompletePurchase(product);
        else m_shopModule.CompletePurchase(product, result);
    }
}
