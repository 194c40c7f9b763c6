namespace Tumbloo;

/// <summary>A stall with a card for every product whose pack belongs to it, first those for money, then those for gems.</summary>
static class CurrencyBlock
{
    /// <param name="prefix">Stands in the names of its packs.</param>
    public static ShopStall Build(Color color, string prefix)
    {
        var stall = new ShopStall(color);
        List<(RewardPack pack, Action<ShopItem> setup)> goods = [.. ForMoney(prefix), .. ForGems(prefix)];
        // Cards fill one column after the other. Where all are alike, they are read line by line.
        var (half, areAlike) = ((goods.Count + 1) / 2, goods.All(good => good.pack.template == goods[0].pack.template));
        for (var i = 0; i < goods.Count; i++)
        {
            var (pack, setup) = goods[!areAlike ? i : i % 2 == 0 ? i / 2 : half + i / 2];
            if (Runtime.Current.Resources.Template(pack.template)?.Invoke() is not Control card) continue;
            stall.Add(card);
            setup(card.Get<ShopItem>());
        }

        return stall;
    }

    static IEnumerable<(RewardPack, Action<ShopItem>)> ForMoney(string prefix)
    {
        if (!ShopManager.Instance.isInitialized) yield break;
        foreach (var product in ShopManager.Instance.VerifiedProductList ?? [])
        {
            if (ShopManager.Instance.GetRewardPack(product.gameItemId) is { template.Length: > 0 } pack
                && pack.name.Contains(prefix, StringComparison.Ordinal) && !ShopManager.IsInAppExcluded(pack.name))
            {
                yield return (pack, card => card.Setup(product, pack));
            }
        }
    }

    static IEnumerable<(RewardPack, Action<ShopItem>)> ForGems(string prefix)
    {
        foreach (var product in GlubAssetsDatabase.Instance.ingameProducts.GetInventory())
        {
            if (product.disableOnTutorial && !MetagameInfo.Instance.TutorialStagesFinished) continue;
            if (product.disableBeforeArtefacts && !ArtefactTutorialController.IsFeatureUnlocked()) continue;
            if (ShopManager.Instance.GetRewardPack(product.gameItemId) is { } pack && pack.name.StartsWith(prefix, StringComparison.Ordinal))
                yield return (pack, card => card.Setup(product, pack));
        }
    }
}
