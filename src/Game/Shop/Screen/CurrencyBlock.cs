namespace Tumbloo;

/// <summary>A stall with a card for every product whose pack belongs to it, first those for money, then those for gems.</summary>
static class CurrencyBlock
{
    /// <param name="prefix">Stands in the names of its packs.</param>
    public static ShopStall Build(Color color, string prefix)
    {
        var stall = new ShopStall(color);
        if (ShopManager.Instance.isInitialized) AddInapps(stall, prefix);
        foreach (var product in GlubAssetsDatabase.Instance.ingameProducts.GetInventory())
        {
            if (product.disableOnTutorial && !MetagameInfo.Instance.TutorialStagesFinished) continue;
            if (product.disableBeforeArtefacts && !ArtefactTutorialController.IsFeatureUnlocked()) continue;
            if (ShopManager.Instance.GetRewardPack(product.gameItemId) is not { } pack || !pack.name.StartsWith(prefix, StringComparison.Ordinal)) continue;
            AddCard(stall, pack)?.Setup(product, pack);
        }

        return stall;
    }

    /// <summary>The first half stands in the upper places of the columns, the second below.</summary>
    static void AddInapps(ShopStall stall, string prefix)
    {
        var products = (ShopManager.Instance.VerifiedProductList ?? [])
            .Select(product => (product, pack: ShopManager.Instance.GetRewardPack(product.gameItemId)))
            .Where(sold => sold.pack is { template.Length: > 0 } pack && pack.name.Contains(prefix, StringComparison.Ordinal)
                && !ShopManager.IsInAppExcluded(pack.name))
            .ToList();
        var half = (products.Count + 1) / 2;
        for (var i = 0; i < products.Count; i++)
        {
            var (product, pack) = products[i % 2 == 0 ? i / 2 : half + i / 2];
            AddCard(stall, pack!)?.Setup(product, pack!);
        }
    }

    static ShopItem? AddCard(ShopStall stall, RewardPack pack)
    {
        if (Runtime.Current.Resources.Template(pack.template)?.Invoke() is not Control card) return null;
        stall.Add(card);
        return card.Get<ShopItem>();
    }
}
