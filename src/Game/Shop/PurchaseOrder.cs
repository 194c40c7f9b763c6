using System.Text.Json.Serialization;

namespace Tumbloo;

/// <summary>Who sells something that is more than its pack.</summary>
public enum PurchaseKind
{
    Pack = 0,
    ServerOffer = 1,
    TimedOffer = 2,
    WorldOffer = 3,
}

/// <summary>
/// What an offer promises, decided and stored before the store is asked. The player gets exactly this, even if the game ends
/// meanwhile or the offer changes.
/// </summary>
public sealed class PurchaseOrder : GrowingRecord
{
    /// <summary>Set by the shop.</summary>
    public string gameItemId = "";
    public PurchaseKind kind;

    /// <summary>Which offer it was: the store may deliver when there is another one.</summary>
    public string offerId = "";

    /// <summary>Where the player bought it, for reports.</summary>
    public string from = "";

    /// <summary>What reports say the player got it for.</summary>
    [JsonIgnore]
    public string Reason => kind == PurchaseKind.ServerOffer ? offerId
        : from == AnalyticsKeys.PurchaseOrigins.OfferPopup ? AnalyticsKeys.PurchaseReasons.OfferPopupPurchase : AnalyticsKeys.PurchaseReasons.ShopPurchase;

    /// <summary>The same for races.</summary>
    [JsonIgnore]
    public string GlubReason => Reason == AnalyticsKeys.PurchaseReasons.ShopPurchase ? "offer" : Reason;

    /// <summary>Nothing random is left in it. What the player can't know before it is paid is a surprise.</summary>
    public Reward goods = new();
}
