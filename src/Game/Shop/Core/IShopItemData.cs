namespace KModules.ShopCore;

/// <summary>Something that is sold for money, as the store confirmed it.</summary>
public interface IShopItemData
{
    string gameItemId { get; }
    string storeItemId { get; }
    StoreProductKind productType { get; }

    /// <summary>What the player pays.</summary>
    decimal price { get; }
    string priceCurrencyCode { get; }

    /// <summary>The price as the store writes it.</summary>
    string priceString { get; }

    /// <summary>The price that it has everywhere, as a text.</summary>
    string pricePoint { get; }
    decimal pricePointDecimal { get; }

    /// <param name="platformData">What the store tells of it, as JSON; none where there is no store.</param>
    void SetData(ShopItemRuntimeData baseData, string? platformData);
}
