/*
 * Builds the popup of the jar and keeps it up to date while it is open. Build makes the controls,
 * hands them to the popup and connects the buy button to Purchase. Setup copies the controller's
 * state into them; it runs once on opening and again whenever PiggyBankWatcher reports a countdown
 * second or a reset. Purchase drops the result of the payment, because a new jar reaches the popup
 * through that watcher.
 */
using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>Shows how full the jar is, and sells a full one.</summary>
public sealed class PiggyBankPopup : SimplePopup, IPopup
{
    public static string Path => "Popups/PiggyBankPopup";

    public required Button BuyButton { get; init; }
    public required Label BuyText { get; init; }
    public required Label CompleteText { get; init; }
    public required ProgressBar ProgressSlider { get; init; }
    public required Label ProgressText { get; init; }
    public required Control TimerPlate { get; init; }
    public required Label TimerText { get; init; }

    static PiggyBankController Piggy => PiggyBankController.instance;

    public static Control Build()
    {
        var timer = new Label { Look = Looks.OnBar };
        var plate = new Row { Plate = Looks.Bar, Padding = new(30, 8), Children = { timer } };
        var complete = new Label { Look = Looks.OnCard with { Size = 60 } };
        var progress = new Label { Look = Looks.Text };
        var bar = new ProgressBar { Size = new(560, 58), Filling = Looks.GoldFilling, Children = { progress } };
        var price = new Label { Look = Looks.Blue.Text };
        var buy = new Button { Name = "Buy", Look = Looks.Blue, Size = new(400, 110), Children = { price } };
        var card = new PopupCard(TB_STR_PIGGY_BANK)
        {
            Children =
            {
                plate,
                new Image { Picture = Picture.At("Art/Shop/Piggy.svg"), Size = new(300) },
                PopupCard.Text(TB_STR_PIGGY_BANK_TEXT, 700),
                bar, complete, buy,
            },
        };
        var popup = new PiggyBankPopup
        {
            Area = card, CloseButton = card.AddCloseButton(), BuyButton = buy, BuyText = price, CompleteText = complete, ProgressSlider = bar,
            ProgressText = progress, TimerPlate = plate, TimerText = timer,
        };
        buy.Clicked += popup.Purchase;
        return PopupMotion.OnVeil(popup);
    }

    public void Setup()
    {
        var (data, isFull) = (Piggy.currentPiggyData, Piggy.IsPiggyFull);
        // Empty when the store has no product for the jar's tier.
        BuyText.Text = data.GetPrice();
        // The bar and the other three take turns: at 30 of 100 there is the bar at 0.3 with
        // "30/100", at 100 of 100 the price button, the sign with the amount, and the countdown.
        BuyButton.Active = CompleteText.Active = TimerPlate.Active = isFull;
        ProgressSlider.Active = !isFull;
        ProgressSlider.Value = data.progressPercentage;
        ProgressText.Text = $"{data.currencyProgress}/{data.capacity}";
        CompleteText.Text = data.Describe();
        // Stays empty until the controller has heard the first second of the countdown.
        TimerText.Text = Piggy.timerText;
    }

    /// <summary>The popup stays, and shows the next jar.</summary>
    public void Purchase() => Piggy.PurchasePiggy(_ => { }, AnalyticsKeys.PurchaseOrigins.PiggyBankPopup);

    protected override void Opened()
    {
        Setup();
        // Added after the first Setup, which fills the popup at once instead of waiting for the
        // next event.
        Object.Components.Add(new PiggyBankWatcher(Setup));
    }
}
