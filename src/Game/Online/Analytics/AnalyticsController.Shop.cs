/*
 * Reports offers, instant-buy suggestions and the piggy bank. For offers, the overloads of
 * CreateOfferEventParams turn each of the three offer types into a map, and the callers add the
 * answer or purchase details and send it. Prices come from ShopModule.verifiedProductList through
 * FindPrice, so they depend on the store having answered. Shown and purchased offers are also
 * counted in preferences, from where GetGlobalProperties reads them.
 */
using KModules.Logger;
using KModules.ShopCore;
using Events = Tumbloo.AnalyticsKeys.Events;

namespace Tumbloo;

public sealed partial class AnalyticsController
{
    /// <summary>
    /// Sent in place of a price when the product cannot be looked up, so offer_price is present in
    /// each offer event.
    /// </summary>
    const string NoPrice = "-.--";

    public void OnOfferPopupShown(OffersManager.TimedOffer offer) => TrackOfferShown(CreateOfferEventParams(offer));

    public void OnOfferPopupShown(OffersManager.WorldOffer offer) => TrackOfferShown(CreateOfferEventParams(offer));

    public void OnOfferPopupShown(OnlineOffer offer) => TrackOfferShown(CreateOfferEventParams(offer));

    public void OnOfferPopupPressed(OffersManager.TimedOffer offer, bool purchased) => TrackOfferPressed(CreateOfferEventParams(offer), purchased);

    public void OnOfferPopupPressed(OffersManager.WorldOffer offer, bool purchased) => TrackOfferPressed(CreateOfferEventParams(offer), purchased);

    public void OnOfferPopupPressed(OnlineOffer offer, bool purchased) => TrackOfferPressed(CreateOfferEventParams(offer), purchased);

    public void OnOfferAvailable(OffersManager.TimedOffer offer) => Track(Events.OffersOfferAvailable, CreateOfferEventParams(offer));

    public void OnOfferAvailable(OffersManager.WorldOffer offer) => Track(Events.OffersOfferAvailable, CreateOfferEventParams(offer));

    public void OnOfferAvailable(OnlineOffer offer) => Track(Events.OffersOfferAvailable, CreateOfferEventParams(offer));

    /// <summary>
    /// The count is raised before the event is sent, the reverse of TrackOfferShown. The price and
    /// ids come from the shared map; from and the two time values are added for purchases.
    /// </summary>
    public void OnOfferPurchased(OnlineOffer offer, string from, int timeLeft)
    {
        IncrementPrefsInt(PreferenceKeys.OffersPurchased, 1);
        var parameters = CreateOfferEventParams(offer);
        parameters["from"] = from;
        parameters["offer_max_time"] = offer.offer_duration_seconds;
        parameters["offer_time_left"] = timeLeft;
        Track(Events.OfferOfferPurchased, parameters);
    }

    /// <summary>
    /// With no anchor the event is still sent, with an empty map, so the popup is counted as shown
    /// even when it had no packs to suggest.
    /// </summary>
    public void OnInstantBuyPopupShown(ShopManager.PriceAnchoringItem? anchor, int lackingCurrency, CurrencyType currrencyType) =>
        Track(Events.InstantBuyPopupShown, CreateBaseInstantBuyEventParams(anchor, lackingCurrency, currrencyType));

    /// <summary>Without suggested packs there was nothing to press.</summary>
    public void OnInstantBuyPopupPressed(ShopManager.PriceAnchoringItem? anchor, int lackingCurrency, string which, CurrencyType currrencyType)
    {
        if (anchor == null) return;
        var parameters = CreateBaseInstantBuyEventParams(anchor, lackingCurrency, currrencyType);
        parameters["result"] = which;
        Track(Events.InstantBuyPopupPressed, parameters);
    }

    public void OnPiggyShown(string from) => Track(Events.PiggyScreenShown, new()
    {
        ["tier"] = PiggyBankController.instance.currentPiggyData.tier,
        ["from"] = from,
    });

    public void OnPiggyAvailable() => Track(Events.PiggyPiggyAvailable, new() { ["tier"] = PiggyBankController.instance.currentPiggyData.tier });

    /// <summary>
    /// The caller must pass the tier that was sold, because the current data can already describe
    /// another one. The capacity is looked up by that tier's key for the same reason.
    /// </summary>
    public void OnPiggyPurchased(string from, int tier)
    {
        var piggy = PiggyBankController.instance.currentPiggyData;
        Track(Events.PiggyPiggyPurchased, new()
        {
            ["tier"] = tier,
            // The jar that was sold: there is a new one already.
            ["gems"] = LocalSettings.GetInt(PiggyTierSettings.GetCapacityKey(tier)),
            ["missed_gems"] = piggy.missedGems,
            ["timer_value"] = piggy.secondsLeft,
            ["from"] = from,
        });
    }

