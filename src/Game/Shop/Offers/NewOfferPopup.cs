/*
 * Opens a server offer over the menu and sells it. Build wires the buttons, Init fills the visual,
 * and Enter runs once the popup has opened. While it exists it listens for offer updates and
 * closes when its offer is no longer valid, unless a purchase is under way or paid. A close
 * without purchase goes through CloseRequested, which reports it; a paid one calls Close directly.
 */
namespace Tumbloo;

/// <summary>Shows an offer of the server to somebody who comes to the menu.</summary>
public sealed class NewOfferPopup : SimplePopup, IPopup
{
    OnlineOffer? m_offer;
    /// <summary>
    /// True from the press on, and it stays so once paid; any other answer sets it back.
    /// </summary>
    bool m_bought;

    public static string Path => "Popups/NewOfferSystemPopup";

    public required NewOfferCommonVisual OfferVisual { get; init; }

    public static Control Build()
    {
        var buy = new Button();
        var (card, visual) = OfferPopupLayout.Build(buy);
        card.Components.Add(visual);
        var close = card.AddCloseButton();
        var popup = new NewOfferPopup { Area = card, OfferVisual = visual };
        buy.Clicked += popup.OnBuyPressed;
        close.Clicked += popup.OnClosePressed;
        // New rewards mean new cards on the stage, so they are placed again, as in Init.
        var trials = visual.DebugButtons(() => OfferPopupLayout.PlaceCards(visual.Stage));
        (trials.Place, trials.Offset) = (Places.Bottom, new(0, 8));
        var veil = PopupMotion.OnVeil(popup);
        veil.Children.Add(trials);
        return veil;
    }

    public void Init(OnlineOffer offer)
    {
        m_offer = offer;
        OfferVisual.Init(offer);
        OfferPopupLayout.PlaceCards(OfferVisual.Stage);
        AnalyticsController.Instance.OnOfferPopupShown(offer);
    }

    public void OnBuyPressed()
    {
        // A second press would buy a second time.
        if (m_bought || m_offer == null) return;
        m_bought = true;
        SmartOffersManager.Instance.Buy(m_offer, AnalyticsKeys.PurchaseOrigins.OfferPopup, answer =>
        {
            // Set before the branches, because CloseWhenOver does nothing while it is true. That
            // call catches up on an offer that ran out during a purchase that then wasn't paid; if
            // the offer is still valid, the popup stays for another try.
            m_bought = answer == OfferAnswer.Paid;
            if (answer == OfferAnswer.Paid) Close();
            else if (answer == OfferAnswer.Unavailable) OnClosePressed();
            else CloseWhenOver();
        });
    }

    public void OnClosePressed()
    {
        // Several paths lead here, among them the close button and an offer that ran out.
        if (!IsClosing) CloseOrOkClicked();
    }

    protected override void Created() => SmartOffersManager.Instance.SubscribeToOffersUpdate(CloseWhenOver);

    protected override void Destroyed() => SmartOffersManager.Instance.UnsubscribeToOffersUpdate(CloseWhenOver);

    protected override void Opened() => OfferVisual.Enter();

    /// <summary>However the player closes it without having bought.</summary>
    protected override void CloseRequested()
    {
        if (m_offer != null) AnalyticsController.Instance.OnOfferPopupPressed(m_offer, purchased: false);
        Close();
    }

    /// <summary>Without its countdown it would look like an offer that stays.</summary>
    void CloseWhenOver()
    {
        if (!m_bought && m_offer != null && !SmartOffersManager.Instance.IsAValidOffer(m_offer.id)) OnClosePressed();
    }
}
