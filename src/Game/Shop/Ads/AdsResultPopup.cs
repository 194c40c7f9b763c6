/*
 * Pays for follow-up videos after the one earned on the main menu, and offers the next. A press on
 * the button only asks AdsManager for a video; the payment waits for a RewardedVideoRewarded event
 * that carries this popup's placement. Amount, currency and payment come from
 * StageSelectionAdsButton, so both places give the same reward. m_counter runs up to
 * SequenceLength and decides whether another offer follows.
 */
using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>After the main menu's reward for a video: offers some more of them.</summary>
public sealed class AdsResultPopup : SimplePopup, IPopup
{
    readonly LocalizationVariable m_receivedCurrencyStrVar = new(VariableNames.ReceivedCurrency);
    readonly LocalizationVariable m_moreCurrencyStrVar = new(VariableNames.MoreCurrency);

    // The menu gave the first reward.
    int m_counter = 1;

    public static string Path => "Popups/AdsResultPopup";

    public required Button AdsButton { get; init; }
    public required Label MoreText { get; init; }
    public required Control GetMoreText { get; init; }

    static int Icon => MetagameInfo.Instance.CurrencyManager.GetTextIconIndex(StageSelectionAdsButton.Reward.type);

    /// <summary>
    /// Includes the menu's own video: with 3, two more can be earned here before the button goes.
    /// It is 0 without an ads configuration.
    /// </summary>
    static int SequenceLength => Temp.Settings.ads?.mainScreenSequenceLength ?? 0;

    public static Control Build()
    {
        var more = new TextButton { Name = "More", Look = Looks.Gold };
        var hint = PopupCard.Text(TB_STR_ADS_RESULT_MORE_CURRENCY);
        var ok = PopupCard.Ok();
        var card = new PopupCard(TB_STR_CONGRATULATIONS)
        {
            Children = { PopupCard.Text(TB_STR_ADS_RESULT_RECEIVED_CURRENCY), hint, new Row { Spacing = 40, Children = { more, ok } } },
        };
        var popup = new AdsResultPopup { Area = card, OkButton = ok, AdsButton = more, MoreText = more.Label, GetMoreText = hint };
        more.Clicked += popup.OnMoreAdsButtonPressed;
        return PopupMotion.OnVeil(popup);
    }

    public void OnMoreAdsButtonPressed() => AdsManager.instance.ShowRewardedAds(AdsManager.Placement.AdsResultPopup);

    protected override void Opened()
    {
        this.Listen<RewardedVideoRewarded>(OnRewardedVideoRewarded);
        MoreText.Text = Localization.GetTranslation(TB_STR_MORE_CURRENCY).Replace(VariableNames.CurrencyIcon, $"<sprite={Icon}>");
        ShowReward();
        AnalyticsController.Instance.OnAdsOffered(AdsManager.Placement.AdsResultPopup);
    }

    /// <summary>
    /// Reads m_counter, so a new reward has to be counted before this is called.
    /// </summary>
    void ShowReward()
    {
        m_receivedCurrencyStrVar.value = m_moreCurrencyStrVar.value = $"{StageSelectionAdsButton.Reward.amount} <sprite={Icon}>";
        GetMoreText.Active = m_counter < SequenceLength;
    }

    void OnRewardedVideoRewarded(RewardedVideoRewarded video)
    {
        // StageSelectionAdsButton listens to the same event and pays for its own placement;
        // without this check a video from the menu would be paid twice.
        if (video.placement != AdsManager.Placement.AdsResultPopup) return;
        StageSelectionAdsButton.GiveReward();
        m_counter++;
        if (m_counter < SequenceLength) AnalyticsController.Instance.OnAdsOffered(AdsManager.Placement.AdsResultPopup);
        else AdsButton.Active = false;
        ShowReward();
    }
}
