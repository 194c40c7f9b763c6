/*
 * Joins what the inventory says of a product with what the store says. Purchasers create the item
 * and call SetData once with the inventory's record and the store's JSON, or with null where no
 * store is asked. Ids, type and price point then come from the record, and the price shown to the
 * player from the JSON.
 */
using Tumbloo;

namespace KModules.ShopCore;

/// <summary>What is known of a product without asking the store.</summary>
public sealed record ShopItemRuntimeData(string gameItemId, string storeItemId, StoreProductKind productType, string pricePoint);

/// <summary>A product with its price, told by the store in the form {localizedPrice, isoCurrencyCode, localizedPriceString}.</summary>
public sealed class ShopItemRuntimeDataIOS : IShopItemData
{
    /// <summary>
    /// Lets the properties be read before SetData, without a null.
    /// </summary>
    ShopItemRuntimeData m_baseData = new("", "", StoreProductKind.Consumable, "");

    public string gameItemId => m_baseData.gameItemId;
    public string storeItemId => m_baseData.storeItemId;
    public StoreProductKind productType => m_baseData.productType;
    public string pricePoint => m_baseData.pricePoint;
    public decimal price { get; private set; }
    public string priceCurrencyCode { get; private set; } = "";
    public string priceString { get; private set; } = "";
    public decimal pricePointDecimal { get; private set; }

    public void SetData(ShopItemRuntimeData baseData, string? platformData)
    {
        m_baseData = baseData;
        // Throws when the price point isn't a number, so the item never gets a half-known price.
        pricePointDecimal = decimal.Parse(pricePoint);
        if (platformData != null)
        {
            var details = TumblooJson.DeserializeObject<IOSDataFormat>(platformData)!;
            (price, priceCurrencyCode, priceString) = (decimal.Parse(details.localizedPrice), details.isoCurrencyCode, details.localizedPriceString);
            return;
        }

        ShopCoreDebug.LogWarning("Using Fake shop");
        (price, priceCurrencyCode) = (pricePointDecimal, "$$");
        // A price point of "4.99" is shown as "$$ 4.99".
        priceString = $"$$ {price:0.00}";
    }

    public sealed class IOSDataFormat
    {
        public string localizedPrice = "";
        public string isoCurrencyCode = "";
        public string localizedPriceString = "";
    }
}
