using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>What the card and the popup of the game's own offers have in common.</summary>
static class OfferPurchase
{
    /// <param name="from">Where the player bought it.</param>
    /// <param name="onFinished">Hears whether it was paid. Then the player has the goods already.</param>
    public static void Buy(OffersManager.LocalOffer offer, string from, Action<bool> onFinished)
    {
        if (ShopManager.Instance.GetShopItemDataFromGameItemID(offer.gameItemId ?? "") is not { } product || offer.GetOrder() is not { } order)
        {
            LogChannels.Offers.Error($"Offer not found in validation list!! {offer.gameItemId}");
            onFinished(false);
            return;
        }

        order.from = from;
        var content = offer is OffersManager.TimedOffer timed ? $"{timed.glubRaceId}" : $"{((OffersManager.WorldOffer)offer).glubRarity}";
        ShopManager.Instance.Purchase(product, onFinished, from, content, order);
    }

    public static string PriceOf(OffersManager.LocalOffer offer) => ShopManager.Instance.GetPriceText(offer.gameItemId ?? "");

    /// <summary>A line for each thing: the race, the currency, and what is in the product's own pack.</summary>
    public static string Describe(OffersManager.LocalOffer offer) => RewardPack.GetRewardString([
        offer switch
        {
            OffersManager.TimedOffer timed => new() { rewardType = RewardType.Glub, glubRaceID = timed.glubRaceId },
            _ => new() { rewardType = RewardType.GlubRarity, glubRarity = ((OffersManager.WorldOffer)offer).glubRarity },
        },
        new() { rewardType = RewardType.Currency, currencyType = offer.currencyType, currencyAmount = offer.currencyAmount },
        .. ShopManager.Instance.GetRewardPack(offer.gameItemId ?? "")?.itemsInPack ?? [],
    ]);

    public static string DescribeDiscount(int percent) =>
        Localization.GetTranslation(TB_STR_OFFER_DISCOUNT).Replace(VariableNames.DiscountPercent, percent.ToString());
}
