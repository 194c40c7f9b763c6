namespace KModules.ShopCore;

/// <summary>The way to the store.</summary>
public static class ShopModule
{
    /// <summary>None before the store answered; no store is connected.</summary>
    public static IReadOnlyList<IShopItemData>? verifiedProductList => null;
}
