namespace KModules.ShopCore;

/// <summary>Everything that is sold for money. Its order is that of every list of products.</summary>
public sealed class ShopInventory
{
    public List<ShopItemCoreConfigurationData> m_inventory = [];

    /// <summary>What one store sells.</summary>
    public List<ShopItemRuntimeData> GetItemsForStore(StoreKind store) =>
        [.. m_inventory.Select(item => item.ToRuntimeData(store)).OfType<ShopItemRuntimeData>()];
}

/// <summary>A product, and what each store calls it.</summary>
public sealed class ShopItemCoreConfigurationData
{
    public string gameItemId = "";
    public StoreProductKind productType;

    /// <summary>What it costs where no store says otherwise, as "4.99".</summary>
    public string pricePoint = "";
    public List<StoreTypeProductIdPair> storeIds = [];

    /// <summary>None when the store doesn't sell it.</summary>
    public ShopItemRuntimeData? ToRuntimeData(StoreKind store) =>
        storeIds.Find(pair => pair.m_store == store) is { } found ? new(gameItemId, found.m_id, productType, pricePoint) : null;
}

public sealed class StoreTypeProductIdPair
{
    public string m_id = "";
    public StoreKind m_store = StoreKind.Fake;
}
