/*
 * Lets the player take a mission's reward plain, or multiplied after a rewarded video. Build makes
 * the controls and wires the two buttons; Setup must follow, because it stores which mission is
 * meant and fills in the amounts. Both ways end in Collect, which pays through
 * DailyMissionsManager and closes the popup. The plain button gets there at once, while the other
 * one only starts the video and the payment waits for the event that Opened listens to.
 */
using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>Offers more than a mission's reward for watching a video.</summary>
public sealed class DailyMissionAdsPopup : SimplePopup, IPopup
{
    readonly LocalizationVariable m_receiveXStrVar = new(VariableNames.ReceiveMultiplier);
    readonly LocalizationVariable m_claimXStrVar = new(VariableNames.ClaimMultiplier);
    MissionKey m_missionId;
    bool m_isGlubPassMission;

    public required Label TimerText { get; init; }
    public required Label RewardText { get; init; }
    public required Label AdsRewardText { get; init; }

    public static string Path => "Popups/DailyMissionAdsPopup";

    static DailyMissionsManager Missions => DailyMissionsManager.instance;

    /// <summary>1 for a mission that the configuration has nothing for.</summary>
    float Multiplier
    {
        // Looked up at each read by the goal type of the mission given to Setup, so the amount
        // shown and the amount paid come from the same entry. Without ads settings or a matching
        // entry it is 1.
        get
        {
            var goalType = Missions.GetDailyMissionGoalType(m_missionId, m_isGlubPassMission);
            return Temp.Settings.ads?.multiplyMissionRewardMultipliers.Find(item => item.goalType == goalType)?.multiplier ?? 1;
        }
    }

    public static Control Build()
    {
        var (time, reward, more) = (new Label { Look = Looks.OnCard }, new Label { Look = Looks.Title }, new Label { Look = Looks.Title });
        var claim = new TextButton { Look = Looks.Grey, Components = { new LocalizedText(TB_STR_CLAIM) } };
        var watch = new TextButton { Components = { new LocalizedText(TB_STR_CLAIM_X_MULTIPLIER) } };
        var choice = new Row
        {
            Spacing = 60,
            Children = { new Column { Spacing = 24, Children = { reward, claim } }, new Column { Spacing = 24, Children = { more, watch } } },
        };
        var card = new PopupCard(TB_STR_RECEIVE_X_MULTIPLIER) { Children = { time, choice } };
        var popup = new DailyMissionAdsPopup { Area = card, CloseButton = card.AddCloseButton(), TimerText = time, RewardText = reward, AdsRewardText = more };
        claim.Clicked += popup.OnClaimButtonPressed;
        watch.Clicked += popup.OnAdsButtonPressed;
        return PopupMotion.OnVeil(popup);
    }

    public void Setup(MissionKey key, bool isGlubPass)
    {
        (m_missionId, m_isGlubPassMission) = (key, isGlubPass);
        var (currency, amount) = Missions.GetDailyMissionReward(key, isGlubPass);
        var icon = MetagameInfo.Instance.CurrencyManager.GetTextIconIndex(currency);
        RewardText.Text = $"<sprite={icon}> {amount}";
        // With an amount of 50 and a multiplier of 2, the plain side shows 50 and this one 100.
        AdsRewardText.Text = $"<sprite={icon}> {Multiplier * amount}";
        m_receiveXStrVar.value = m_claimXStrVar.value = Multiplier.ToString();
    }

    public void OnClaimButtonPressed() => Collect(1);

    /// <summary>
    /// Nothing is paid here. If the video brings no reward, the popup stays as it is and the plain
    /// claim is still possible.
    /// </summary>
    public void OnAdsButtonPressed() => AdsManager.instance.ShowRewardedAds(AdsManager.Placement.MultiplyMission);

    protected override void Opened()
    {
        // Shown once by hand, since the event only brings the next change and the label would be
        // empty until then.
        ShowTime();
        this.Listen<TimerSecondsChanged>(OnTimerSecondsChanged);
        this.Listen<TimerFired>(OnTimerFired);
        this.Listen<RewardedVideoRewarded>(OnRewardedVideoRewarded);
        AnalyticsController.Instance.OnAdsOffered(AdsManager.Placement.MultiplyMission);
    }

    void Collect(float multiplier)
    {
        Missions.Collect(m_missionId, m_isGlubPassMission, multiplier);
        CloseOrOkClicked();
    }

    void ShowTime() => TimerText.Text = CountdownText.Of(Missions.GetResetSeconds(), withIcon: true);

    void OnTimerSecondsChanged(TimerSecondsChanged changed)
    {
        if (changed.timerId == TimerId.DailyMissionsReset) ShowTime();
    }

    void OnTimerFired(TimerFired fired) => CloseOrOkClicked();

    void OnRewardedVideoRewarded(RewardedVideoRewarded video)
    {
        // Videos watched for other placements, such as RefreshMission, raise the same event and
        // must not pay this mission.
        if (video.placement == AdsManager.Placement.MultiplyMission) Collect(Multiplier);
    }
}
