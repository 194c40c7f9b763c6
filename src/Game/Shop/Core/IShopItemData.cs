namespace KModules.ShopCore;

/// <summary>Something that is sold for money, as the store confirmed it.</summary>
public interface IShopItemData
{
    string gameItemId { get; }

    /// <summary>What the player pays.</summary>
    decimal price { get; }

    /// <summary>The same as the store writes it.</summary>
    string priceString { get; }

    /// <summary>The price that it has everywhere, as a text.</summary>
    string pricePoint { get; }

    /// <summary>The same as a number.</summary>
    decimal pricePointDecimal { get; }
}
