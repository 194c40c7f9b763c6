using KModules.Ads;
using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>Offers rewarded videos at certain places of the game. It is switched off: nothing connects it to the ads module.</summary>
public sealed class AdsManager
{
    // Of the video that is shown.
    readonly Placement m_placement = Placement.Undefined;

    public enum Placement
    {
        Undefined = 0,
        MainScreen = 1,
        AdsResultPopup = 2,
        ResultScreen = 3,
        RefreshMission = 4,
        MultiplyMission = 5,
        ShopItem = 6,
        Energy = 7,
        FreeChest = 8,
    }

    public static AdsManager instance => Runtime.Current.Managers.Get<AdsManager>();

    public void Initialize() { }

    /// <summary>No video is shown, and no reward follows.</summary>
    public void ShowRewardedAds(Placement placement) { }

    public bool IsRewardedVideoAvailable() => Runtime.Current.Device.HasNetwork && AdsModule.IsRewardedVideoAvailable();

    // For the module's events: each becomes one that the whole game can hear.

    public void OnRewardedVideoAvailabilityChanged(bool available) =>
        EventManager.Instance.Raise(new RewardedVideoAvailabilityChanged { available = available });

    public void OnRewardedVideoAdShowStarted() => EventManager.Instance.Raise(new RewardedVideoStarted { placement = m_placement });

    public void OnRewardedAdEndFailed(MediationError error)
    {
        SimpleTextPopup.Create(Localization.GetTranslation(TB_STR_ERROR), error.description);
        EventManager.Instance.Raise(new RewardedVideoFailed { placement = m_placement, errorCode = error.code, errorDescription = error.description });
    }

    public void OnRewardedAdEndSuccess() => EventManager.Instance.Raise(new RewardedVideoFinished { placement = m_placement });

    public void OnRewardedAdRewarded(MediationPlacement reward) => EventManager.Instance.Raise(new RewardedVideoRewarded
    {
        placement = m_placement,
        placementName = reward.placementName,
        rewardName = reward.rewardName,
        rewardAmount = reward.rewardAmount,
    });
}
