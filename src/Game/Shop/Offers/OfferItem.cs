/*
 * Builds the shop card for one of the game's own offers, timed or of a world, and starts its
 * purchase. The kind decides the panel's colour, what stands in its corner (a countdown or stars),
 * whether a discount is shown, and the picture. Build makes all but the picture, which Started
 * adds to the place kept for it. Text and price are read once, when the card is built.
 */
namespace Tumbloo;

/// <summary>One of the game's own offers on its shelf in the shop.</summary>
public sealed class OfferItem : Component
{
    const float Width = 490;

    static readonly Plate s_meadow = new() { Top = Color.Parse("#cdf3b0"), Bottom = Color.Parse("#6fcb45"), Corner = 30 };
    static readonly Plate s_night = new() { Top = Color.Parse("#d9ccff"), Bottom = Color.Parse("#a27cf0"), Corner = 30 };

    /// <summary>
    /// Blocks further presses until the purchase has answered.
    /// </summary>
    bool m_isBuying;

    public required OffersManager.LocalOffer Offer { get; init; }
    /// <summary>
    /// Left empty by Build and filled in Started.
    /// </summary>
    public required Control GlubPlace { get; init; }

    public static Control Build(OffersManager.LocalOffer offer)
    {
        var isTimed = offer is OffersManager.TimedOffer;
        // Anchored and pivoted at the bottom, so whatever is put in stands 24 above the panel's
        // lower edge.
        var glub = new Control { Size = new(190), Anchors = Places.Bottom, Pivot = Places.Bottom, Offset = new(0, 24), Touchable = false };
        var panel = new Control
        {
            Size = new(250, ShopStall.CardHeight - 24), Place = Places.Left, Offset = new(12, 0), Plate = isTimed ? s_meadow : s_night,
            Solid = false, Children = { glub },
        };
        // The cast holds as long as an offer is one of the two kinds; a third would throw here and
        // needs its own branch.
        panel.Children.Add(isTimed ? Timer() : Stars((OffersManager.WorldOffer)offer));
        var price = new Label
        {
            Text = OfferPurchase.PriceOf(offer), Look = Looks.Blue.Text with { Size = 40, MostLines = 1, SmallestSize = 18 },
            Size = new(166, 76),
        };
        var buy = new Button { Name = "Buy", Look = Looks.Blue, Size = new(196, 84), Children = { price }, Place = Places.LowerRight, Offset = new(-16, 22) };
        if (offer is OffersManager.TimedOffer timed) buy.Children.Add(Discount(timed.DiscountPercent));
        // The panel ends at 12 + 250 = 262 of the width of 490. This text begins at 490 - 12 - 204
        // = 274 and the button at 278, so wider ones would run into it.
        var text = new Label
        {
            Text = OfferPurchase.Describe(offer), Look = Looks.OnCard with { Size = 34, SmallestSize = 18 },
            Size = new(204, 176), Place = Places.UpperRight, Offset = new(-12, -20),
        };
        var item = new OfferItem { Offer = offer, GlubPlace = glub };
        buy.Clicked += item.OnPurchaseButtonPressed;
        return new()
        {
            Name = isTimed ? "TimedOffer" : "WorldOffer", Size = new(Width, ShopStall.CardHeight), Plate = Looks.Card with { Corner = 40 }, Solid = false,
            Components = { item }, Children = { panel, text, buy },
        };
    }

    public void OnPurchaseButtonPressed()
    {
        if (m_isBuying) return;
        m_isBuying = true;
        // Paid or not, the button is freed. The card doesn't remove itself after a purchase.
        OfferPurchase.Buy(Offer, AnalyticsKeys.PurchaseOrigins.OfferShopItem, _ => m_isBuying = false);
    }

    // A creature can only be built where it is seen.
    protected override void Started()
    {
        // A timed offer names its race and can show that creature. For a world's offer a surprise
        // card stands in, and the stars tell the rarity.
        if (Offer is OffersManager.TimedOffer timed) GlubFactory.CreateUIGlub(timed.glubRaceId, GlubPlace);
        else GlubPlace.Children.Add(CardTemplates.Surprise(Palette.Ink));
    }

    static Row Timer()
    {
        var text = new Label { Look = Looks.OnBar with { Size = 26 } };
        // Runs by the game's timer for timed offers, so no seconds are handed over here.
        text.Components.Add(new TimerElement { TimerText = text, TimerId = TimerId.TimedOfferExpire, AddTimerIcon = true });
        return new() { Place = Places.UpperLeft, Offset = new(12, -12), Plate = Looks.Bar, Padding = new(14, 4), Children = { text } };
    }

    static Row Stars(OffersManager.WorldOffer offer)
    {
        var stars = CardTemplates.RarityStars(44, top: 16);
        var amount = MetagameInfo.Instance.GlubsData.GetRarityStarsAmount(offer.glubRarity);
        // Lights the first ones: an amount of 2 leaves stars 0 and 1 active. The loop goes by the
        // stars that exist, so a larger amount just lights them all.
        for (var i = 0; i < stars.Children.Count; i++) stars.Children[i].Active = i < amount;
        return stars;
    }

    /// <summary>At the button's upper edge.</summary>
    static Row Discount(int percent) => new()
    {
        Floats = true, Anchors = Places.UpperRight, Offset = new(-42, 8), Touchable = false,
        Plate = Looks.GoldFilling with { Shadow = 0.3f }, Padding = new(14, 2),
        Children = { new Label { Text = OfferPurchase.DescribeDiscount(percent), Look = Looks.OnCard with { Size = 26 } } },
    };
}
