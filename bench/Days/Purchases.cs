namespace Tumbloo.Bench;

/// <summary>What somebody buys: whatever is in reach, the cheapest first. And what is done with it.</summary>
static class Purchases
{
    static MetagameInfo Metagame => MetagameInfo.Instance;

    public static void BuyLevels()
    {
        var progress = Metagame.PlayerProgress;
        while (progress.GetUnlockedGlubs().Where(progress.CanUpgradeGlub).OrderBy(race => progress.GetUpgradePrice(race).gold).ToList() is [var cheapest, ..])
            GlubUpgrade.Buy(cheapest, introducesSlots: true)!.Object.Destroy();
    }

    public static void ImproveArtefacts()
    {
        var artefacts = ArtefactManager.Instance;
        while (artefacts.GetAllArtefactIDs().Where(CanRise).OrderBy(Price).ToList() is [var cheapest, ..])
        {
            Metagame.CurrencyManager.TryToSpend(
                CurrencyType.MagicCurrency, Price(cheapest), AnalyticsKeys.SpendReasons.UpgradeArtefact, AnalyticsKeys.SpendTypes.Free);
            artefacts.UpgradeArtefact(cheapest, NextLevel(cheapest).shards);
        }

        ArtefactManager.UpgradeCost NextLevel(string id) => artefacts.GetUpgradeCost(id, artefacts.GetArtefactLevel(id) + 1);

        int Price(string id) => NextLevel(id).magicCurrency;

        bool CanRise(string id) => artefacts.IsArtefactUnlocked(id) && artefacts.GetArtefactAvailableUpgradesCount(id) > 0
            && Metagame.CurrencyManager.CanSpend(CurrencyType.MagicCurrency, Price(id));
    }

    /// <summary>Into every free slot the best that fits.</summary>
    public static void InstallArtefacts(GlubRaceID race)
    {
        var artefacts = ArtefactManager.Instance;
        foreach (var isActive in new[] { true, false })
        {
            while (artefacts.GetFirstEmptySlot(race, Metagame.PlayerProgress.GetGlubLevel(race), isActive) is >= 0 and var slot)
            {
                var best = artefacts.GetAllArtefactIDs()
                    .Where(id => artefacts.IsArtefactActive(id) == isActive && artefacts.CanInstallArtefactToGlub(id, race))
                    .MaxBy(artefacts.GetArtefactLevel);
                if (best == null) break;
                artefacts.AddArtefactToGlub(race, best, slot, isActive);
            }
        }
    }
}
