namespace Tumbloo;

/// <summary>Compares what an offer takes with what the shop would take for the same goods, always at its best price.</summary>
public static class OfferValue
{
    // Less is not worth a mark.
    const int SmallestDiscount = 10;

    static RewardInventory Packs => GlubAssetsDatabase.Instance.rewardInventory;

    /// <summary>How many times as much it is worth, rounded down.</summary>
    public static int Multiple(Reward goods, string gameItemId) => PriceOf(gameItemId) is > 0 and var price ? (int)(Of(goods) / price) : 0;

    /// <summary>How much less the player pays, rounded down; 0 for next to nothing.</summary>
    public static int DiscountPercent(Reward goods, string gameItemId)
    {
        if (PriceOf(gameItemId) is not { } price || Of(goods) is not (> 0 and var worth)) return 0;
        var percent = (int)Math.Floor(100 * (1 - price / worth));
        return percent < SmallestDiscount ? 0 : percent;
    }

    /// <summary>In money. What nobody sells counts as the coins that chests give instead.</summary>
    public static decimal Of(Reward goods)
    {
        var gem = Cheapest(CurrencyType.Hard, PriceOf);
        var coin = InGems(CurrencyType.Soft);
        var worth = coin * (
            Rate("Glub") * (goods.glubs.Count + goods.randomGlubsOfRarity.Count)
            + Rate("Shard") * (goods.shards.Values.Sum() + goods.shardsForGlubGiven)
            + Rate("Artefact") * goods.artefactIds.Count
            + Rate("ArtefactShard") * goods.artefactShards.Values.Sum()
            + Rate("Energy") * goods.energy);
        foreach (var (currency, amount) in goods.currencies)
        {
            worth += amount * (currency == CurrencyType.Hard ? gem
                : InGems(currency) is > 0 and var price ? price : coin * Rate($"Currency_{currency}"));
        }

        return worth + goods.gachas.Sum(chest => gem * PriceOfChest(chest));

        decimal InGems(CurrencyType currency) => gem * Cheapest(currency, GemsFor);
    }

    static decimal? PriceOf(string gameItemId) => ShopManager.Instance.GetShopItemDataFromGameItemID(gameItemId)?.price;

    static decimal? GemsFor(string gameItemId) => GlubAssetsDatabase.Instance.ingameProducts.GetProductDescription(gameItemId)?.price;

    static decimal Rate(string item) => (decimal)(Temp.Settings.data.GetGachaItemSettings(item)?.conversionRate ?? 0);

    static decimal PriceOfChest(string gachaId) =>
        Packs.rewardPacks.Where(entry => entry.rewardPack.itemsInPack is [{ rewardType: RewardType.Gacha } item] && item.gachaId == gachaId)
            .Select(entry => GemsFor(entry.gameItemID) ?? 0).FirstOrDefault();

    /// <summary>The price of one, in the pack that gives most.</summary>
    static decimal Cheapest(CurrencyType currency, Func<string, decimal?> priceOf) =>
        (from entry in Packs.rewardPacks
         where entry.rewardPack.itemsInPack is [{ rewardType: RewardType.Currency } item] && item.currencyType == currency
         let price = priceOf(entry.gameItemID)
         where price > 0
         select price.Value / entry.rewardPack.itemsInPack[0].currencyAmount).DefaultIfEmpty().Min();
}
