/*
 * Builds and runs the popup that sells the paid track. Build wires the buttons, Init notes where
 * the player came from, and opening fills in the price and starts the countdown. Pressing buy
 * hands over to GlubPassProduct, which calls back once the payment went through; only then is the
 * purchase reported and the popup closed. Init has to run before a button is pressed, or the
 * reports carry an empty origin.
 */
using KModules.ShopCore;
using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>Offers the paid track of the season.</summary>
public sealed class GlubPassOffer : SimplePopup, IPopup
{
    string m_from = "";

    public static string Path => "Popups/GlubPassOffer";

    public required Label ButtonText { get; init; }
    public required Label SeasonTimerText { get; init; }

    public static Control Build()
    {
        var timer = new Label { Look = Looks.OnBar };
        var price = new Label { Look = Looks.Blue.Text };
        var buy = new Button { Name = "Buy", Size = new(380, 110), Look = Looks.Blue, Children = { price } };
        var season = new Label { Look = Looks.NoteOnCard, Components = { new LocalizedText(TB_STR_BP_SEASON_WARNING) } };
        var promise = new Label
        {
            Look = Looks.OnCard with { Size = 38 },
            LongestLine = 460,
            Components = { new LocalizedText(TB_STR_GLUB_PASS_UPGRADE_MESSAGE) },
        };
        var card = new PopupCard(TB_STR_BP_POPUP_TITLE)
        {
            Children =
            {
                new Row { Spacing = 40, Children = { new Image { Picture = Picture.At("Art/Pass/Tickets.svg"), Size = new(320) }, promise } },
                new Row { Spacing = 16, Children = { season, new Row { Plate = Looks.Bar, Padding = new(22, 6), Children = { timer } } } },
                buy,
            },
        };
        var close = card.AddCloseButton();
        var popup = new GlubPassOffer { Area = card, ButtonText = price, SeasonTimerText = timer };
        buy.Clicked += popup.OnPurchasePressed;
        close.Clicked += popup.OnCloseButtton;
        return PopupMotion.OnVeil(popup);
    }

    /// <param name="from">What the player pressed, for reports.</param>
    public void Init(string from) => m_from = from;

    public void OnPurchasePressed()
    {
        // False means the store has no such product, so the popup closes. After true it stays open
        // until OnBought, and an unpaid purchase leaves it there for another try.
        if (!GlubPassProduct.Buy(m_from, OnBought)) CloseOrOkClicked();
    }

    public void OnCloseButtton()
    {
        AnalyticsController.Instance.GlubPassPopupPressed("close", m_from);
        CloseOrOkClicked();
    }

    protected override void Opened()
    {
        // Comes before the product check, so the offer counts as shown even when the popup closes
        // at once.
        GlubPassManager.OnShownGlubPassOffer();
        if (ShopModule.verifiedProductList is not { Count: > 0 })
        {
            CloseOrOkClicked();
            return;
        }

        ButtonText.Text = GlubPassProduct.GetPrice();
        Run(ShowTime());
    }

    IEnumerator<Wait> ShowTime()
    {
        while (true)
        {
            var left = GlubPassSeasonManager.SeasonEndsInSeconds();
            // Below one whole second there is nothing left to count, so dots take the place of the
            // time.
            SeasonTimerText.Text = left >= 1 ? CountdownText.Of(left, withIcon: true) : "...";
            yield return Wait.UnscaledSeconds(0.5);
        }
    }

    void OnBought()
    {
        AnalyticsController.Instance.GlubPassPopupPressed("purchase", m_from);
        CloseOrOkClicked();
    }
}
