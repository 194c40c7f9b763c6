/*
 * Shows a single mission of the list and handles the taps on it. SetupUnlocked or SetupLocked
 * fills the plate, and the mission's key and pass flag are kept for the button handlers.
 * Collecting pays through DailyMissionsManager or leaves that to a popup, and refreshing, by video
 * or by currency, only raises DailyMissionRefreshed. None of the handlers redraws the plate: it
 * shows the new state when it is set up again.
 */
using KModules.Logger;
using static KModules.Localization.Identifiers;
using State = Tumbloo.DailyMissionsManager.DailyMissionState;

namespace Tumbloo;

/// <summary>Shows one mission in the list: who, what and what for, and on the right how far it is, or what can be done now.</summary>
public sealed partial class DailyMissionPlate : Component
{
    MissionKey m_missionId;
    bool m_isGlubPassMission;
    /// <summary>
    /// Set from the tap on the video button until the video is rewarded or fails. Other plates hear
    /// the same events, and this tells which of them asked.
    /// </summary>
    bool m_waitsForVideo;

    public required Control UnlockedContainer { get; init; }
    public required Control LockedContainer { get; init; }
    public required Label LockedText { get; init; }

    /// <summary>Under everything. What it was before fades away over it.</summary>
    public required Control PlateBack { get; init; }
    public required Control PreviousBack { get; init; }

    public required MissionPicture Picture { get; init; }
    public required Control CheckMark { get; init; }
    public required Control Words { get; init; }
    public required Label MissionText { get; init; }
    public required Label RewardText { get; init; }

    // One of these is on the right.
    public required ProgressBar ProgressPlate { get; init; }
    public required Label ProgressText { get; init; }
    public required TextButton CollectButton { get; init; }
    public required Control RefreshPlate { get; init; }
    public required TextButton AdsRefreshButton { get; init; }
    public required TextButton CurrencyRefreshButton { get; init; }

    /// <summary>Twinkle as long as there is something to collect.</summary>
    public required Control Sparks { get; init; }
    public required Particles Burst { get; init; }

    static DailyMissionsManager Missions => DailyMissionsManager.instance;

    static DailyMissionsDataProxy Data => MetagameInfo.Instance.MissionsData;

    static CurrencyManager Bank => MetagameInfo.Instance.CurrencyManager;

    /// <summary>Whether it shows this mission now.</summary>
    public bool Shows(MissionKey key) => UnlockedContainer.Active && m_missionId == key;

    public void SetupUnlocked(MissionKey key, bool isGlubPass)
    {
        var state = Missions.GetDailyMissionState(key, isGlubPass);
        // Has to come before the lines below: it needs the mission shown so far and the collect
        // button's old flag to see what changed.
        PlayChange(key, state);
        (m_missionId, m_isGlubPassMission) = (key, isGlubPass);
        (UnlockedContainer.Active, LockedContainer.Active) = (true, false);
        // The pass has its own colours only while the mission is in progress. Completed and
        // collected missions look the same with or without it.
        ShowLook(state switch { State.InProgress => isGlubPass ? s_glubPass : s_inProgress, State.Completed => s_completed, _ => s_collected });
        Picture.Show(key);
        CheckMark.Active = state == State.Collected;
        Sparks.Active = CollectButton.Active = state == State.Completed;
        ProgressPlate.Active = state == State.InProgress;
        // Set before ShowCollected, which reads it to decide whether the refresh buttons need
        // anything. CanBeRefreshed in turn relies on the key stored above.
        RefreshPlate.Active = state == State.Collected && CanBeRefreshed();
        if (state == State.Collected) ShowCollected();
        else ShowTask();
    }

