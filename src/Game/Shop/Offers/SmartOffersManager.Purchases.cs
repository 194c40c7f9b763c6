using KModules.ShopCore;
using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>How an attempt to buy an offer ended.</summary>
public enum OfferAnswer
{
    /// <summary>Nobody was asked to pay.</summary>
    Unavailable,
    Unpaid,
    Paid,
}

// The way from the button to the goods.
public sealed partial class SmartOffersManager
{
    /// <param name="from">Where the player bought it.</param>
    /// <param name="onFinished">Runs once. When it was paid, the player has the goods already.</param>
    public void Buy(OnlineOffer offer, string from, Action<OfferAnswer> onFinished)
    {
        if (!OnTrySmartOfferBuying(offer.id, Pay)) onFinished(OfferAnswer.Unavailable);

        void Pay(bool isOffered)
        {
            var product = isOffered ? ShopManager.Instance.GetShopItemDataFromGameItemID(offer.product_id) : null;
            if (isOffered && product == null) LogChannels.Offers.Error($"Offer not found in validation list!! {offer.product_id}");
            if (product == null)
            {
                onFinished(OfferAnswer.Unavailable);
                return;
            }

            ShopManager.Instance.Purchase(product, isPaid => onFinished(isPaid ? OfferAnswer.Paid : OfferAnswer.Unpaid), from, order: Order(offer, from));
            if (from == AnalyticsKeys.PurchaseOrigins.OfferPopup) AnalyticsController.Instance.OnOfferPopupPressed(offer, purchased: true);
        }
    }

    /// <summary>Asks the server whether the offer is still what the player sees.</summary>
    /// <returns>False when it can't be bought anyway; then nobody answers.</returns>
    public bool OnTrySmartOfferBuying(string offerId, Action<bool> offerValidResponse)
    {
        if (!IsProductListAvailable() || !IsAValidOffer(offerId)) return false;
        if (GetOfferStoredData(offerId) is not { Status: SmartOfferStatus.Active } record || !record.IsTimeAvailable())
        {
            LogChannels.Offers.Warn($"offer not buyable! {GetOfferStoredData(offerId)}");
            return false;
        }

        var overlay = WaitingOverlay.Instance;
        overlay.Show();
        OnlineController.Instance.VerifyOffer(offerId, OnOffer, OnError);
        return true;

        void OnOffer(OnlineOffer downloaded)
        {
            overlay.Hide();
            offerValidResponse(IsOfferStoredTheSameAsDownloaded(offerId, downloaded));
        }

        void OnError(string error)
        {
            LogChannels.Offers.Warn($"Offer verification failed: {error}");
            overlay.Hide();
            SimpleTextPopup.Create(Localization.GetTranslation(TB_STR_ERROR), Localization.GetTranslation(TB_STR_CHECK_INTERNET));
            offerValidResponse(false);
        }
    }

    /// <summary>Whether it costs and holds the same. Texts and times may differ.</summary>
    public bool IsOfferStoredTheSameAsDownloaded(string offerId, OnlineOffer downloadedOffer)
    {
        if (FindActive(offerId) is not { } local) return Fail("local offer not found");
        if (local.product_id != downloadedOffer.product_id) return Fail("different product_id values");
        return OnlineReward.AreRewardsTheSame(local.content, downloadedOffer.content) || Fail(
            $"different content. localOffer: {OnlineReward.GetItemsText(local.content)} , "
            + $"downloadedOffer: {OnlineReward.GetItemsText(downloadedOffer.content)}");

        static bool Fail(string difference)
        {
            LogChannels.Offers.Error($"Offer verification error: {difference}");
            return false;
        }
    }

    /// <summary>In the frame in which the player gets the goods. Whatever it changes is stored with them.</summary>
    public void OnOfferSold(PurchaseOrder order) => OnPurchaseCompleted(order.offerId, order.from);

    /// <summary>Crosses the offer off, even if it was paid in an earlier run and the server has forgotten it since.</summary>
    public void OnPurchaseCompleted(string offerId, string from)
    {
        if (GetOfferStoredData(offerId) is not { } record)
        {
            LogChannels.Offers.Warn($"Purchased an offer not listed on status list!! {offerId}");
            return;
        }

        if (FindActive(offerId) is { } offer)
        {
            OnlineController.Instance.OnOfferPurchased(offer);
            AnalyticsController.Instance.OnOfferPurchased(offer, from, (int)record.SecondsLeft());
        }

        record.Expire();
        MatchesWithoutNewOffers = General.offerCacheAfterPurchaseMatchesAmount;
        EvaluateOffersStatus();
    }

    static PurchaseOrder Order(OnlineOffer offer, string from)
    {
        var goods = OnlineReward.ToGameReward(offer.content, null);
        var isSurprise = goods.randomGlubsOfRarity.Count > 0;
        goods.Resolve(null);
        goods.isSurprise = isSurprise;
        return new() { kind = PurchaseKind.ServerOffer, offerId = offer.id, from = from, goods = goods };
    }
}