    /// <summary>
    /// Writes the answer into the map it is given, so callers must hand over one that nobody else
    /// uses, as CreateOfferEventParams does.
    /// </summary>
    static void TrackOfferPressed(Dictionary<string, object?> parameters, bool purchased)
    {
        parameters["result"] = purchased ? "purchase" : "close";
        Track(Events.OfferPopupPressed, parameters);
    }

    /// <summary>
    /// Passes the product list on as it is, so an empty list ends in FindPrice's error for an
    /// unknown product and only a null one in its warning. The other two overloads use PriceOf,
    /// which turns an empty list into null and so gets the warning in both cases.
    /// </summary>
    static Dictionary<string, object?> CreateOfferEventParams(OffersManager.TimedOffer offer) => new()
    {
        ["offer_type"] = "timed_offer",
        ["offer_content_id"] = offer.glubRaceId.ToString(),
        ["offer_id"] = offer.gameItemId,
        ["offer_price"] = FindPrice(ShopModule.verifiedProductList, offer.gameItemId),
    };

    static Dictionary<string, object?> CreateOfferEventParams(OffersManager.WorldOffer offer) => new()
    {
        ["offer_type"] = "progression_offer",
        ["offer_content_id"] = offer.glubRarity.ToString(),
        ["offer_id"] = offer.gameItemId,
        ["offer_price"] = PriceOf(offer.gameItemId),
    };

    /// <summary>
    /// An online offer has an id of its own besides the store product's, so the price is looked up
    /// by product_id and both ids are sent. Its content goes under offer_content, not
    /// offer_content_id as for the other two types.
    /// </summary>
    static Dictionary<string, object?> CreateOfferEventParams(OnlineOffer offer) => new()
    {
        ["offer_type"] = offer.offer_type,
        ["offer_content"] = offer.PrintContent(analyticsTrack: true),
        ["offer_id"] = offer.id,
        ["offer_price"] = PriceOf(offer.product_id),
        ["offer_pack_id"] = offer.product_id,
    };

    // Only a timed offer tells a store without products from one that has not answered yet.
    static string PriceOf(string? gameItemId) => FindPrice(ShopModule.verifiedProductList is { Count: > 0 } products ? products : null, gameItemId);

    /// <summary>
    /// Takes the price text of the first product with a matching id. A null list logs a warning,
    /// and a list without the product logs an error with the id; both then fall through to NoPrice,
    /// so a failed lookup does not stop the event.
    /// </summary>
    static string FindPrice(IReadOnlyList<IShopItemData>? products, string? gameItemId)
    {
        if (products == null) KDebug.LogWarning("KModules.ShopCore.ShopModule.verifiedProductList is null");
        else if (products.FirstOrDefault(product => product.gameItemId == gameItemId) is { } found) return found.pricePoint;
        else KDebug.LogError("Offer not found in validation list!! " + gameItemId);
        return NoPrice;
    }

    /// <summary>
    /// Describes the three packs from left to right. Each step to a pack's amount or price may be
    /// null and then gives 0, so one missing pack does not lose the others. The needed amount is
    /// sent as text, unlike the numbers beside it.
    /// </summary>
    static Dictionary<string, object?> CreateBaseInstantBuyEventParams(ShopManager.PriceAnchoringItem? anchor, int lackingCurrency,
        CurrencyType currencyType) =>
        anchor == null ? [] : new()
        {
            ["currency_needed"] = lackingCurrency.ToString(),
            ["left_currency"] = anchor.enoughToCover?.rewardItem?.currencyAmount ?? 0,
            ["left_price"] = (float)(anchor.enoughToCover?.shopItemData?.price ?? 0),
            ["middle_currency"] = anchor.bestValue?.rewardItem?.currencyAmount ?? 0,
            ["middle_price"] = (float)(anchor.bestValue?.shopItemData?.price ?? 0),
            ["right_currency"] = anchor.anchorReward,
            ["right_price"] = anchor.anchorPrice,
            ["currency_type"] = CurrencyId(currencyType),
        };

    /// <summary>
    /// The event is sent first, so a reader of the counter during sending does not yet see this
    /// offer: the first one goes out with 0 stored and leaves 1.
    /// </summary>
    void TrackOfferShown(Dictionary<string, object?> parameters)
    {
        Track(Events.OfferPopupShown, parameters);
        IncrementPrefsInt(PreferenceKeys.OffersReceived, 1);
    }
}
