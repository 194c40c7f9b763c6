/*
 * Spends what a simulated player owns, through the game's own managers, and puts artefacts into
 * slots before a match. Most loops look up prices and means again after each purchase, since one
 * purchase changes what the next can be, and end when nothing is in reach. Purchases for money
 * take several frames, so those methods get a callback that moves the game on.
 */
using Engine;
using KModules.ShopCore;

namespace Tumbloo.Bench;

/// <summary>What somebody buys: whatever is in reach, the cheapest first. And what is done with it.</summary>
static class Purchases
{
    // For a refill of energy.
    const int GemReserve = 30;

    static MetagameInfo Metagame => MetagameInfo.Instance;

    /// <summary>Buys it once, if more than a reserve is left.</summary>
    public static bool SpendGems(string product)
    {
        // The product must be in the database: an unknown one fails here.
        var price = GlubAssetsDatabase.Instance.ingameProducts.GetProductDescription(product)!.price;
        // A price of 100 asks for 130 gems, though the purchase itself gets no reserve. The false
        // answer is what ends the caller's loop.
        if (!Metagame.CurrencyManager.CanSpend(CurrencyType.Hard, price + GemReserve)) return false;
        ShopManager.Instance.Purchase(product, null);
        return true;
    }

    /// <summary>Buys it as often as the purse allows. "offers" stands for all that the menu offers.</summary>
    public static void SpendMoney(string product, Action frame)
    {
        // Works only where the registered store client is the practice one.
        var store = (PracticeStore)Runtime.Current.Managers.Find<IStoreClient>()!;
        store.Disturbance = _ => Task.FromResult(new PracticeAnswer());
        if (product == "offers")
        {
            BuyOffers(frame);
            return;
        }

        // The pass is bought once at most: not if it is owned already, and the loop below leaves
        // after its first round.
        if (product == GlubPassFullConfig.GetInappId() && GlubPassManager.HaveGlubPassPurchased()) return;
        while (ShopManager.Instance.GetShopItemDataFromGameItemID(product) is { } item && store.Purse >= item.price)
        {
            ShopManager.Instance.Purchase(item, null, "bench");
            // Only when the shop is idle again does the next round compare purse and price.
            Wait(frame);
            if (product == GlubPassFullConfig.GetInappId()) return;
        }
    }

    static void BuyOffers(Action frame)
    {
        var (game, server) = (OffersManager.instance, SmartOffersManager.Instance);
        foreach (var offer in new OffersManager.LocalOffer[] { game.GetTimedOffer(), game.GetWorldOffer() })
        {
            // The id is read only for an active offer, as the first test cuts the others off.
            if (!offer.IsActive || ShopManager.Instance.GetShopItemDataFromGameItemID(offer.gameItemId!) is not { } item) continue;
            if (offer.GetOrder() is not { } order) continue;
            ShopManager.Instance.Purchase(item, null, "bench", order: order);
            Wait(frame);
        }

        // A copy, so that buying can't change the list under the loop; no list at all counts as an
        // empty one.
        foreach (var offer in server.GetAllCurrentActiveOffers()?.ToList() ?? [])
        {
            var isOver = false;
            // The callback tells that this offer is done, and frames must run until then.
            server.Buy(offer, "bench", _ => isOver = true);
            while (!isOver) frame();
            Wait(frame);
        }
    }

    static void Wait(Action frame)
    {
        while (ShopModule.IsBusy()) frame();
        ClosePopups();
    }

    public static void ClosePopups()
    {
        // Copied first, because destroying popups changes what the scenes hold.
        foreach (var popup in Runtime.Current.Scenes.All<SimplePopup>().ToList()) popup.Object.Destroy();
    }

    public static void BuyLevels()
    {
        var progress = Metagame.PlayerProgress;
        // An empty list doesn't match the pattern, which ends the loop. Among equal prices the
        // race listed first wins, as the sorting is stable.
        while (progress.GetUnlockedGlubs().Where(progress.CanUpgradeGlub).OrderBy(race => progress.GetUpgradePrice(race).gold).ToList() is [var cheapest, ..])
            GlubUpgrade.Buy(cheapest, introducesSlots: true)!.Object.Destroy();
    }

    public static void ImproveArtefacts()
    {
        var artefacts = ArtefactManager.Instance;
        while (artefacts.GetAllArtefactIDs().Where(CanRise).OrderBy(Price).ToList() is [var cheapest, ..])
        {
            // Paid before the upgrade, while the price is still that of the level being bought.
            // CanRise has just checked that the magic suffices.
            Metagame.CurrencyManager.TryToSpend(
                CurrencyType.MagicCurrency, Price(cheapest), AnalyticsKeys.SpendReasons.UpgradeArtefact, AnalyticsKeys.SpendTypes.Free);
            artefacts.UpgradeArtefact(cheapest, NextLevel(cheapest).shards);
        }

        ArtefactManager.UpgradeCost NextLevel(string id) => artefacts.GetUpgradeCost(id, artefacts.GetArtefactLevel(id) + 1);

        int Price(string id) => NextLevel(id).magicCurrency;

        // The order matters: a price is asked for only if the artefact is unlocked and has an
        // upgrade available.
        bool CanRise(string id) => artefacts.IsArtefactUnlocked(id) && artefacts.GetArtefactAvailableUpgradesCount(id) > 0
            && Metagame.CurrencyManager.CanSpend(CurrencyType.MagicCurrency, Price(id));
    }

    /// <summary>Into every free slot the best that fits.</summary>
    public static void InstallArtefacts(GlubRaceID race)
    {
        var artefacts = ArtefactManager.Instance;
        foreach (var isActive in new[] { true, false })
        {
            // A negative slot means that none of this kind is free.
            while (artefacts.GetFirstEmptySlot(race, Metagame.PlayerProgress.GetGlubLevel(race), isActive) is >= 0 and var slot)
            {
                var best = artefacts.GetAllArtefactIDs()
                    .Where(id => artefacts.IsArtefactActive(id) == isActive && artefacts.CanInstallArtefactToGlub(id, race))
                    .MaxBy(artefacts.GetArtefactLevel);
                // Without this the same slot would stay empty and the loop would never end. The
                // other kind of slot still gets its turn.
                if (best == null) break;
                artefacts.AddArtefactToGlub(race, best, slot, isActive);
            }
        }
    }
}
