/*
 * Builds the shop card for a server offer, sells it and takes it off the shelf. Build lays out the
 * controls, and Started fills them through the visual and then moves them to suit what the offer
 * holds. A paid purchase or an update that finds the offer invalid sets a flag, and LateFrame
 * removes the card. So neither callback changes the shelf while it runs.
 */
using System.Numerics;

namespace Tumbloo;

/// <summary>An offer of the server on its shelf in the shop.</summary>
public sealed class NewOfferShopItem : Component
{
    const float Width = 490;

    /// <summary>
    /// Also true while an answer is awaited, which keeps a second press from buying again.
    /// </summary>
    bool m_bought;
    /// <summary>
    /// Once set it is not taken back, even if a later update finds the offer valid.
    /// </summary>
    bool m_mustBeDestroyed;

    public required OnlineOffer Offer { get; init; }
    public required NewOfferCommonVisual OfferVisual { get; init; }

    public static Control Build(OnlineOffer offer)
    {
        var stage = new OfferStage(new(Width - 24, 384), 290, new(0, 40), new(210, 128), Width - 40);
        var timer = NewOfferCommonVisual.BuildTimer(28);
        var (value, price) = (new Label(), new Label { Look = Looks.Blue.Text with { Size = 50, MostLines = 1, SmallestSize = 22 }, Size = new(296, 90) });
        var seal = NewOfferCommonVisual.BuildSeal(value, 140);
        (seal.Place, seal.Offset) = (Places.UpperRight, new(14, 10));
        var text = new Label { Look = Looks.OnCard with { Size = 30, SmallestSize = 18 }, Size = new(Width - 50, 130) };
        var buy = new Button { Name = "Buy", Look = Looks.Blue, Size = new(340, 96), Place = Places.Bottom, Offset = new(0, 24), Children = { price } };
        stage.Picture.Place = Places.Top;
        stage.Picture.Offset = new(0, -12);
        // Countdown and seal hang on the painting, so their offsets count from its corners and not
        // from the card's.
        stage.Picture.Children.Add(timer);
        stage.Picture.Children.Add(seal);
        // Started sets both offsets as heights above the card's lower edge.
        text.Anchors = stage.Cards.Anchors = Places.Bottom;
        var visual = new NewOfferCommonVisual
        {
            Stage = stage, DescriptionText = text, ButtonText = price, Timer = timer, OfferValueItem = seal, OfferValueInfo = value,
        };
        var item = new NewOfferShopItem { Offer = offer, OfferVisual = visual };
        buy.Clicked += item.OnOfferBuyButton;
        return new()
        {
            Name = offer.id, Size = new(Width, ShopStall.TallCardHeight), Plate = Looks.Card with { Corner = 40 }, Solid = false,
            Components = { visual, item }, Children = { stage.Picture, stage.Cards, text, buy },
        };
    }

    public void OnOfferBuyButton()
    {
        if (m_bought) return;
        m_bought = true;
        SmartOffersManager.Instance.Buy(Offer, AnalyticsKeys.PurchaseOrigins.OfferShopItem, answer =>
        {
            // Without payment the button works again and the card stays.
            m_bought = answer == OfferAnswer.Paid;
            if (!m_bought) return;
            m_mustBeDestroyed = true;
            EventManager.Instance.Raise(new NewOfferBought { offerId = Offer.id });
        });
    }

    protected override void Started()
    {
        // Must come first: HasGlub depends on the rewards that Init puts on the stage, and Init
        // sets whether the description is active.
        OfferVisual.Init(Offer);
        var stage = OfferVisual.Stage;
        // Without a creature, the painting is theirs, below countdown and seal.
        stage.Cards.Offset = new(0, stage.HasGlub ? 204 : 462);
        OfferVisual.DescriptionText.Offset = new(0, 204);
        // Cards beside a creature take the description's height of 204, so the text gives way.
        // This can hide it, but can't show one that the layout has hidden.
        OfferVisual.DescriptionText.Active &= !stage.HasGlub;
    }

    protected override void OnEnabled() => SmartOffersManager.Instance.SubscribeToOffersUpdate(OnOffersDataUpdated);

    protected override void OnDisabled() => SmartOffersManager.Instance.UnsubscribeToOffersUpdate(OnOffersDataUpdated);

    protected override void LateFrame()
    {
        if (m_mustBeDestroyed) ShopStall.Remove((Control)Object);
    }

    /// <summary>
    /// Keeps a flag that is set already, so a paid offer's removal can't be undone here.
    /// </summary>
    void OnOffersDataUpdated() => m_mustBeDestroyed |= !SmartOffersManager.Instance.IsAValidOffer(Offer.id);
}
