namespace Tumbloo;

/// <summary>A stall with a card for every product whose pack belongs to it, first those for money, then those for gems.</summary>
static class CurrencyBlock
{
    /// <param name="prefix">Stands in the names of its packs.</param>
    public static ShopStall Build(Color color, string prefix)
    {
        var stall = new ShopStall(color);
        // Cards fill one column after the other. Those for money are read line by line.
        var paid = ForMoney(prefix).ToList();
        foreach (var (pack, setup) in paid.Select((_, i) => paid[i % 2 == 0 ? i / 2 : (paid.Count + i) / 2]).Concat(ForGems(prefix)))
        {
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
