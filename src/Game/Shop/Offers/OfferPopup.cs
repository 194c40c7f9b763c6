/*
 * Shows a timed or a world's offer over the menu and sells it. One Setup for each kind fills the
 * shared controls through Show, sets the countdown, and then tells the game's events and the
 * analytics that the offer was seen. Timer events keep the countdown going, and the popup closes
 * when it is paid or when the timed offer is cleared. Until Setup has run there is no offer, and
 * presses and events do nothing.
 */
using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>Shows one of the game's own offers to somebody who comes to the menu.</summary>
public sealed class OfferPopup : SimplePopup, IPopup
{
    OffersManager.LocalOffer? m_offer;
    /// <summary>
    /// Set back by either answer, so that the player can try again after a failed purchase.
    /// </summary>
    bool m_isBuying;

    public static string Path => "Popups/OfferPopup";

    public required NewOfferCommonVisual OfferVisual { get; init; }

    public static Control Build()
    {
        var buy = new Button();
        var (card, visual) = OfferPopupLayout.Build(buy);
        card.Components.Add(visual);
        card.Title.Components.Add(new LocalizedText(TB_STR_SPECIAL_OFFER));
        var popup = new OfferPopup { Area = card, OfferVisual = visual, CloseButton = card.AddCloseButton() };
        buy.Clicked += popup.OnPurchaseButtonPressed;
        return PopupMotion.OnVeil(popup);
    }

    public void Setup(OffersManager.TimedOffer offer)
    {
        Show(offer, "back 1");
        // Gives the first figure at once; OnTimerTicked takes over from there.
        OfferVisual.SetTimer((float)offer.SecondsLeft());
        EventManager.Instance.Raise(new TimedOfferPopupShown());
        AnalyticsController.Instance.OnOfferPopupShown(offer);
    }

    public void Setup(OffersManager.WorldOffer offer)
    {
        Show(offer, "back 2");
        // Zero hides the countdown, since a world's offer has none.
        OfferVisual.SetTimer(0);
        EventManager.Instance.Raise(new WorldOfferPopupShown());
        AnalyticsController.Instance.OnOfferPopupShown(offer);
    }

    public void OnPurchaseButtonPressed()
    {
        if (m_isBuying || m_offer == null) return;
        m_isBuying = true;
        OfferPurchase.Buy(m_offer, AnalyticsKeys.PurchaseOrigins.OfferPopup, isPaid =>
        {
            m_isBuying = false;
            if (isPaid) Close();
        });
        // Reports the press and not the payment: it doesn't wait for the answer or look at it.
        NotifyPopupPressed(purchase: true);
    }

    protected override void Created()
    {
        this.Listen<TimedOfferCleared>(OnTimedOfferCleared);
        this.Listen<TimerSecondsChanged>(OnTimerTicked);
    }

    protected override void Opened() => OfferVisual.Enter();

    protected override void Destroyed() => NotifyPopupPressed(purchase: false);

    /// <summary>
    /// Takes the place of NewOfferCommonVisual.Init, which needs a server offer. What Init would
    /// set, such as price and seal, has to be set here.
    /// </summary>
    void Show(OffersManager.LocalOffer offer, string background)
    {
        m_offer = offer;
        var visual = OfferVisual;
        // The same id serves as its own default, so an unknown one leaves no picture.
        visual.Stage.Picture.Picture = NewOfferVisualSettings.Current.GetBackground(background, background).sprite;
        visual.Stage.Show(offer.GetGoods().SplitSorted());
        OfferPopupLayout.PlaceCards(visual.Stage);
        visual.DescriptionText.Text = OfferPurchase.Describe(offer);
        visual.SetPrice(offer.gameItemId ?? "");
        // The seal carries the discount here instead of a multiplier, so SetValueMarker is not
        // used.
        visual.OfferValueItem.Active = offer is OffersManager.TimedOffer;
        if (offer is OffersManager.TimedOffer timed) visual.OfferValueInfo.Text = OfferPurchase.DescribeDiscount(timed.DiscountPercent);
    }

    void NotifyPopupPressed(bool purchase)
    {
        // Tests the kind because each has its own overload; with no offer, neither test holds and
        // nothing is sent.
        if (m_offer is OffersManager.TimedOffer timed) AnalyticsController.Instance.OnOfferPopupPressed(timed, purchase);
        else if (m_offer is OffersManager.WorldOffer world) AnalyticsController.Instance.OnOfferPopupPressed(world, purchase);
    }

    void OnTimerTicked(TimerSecondsChanged changed)
    {
        // Other timers raise the same event, so the id is checked too.
        if (m_offer is OffersManager.TimedOffer && changed.timerId == TimerId.TimedOfferExpire) OfferVisual.SetTimer(changed.secondsLeft);
    }

    /// <summary>It is over, or the player has the race by now.</summary>
    void OnTimedOfferCleared(TimedOfferCleared cleared)
    {
        // A popup with a world's offer stays open.
        if (m_offer is OffersManager.TimedOffer) Close();
    }
}
