using KModules.ShopCore;

namespace Tumbloo;

/// <summary>The paid track as the store sells it.</summary>
static class GlubPassProduct
{
    // Shown while the store doesn't know the product.
    const string UnknownPrice = "49.99";

    static string Id => GlubPassFullConfig.GetInappId();

    public static string GetPrice()
    {
        if (Find() is { } product) return product.priceString;
        LogChannels.GlubPass.Error("can't find shop item " + Id);
        return UnknownPrice;
    }

    /// <summary>False when the store has no such product.</summary>
    /// <param name="origin">Where the player bought it.</param>
    /// <param name="onBought">Runs only when it was paid and the player has it.</param>
    public static bool Buy(string origin, Action? onBought = null)
    {
        if (Find() is not { } product)
        {
            LogChannels.GlubPass.Error("Offer not found in validation list!! " + Id);
            return false;
        }

        ShopManager.Instance.Purchase(product, isPaid =>
        {
            if (isPaid) onBought?.Invoke();
        }, origin);
        return true;
    }

    static IShopItemData? Find() => ShopModule.verifiedProductList?.FirstOrDefault(product => product.gameItemId == Id);
}
