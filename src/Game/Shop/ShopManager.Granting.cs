using KModules.ShopCore;

namespace Tumbloo;

// What the player gets. All of it comes within one frame, and so is stored together or not at all.
public sealed partial class ShopManager
{
    /// <summary>Thanks are never said over a match or a loading screen.</summary>
    public override bool CanAward => Runtime.Current.Scenes.Active.Name
        is GameScenes.StageSelect or GameScenes.GlubSelection or GameScenes.GlubInfo or GameScenes.GlubPass or GameScenes.Shop;

    public override void AwardPurchasePayout(string gameItemId, Action<OperationResult>? onAwardingComplete)
    {
        var pack = GetRewardPack(gameItemId);
        if (pack == null) Runtime.Current.Log.Warn("Reward was not found in reward inventory!");
        else Give(gameItemId, pack);
        onAwardingComplete?.Invoke(new(pack != null));
    }

    static void Give(string gameItemId, RewardPack pack)
    {
        // The one product that can be restored.
        if (gameItemId == "glubvirus" && PlayerProgress.IsGlubUnlocked(GlubRaceID.Virus)) return;
        try
        {
            foreach (var item in pack.itemsInPack) Apply(item);
        }
        finally
        {
            // It won't be delivered again: whoever fails on hearing of one part must not cost the player the others.
            if (gameItemId == GlubPassFullConfig.GetInappId()) GlubPassManager.SetPremiumPass(true);
            if (PurchaseOrders.Take(gameItemId) is { } order) Give(order);
        }
    }

    static void Give(PurchaseOrder order)
    {
        try
        {
            // Before its race is the player's: then it would no longer be on offer.
            switch (order.kind)
            {
                case PurchaseKind.ServerOffer: SmartOffersManager.Instance.OnOfferSold(order); break;
                case PurchaseKind.TimedOffer or PurchaseKind.WorldOffer: OffersManager.instance.OnOfferSold(order); break;
            }
        }
        finally
        {
            order.goods.Apply(order.Reason, AnalyticsKeys.PurchaseTypes.Paid, "", sendVisualEvent: false, order.GlubReason);
            RewardManager.ShowOwned(order.goods, order.Reason);
        }
    }

    static void Apply(RewardItem item)
    {
        switch (item.rewardType)
        {
            case RewardType.Glub:
                PlayerProgress.UnlockGlub(item.glubRaceID, "shop", sendVisualEvent: true);
                break;
            case RewardType.Currency:
                MetagameInfo.Instance.CurrencyManager.IncreaseBalance(
                    item.currencyType, item.currencyAmount, AnalyticsKeys.PurchaseReasons.ShopPurchase, AnalyticsKeys.PurchaseTypes.Paid, "");
                break;
            case RewardType.GlubRarity:
                var race = new Reward { randomGlubsOfRarity = [item.glubRarity] };
                race.Resolve(null);
                race.Apply("shop", AnalyticsKeys.PurchaseTypes.Paid, "", sendVisualEvent: true);
                break;
            case RewardType.PiggyBank:
                PiggyBankController.instance.ResetPiggy(advanceTier: true);
                TimersManager.Instance.StopTimer(TimerId.PiggyBank);
                break;
            case RewardType.Gacha:
                GachaManager.OpenGachaScene(item.gachaId, null, item.gachaId == "Free" ? "free" : "gems_purchase");
                break;
        }
    }
}