    /// <param name="missionIndex">Counted from 1.</param>
    public void SetupLocked(int missionIndex)
    {
        // Ends a clip of the mission shown before. Its key stays stored, but Shows is false as
        // long as the unlocked part is inactive.
        Settle();
        (UnlockedContainer.Active, LockedContainer.Active, Sparks.Active) = (false, true, false);
        ShowLook(s_locked);
        var world = $"{Data.GetWorldForMission(missionIndex)}";
        LockedText.Text = Localization.GetTranslation(TB_STR_MISSION_UNLOCK_WORLD).Replace(VariableNames.WorldNumber, world);
    }

    public void OnCollectButtonPressed()
    {
        // Without the pass the tap leads to an offer and pays nothing, which fits the label that
        // ShowTask gives the button.
        if (m_isGlubPassMission && !GlubPassManager.HaveGlubPassPurchased())
        {
            EventManager.Instance.Raise(new NeedGlubPassOffer());
            return;
        }

        // A second tap isn't meant for the mission that glides below the finger.
        if (IsSliding) return;
        var ads = Temp.Settings.ads;
        // The roll lies between 0 and 99.9. A threshold of 30 opens the popup in about 30 of 100
        // taps, 0 in none, and 100 in each one.
        var roll = Game.Random.Range(0f, 99.9f);
        KDebug.Log($"The dice roll for a multiply mission ADS: {roll}. The threshold is {ads?.multiplyMissionRewardPercentage}");
        if (ads is { multiplyMissionRewardActive: true } && roll < ads.multiplyMissionRewardPercentage)
        {
            // From here the popup is responsible for the payment, so this method must not collect
            // as well.
            Popup.Open<DailyMissionAdsPopup>().Setup(m_missionId, m_isGlubPassMission);
            return;
        }

        // Null means that nothing was paid, so there is no sound and no sign of a reward either.
        if (Missions.Collect(m_missionId, m_isGlubPassMission) is not { } paid) return;
        PopupMotion.Sound("Reward");
        // Rises from the button: over the words nobody could read it.
        FadeOutUI.ShowCurrency(paid.amount, paid.type, CollectButton.WorldArea.Center);
        FlyingSigns.Show(Bank.GetCurrencySprite(paid.type), RewardText.WorldArea.Center, "GoToGlubPass");
    }

    public void OnRefreshButtonPressed()
    {
        // The button is only shown if this held at the last setup, and it is asked again because
        // that may have changed by the time of the tap.
        if (!Data.IsRefreshable())
        {
            Game.Log.Error("An attempt to refresh a daily mission with a currency while this option is unavailable");
            return;
        }

        // The day may have ended meanwhile.
        if (IsSliding || Missions.GetDailyMissionState(m_missionId, m_isGlubPassMission) != State.Collected) return;
        var price = Data.GetRefreshPrice();
        // Paying comes first, and the mission is replaced only if it succeeds. A player who can't
        // pay keeps the collected mission.
        if (Bank.TryToSpend(price.type, price.amount, AnalyticsKeys.SpendReasons.DailyMissionRefresh, AnalyticsKeys.SpendTypes.Free)) Refresh();
    }

    public void OnAdsButtonPressed()
    {
        // Set before the call, so that an answer is not missed even if it comes during it.
        m_waitsForVideo = true;
        AdsManager.instance.ShowRewardedAds(AdsManager.Placement.RefreshMission);
    }

    protected override void Started()
    {
        this.Listen<RewardedVideoRewarded>(OnRewardedVideoRewarded);
        this.Listen<RewardedVideoFailed>(OnRewardedVideoFailed);
    }

