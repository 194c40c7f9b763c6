/*
 * Lets the player leave the out-of-energy state by paying or by a rewarded video. Build lays out
 * the card around an EnergyPlate, which follows the energy by itself, and ties the button to
 * OnRefillPressed. That method takes the price first, while the video's event comes in through the
 * listener set in Created. Both then go through Finish, which reports, gives the energy and
 * closes.
 */
using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>Offers to fill the energy up when there is too little for a match.</summary>
public sealed class OutOfEnergyPopup : SimplePopup, IPopup
{
    public static string Path => "Popups/OutOfEnergyPopup";

    public required Label RefillPriceText { get; init; }

    /// <summary>
    /// Read from the settings at each use, so the label filled in Created and the later charge
    /// share one source; without energy settings the amount asked for is 0.
    /// </summary>
    static CurrencyItem Price => Temp.Settings.GetCurrencyItem(Temp.Settings.energy?.refillCurrencyType ?? "", Temp.Settings.energy?.refillCurrencyAmount ?? 0);

    public static Control Build()
    {
        var amount = new Label { Look = Looks.OnCard with { Size = 92 } };
        var countdown = new Label { Look = Looks.OnCard };
        countdown.Components.Add(new TimerElement { TimerText = countdown, TimerId = TimerId.Energy, AddTimerIcon = true });
        var sign = new Image { Picture = Icons.Energy, Size = new(190) };
        var counting = new CountingNumber { Label = amount, Sign = sign };
        // The same CountingNumber sits in the row and serves as the plate's Amount, so the plate's
        // EnergyChanged handler moves the number shown here.
        var energy = new Row
        {
            Spacing = 20,
            Components = { counting, new EnergyPlate { Amount = counting, Countdown = countdown } },
            Children = { sign, new Column { Spacing = 4, Children = { amount, countdown } } },
        };
        var price = new Label { Look = Looks.Green.Text };
        var refill = new Button
        {
            FitsWidth = true,
            FitsHeight = true,
            Children =
            {
                new Column
                {
                    Padding = new(80, 16), Spacing = 2,
                    Children = { new Label { Look = Looks.Green.Text, Components = { new LocalizedText(TB_STR_RESTORE_ENERGY_FULL_REFILL) } }, price },
                },
            },
        };
        var card = new PopupCard(TB_STR_OUT_OF_ENERGY) { Width = 880, Children = { energy, refill } };
        var popup = new OutOfEnergyPopup { Area = card, CloseButton = card.AddCloseButton(), RefillPriceText = price };
        refill.Clicked += popup.OnRefillPressed;
        return PopupMotion.OnVeil(popup);
    }

    public void OnRefillPressed()
    {
        // After the cross, a press during the closing could otherwise still spend currency.
        if (IsClosing) return;
        // Time may have filled it meanwhile.
        if (EnergyManager.Instance.IsFull())
        {
            // AddEnergy gives nothing at full energy, so paying here would buy nothing.
            CloseOrOkClicked();
            return;
        }

        var price = Price;
        // If the payment fails, the popup stays open and nothing is given.
        if (!MetagameInfo.Instance.CurrencyManager.TryToSpend(price.type, price.amount, AnalyticsKeys.SpendReasons.EnergyRefill, AnalyticsKeys.SpendTypes.Free))
            return;
        // Refill asks for the maximum and AddEnergy cuts it to what is missing: with 2 of 5 left,
        // 3 are gained.
        Finish("refill", () => EnergyManager.Instance.Refill("gems_refill"));
    }

    protected override void CloseRequested()
    {
        AnalyticsController.Instance.OnEnergyPopupPressed("close");
        Close();
    }

    protected override void Created()
    {
        var price = Price;
        RefillPriceText.Text = $"<sprite={MetagameInfo.Instance.CurrencyManager.GetTextIconIndex(price.type)}> {price.amount}";
        this.Listen<RewardedVideoRewarded>(OnRewardedVideoRewarded);
        AnalyticsController.Instance.OnEnergyPopupShown();
    }

    void OnRewardedVideoRewarded(RewardedVideoRewarded video)
    {
        if (video.placement == AdsManager.Placement.Energy)
            Finish("ads", () => EnergyManager.Instance.AddEnergy(Temp.Settings.energy?.adsEnergyReward ?? 0, "ads_refill"));
    }

    /// <summary>
    /// The result is reported before the gain, which sends its own report. Close is called
    /// directly, so CloseRequested doesn't add a "close" to it.
    /// </summary>
    void Finish(string result, Action gain)
    {
        AnalyticsController.Instance.OnEnergyPopupPressed(result);
        gain();
        Close();
    }
}
