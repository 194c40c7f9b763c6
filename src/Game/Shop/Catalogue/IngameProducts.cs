using KModules.ShopCore;

namespace Tumbloo;

/// <summary>What the shop sells for gems or gives away, in the order in which it shows it.</summary>
public sealed class IngameProducts
{
    public List<IngameProductDescription> m_inventory = [];

    public IngameProductDescription? GetProductDescription(string productId) => m_inventory.Find(product => product.gameItemId == productId);

    public IReadOnlyList<IngameProductDescription> GetInventory() => m_inventory;
}

public sealed class IngameProductDescription
{
    /// <summary>Names its pack, too.</summary>
    public string gameItemId = "";

    /// <summary>What reports call the gems spent on it.</summary>
    public string analyticsID = "";
    public bool disableOnTutorial;
    public bool disableBeforeArtefacts;
    public StoreProductKind productType;

    /// <summary>In gems; 0 for what is free.</summary>
    public int price;
    public string pricePoint = "";
}