    /// <summary>What is to be done, and what it brings.</summary>
    void ShowTask()
    {
        var (progress, goal) = Missions.GetDailyMissionProgress(m_missionId, m_isGlubPassMission);
        var row = Temp.Settings.MissionsData(m_missionId.GetDailyMissionIdFromKeyValue());
        // The order counts: the space before the goal is made unbreakable while the placeholder is
        // still there to be found, and only then the number goes in. A mission without a settings
        // row looks up an empty id.
        MissionText.Text = Localization.GetTranslation(row?.descriptionStrId ?? "")
            // No line has only the number.
            .Replace(' ' + VariableNames.MissionGoal, '\u00A0' + VariableNames.MissionGoal)
            .Replace(VariableNames.MissionGoal, $"{goal}")
            .Replace(VariableNames.VictoryGlubs, $"{Temp.Settings.general?.glubsVictoryAmount}")
            .Replace(VariableNames.MissionRace, MetagameInfo.Instance.GlubsData.GetTitle(m_missionId.GetGlubRaceIDFromKeyValue()));

        var (currency, amount) = Missions.GetDailyMissionReward(m_missionId, m_isGlubPassMission);
        var reward = $"<sprite={Helper.GUI.CurrencyTypeToSpriteIndex(currency)}>  {amount}";
        RewardText.Text = Localization.GetTranslation(TB_STR_MISSION_REWARD).Replace(VariableNames.MissionReward, reward);
        ProgressText.Text = $"{progress} / {goal}";
        // Progress 3 of 12 fills 0.25 of the bar. The cast keeps the fraction, and a goal of 0 is
        // taken as 1 to avoid dividing by zero.
        ProgressPlate.Value = progress / (float)Math.Max(1, goal);
        // The same test as in OnCollectButtonPressed, so the label tells beforehand whether a tap
        // collects or leads to the offer of the pass.
        var needsPass = m_isGlubPassMission && !GlubPassManager.HaveGlubPassPurchased();
        LocalizedText.Show(CollectButton.Label, needsPass ? TB_STR_MISSION_PLATE_ONLY_GLUB_PASS : TB_STR_COLLECT);
    }

    void ShowCollected()
    {
        MissionText.Text = Localization.GetTranslation(TB_STR_MISSION_COMPLETED);
        RewardText.Text = Localization.GetTranslation(TB_STR_COLLECTED);
        // Without a refresh the buttons are out of sight, so they are left as they were and no
        // video is reported as offered.
        if (!RefreshPlate.Active) return;
        (AdsRefreshButton.Active, CurrencyRefreshButton.Active) = (IsRefreshedByVideo, !IsRefreshedByVideo);
        if (IsRefreshedByVideo) AnalyticsController.Instance.OnAdsOffered(AdsManager.Placement.RefreshMission);
        else CurrencyRefreshButton.Text = $"<sprite={Bank.GetTextIconIndex(Data.GetRefreshPrice().type)}> {Data.GetRefreshPrice().amount}";
    }

    /// <summary>
    /// Video goes before currency: where both are allowed, only the video button is shown.
    /// </summary>
    static bool IsRefreshedByVideo => Temp.Settings.ads is { refreshMissionActive: true };

    /// <summary>Missions of beginners can't be replaced: they come one after the other.</summary>
    bool CanBeRefreshed() =>
        Missions.GetDailyMissionGoalType(m_missionId, m_isGlubPassMission) != DailyMissionsSettings.GoalType.Tutorial
        && (IsRefreshedByVideo || Data.IsRefreshable());

    /// <summary>
    /// Changes nothing itself. Whoever listens finds the mission by its key and the pass flag.
    /// </summary>
    void Refresh() => EventManager.Instance.Raise(new DailyMissionRefreshed { missionKey = m_missionId, isGlubPass = m_isGlubPassMission });

    void OnRewardedVideoRewarded(RewardedVideoRewarded video)
    {
        // Both have to fit: this plate asked for a video, and the reward belongs to a refresh. The
        // flag is then cleared, so one video replaces one mission.
        if (!m_waitsForVideo || video.placement != AdsManager.Placement.RefreshMission) return;
        m_waitsForVideo = false;
        Refresh();
    }

    /// <summary>
    /// A failed refresh video ends the waiting, so a later reward for another plate can't refresh
    /// this one. Failures of other placements leave the flag as it is.
    /// </summary>
    void OnRewardedVideoFailed(RewardedVideoFailed video) => m_waitsForVideo &= video.placement != AdsManager.Placement.RefreshMission;
}
