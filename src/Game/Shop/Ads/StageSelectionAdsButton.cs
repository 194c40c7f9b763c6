/*
 * Builds the main menu's video button and pays for the videos started from it. A click only asks
 * AdsManager; the reward follows when a RewardedVideoRewarded event with the MainScreen placement
 * arrives, and then AdsResultPopup opens to offer more. The popup uses Reward and GiveReward from
 * here as well.
 */
using KModules.GameConfiguration.SpecialTypes;
using KModules.Stylizer;

namespace Tumbloo;

/// <summary>The main menu's way to a video and its reward; there only when the configuration says so.</summary>
public sealed class StageSelectionAdsButton : Component
{
    public static Currency Reward => Temp.Settings.ads?.mainScreenReward ?? new();

    public static Button Build()
    {
        var sign = Reward.type switch
        {
            CurrencyType.Hard => Icons.Gem,
            CurrencyType.Soft => Icons.Coin,
            _ => null,
        };
        var button = WidgetTemplates.MainMenuButton(Icons.Play, MainMenuButtonStyle.Quiet, Palette.Blue);
        (button.Name, button.Active) = ("Video", Temp.Settings.ads is { mainScreenActive: true });
        (button.Place, button.Offset) = (Places.Left, new(40, 120));
        button.Children.Add(new Image { Picture = sign, Size = new(60), Place = Places.LowerRight });
        button.Components.Add(new StageSelectionAdsButton());
        button.Clicked += () => AdsManager.instance.ShowRewardedAds(AdsManager.Placement.MainScreen);
        return button;
    }

    /// <summary>
    /// Pays what the configuration says, not the rewardAmount that the event carries.
    /// </summary>
    public static void GiveReward() => MetagameInfo.Instance.CurrencyManager.IncreaseBalance(
        Reward.type, Reward.amount, AnalyticsKeys.PurchaseReasons.RewardedAds, AnalyticsKeys.PurchaseTypes.Free, "");

    protected override void Created()
    {
        this.Listen<RewardedVideoRewarded>(OnRewardedVideoRewarded);
        AnalyticsController.Instance.OnAdsOffered(AdsManager.Placement.MainScreen);
    }

    static void OnRewardedVideoRewarded(RewardedVideoRewarded video)
    {
        if (video.placement != AdsManager.Placement.MainScreen) return;
        // Paid before the popup opens, because its counter starts at 1 and takes this reward as
        // given.
        GiveReward();
        Popup.Open<AdsResultPopup>();
    }
}
