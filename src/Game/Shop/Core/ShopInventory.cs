namespace KModules.ShopCore;

/// <summary>Everything that is sold for money. Its order is that of every list of products.</summary>
public sealed class ShopInventory
{
    public List<ShopItemCoreConfigurationData> m_inventory = [];

    public bool IsEmpty => m_inventory.Count == 0;

    /// <summary>What one store sells.</summary>
    public List<ShopItemRuntimeData> GetItemsForStore(StoreKind store) =>
        [.. m_inventory.Select(item => item.ToRuntimeData(store)).OfType<ShopItemRuntimeData>()];

    public bool IsValid() => !IsEmpty && !HasDuplicateNonConsumableIds().found && !HasProblematicItem().found;

    /// <summary>The products that are bought once, by their ids in the stores. Two with the same id would be restored as one.</summary>
    public (Dictionary<string, List<string>> products, bool found) HasDuplicateNonConsumableIds()
    {
        var products = m_inventory.Where(item => item.productType == StoreProductKind.NonConsumable)
            .SelectMany(item => item.storeIds, (item, pair) => (key: $"{pair.m_store}_{pair.m_id}", item.gameItemId))
            .GroupBy(entry => entry.key, entry => entry.gameItemId)
            .ToDictionary(same => same.Key, same => same.ToList());
        return (products, products.Values.Any(ids => ids.Count > 1));
    }

    /// <summary>The first product that can't be sold as it is written.</summary>
    public (string? name, bool found) HasProblematicItem()
    {
        var item = m_inventory.Find(item => !item.IsValid() || item.storeIds.Exists(pair => !pair.IsValid()));
        return (item?.gameItemId.Trim() == "" ? "First item on the list" : item?.gameItemId, item != null);
    }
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

    public bool IsValid() => !string.IsNullOrWhiteSpace(gameItemId) && productType != StoreProductKind.Subscription
        && !string.IsNullOrWhiteSpace(pricePoint) && storeIds.Count > 0;
}

public sealed class StoreTypeProductIdPair
{
    public string m_id = "";
    public StoreKind m_store = StoreKind.Fake;

    public bool IsValid() => !string.IsNullOrWhiteSpace(m_id) && m_store is not (StoreKind.NotSpecified or StoreKind.Fake);
}
