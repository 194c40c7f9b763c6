using System.Globalization;

namespace Tumbloo;

/// <summary>Offers to fill the energy up when there is too little for a match.</summary>
public sealed class OutOfEnergyPopup : SimplePopup
{
    public required Label RefillPriceText { get; init; }

    static CurrencyItem Price => Temp.Settings.GetCurrencyItem(Temp.Settings.energy?.refillCurrencyType ?? "", Temp.Settings.energy?.refillCurrencyAmount ?? 0);

    public void OnRefillPressed()
    {
        if (IsClosing) return;
        var price = Price;
        if (!MetagameInfo.Instance.CurrencyManager.TryToSpend(price.type, price.amount, AnalyticsKeys.SpendReasons.EnergyRefill, AnalyticsKeys.SpendTypes.Free))
            return;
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
        RefillPriceText.Text = string.Create(CultureInfo.InvariantCulture,
            $"<sprite={MetagameInfo.Instance.CurrencyManager.GetTextIconIndex(price.type)}> {price.amount}");
        EventManager.Instance.AddListener<RewardedVideoRewarded>(OnRewardedVideoRewarded);
        AnalyticsController.Instance.OnEnergyPopupShown();
    }

    protected override void Destroyed() => EventManager.Instance.RemoveListener<RewardedVideoRewarded>(OnRewardedVideoRewarded);

    void OnRewardedVideoRewarded(RewardedVideoRewarded video)
    {
        if (video.placement == AdsManager.Placement.Energy)
            Finish("ads", () => EnergyManager.Instance.AddEnergy(Temp.Settings.energy?.adsEnergyReward ?? 0, "ads_refill"));
    }

    void Finish(string result, Action gain)
    {
        AnalyticsController.Instance.OnEnergyPopupPressed(result);
        gain();
        Close();
    }
}
