namespace Tumbloo;

/// <summary>The paid track as the store sells it.</summary>
static class GlubPassProduct
{
    static string Id => GlubPassFullConfig.GetInappId();

    public static string GetPrice() => ShopManager.Instance.GetPriceText(Id);

    /// <summary>False when the store has no such product.</summary>
    /// <param name="origin">Where the player bought it.</param>
    /// <param name="onBought">Runs only when it was paid and the player has it.</param>
    public static bool Buy(string origin, Action? onBought = null)
    {
        if (ShopManager.Instance.GetShopItemDataFromGameItemID(Id) is not { } product)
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
}
