using KModules.Logger;
using KModules.ShopCore;
using Tumbloo.Tutorial;
using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>The screen of the season pass: shows how far the player is, and hands out what was reached.</summary>
public sealed partial class GlubPassScene : Component
{
    bool m_goingToStageSelection;
    bool m_isGivingRewards;

    public required GlubPassScroll Scroll { get; init; }
    public required Label TimerElement { get; init; }

    /// <summary>The countdown with its title.</summary>
    public required Control TimerPlate { get; init; }

    /// <summary>For those who make the game.</summary>
    public required Label SeasonId { get; init; }

    /// <summary>One thing at a time.</summary>
    public bool CanCollectRewards => !m_isGivingRewards && !m_goingToStageSelection;

    static CurrencyManager Balances => MetagameInfo.Instance.CurrencyManager;

    /// <inheritdoc cref="GlubPassManager.GiveReward"/>
    public void CollectReward(Reward reward, Action onGranted)
    {
        m_isGivingRewards = true;
        GlubPassManager.GiveReward(reward, AfterShowAction, onGranted);
    }

    /// <summary>For whatever shows the paid track; this screen doesn't.</summary>
    /// <param name="from">What the player pressed, for reports.</param>
    public static void ShowOfferPopup(string from)
    {
        if (ShopModule.verifiedProductList is not { Count: > 0 }) return;
        Popup.Open<GlubPassOffer>().Init(from);
        AnalyticsController.Instance.GlubPassPopupShown(from);
    }

    // For developers.

    public void OnAddPressed() => AddPoints(100);

    public void OnRemovePressed() => AddPoints(-Math.Min(100, Balances.GetStoredAmount(CurrencyType.BattlePoint)));

    public void OnBackPressed()
    {
        // What is about to be shown would be lost with this screen.
        if (GachaSceneLoad.IsSceneOpen) return;
        if (m_goingToStageSelection)
        {
            KDebug.LogWarning("StageSelectScene is already starting!!");
            return;
        }

        m_goingToStageSelection = true;
        EventManager.Instance.Raise(new GlubPassSceneClosed());
        KDebug.Log("Load scene StageSelectScene");
        Game.Scenes.LoadSoon(GameScenes.StageSelect);
    }

    protected override void OnEnabled()
    {
        this.Listen<TimerSecondsChanged>(OnTimer);
        this.Listen<GlubPassSeasonEnded>(OnNewSeason);
        this.Listen<GlubPassPremiumChanged>(OnPassPurchased);
    }

    protected override void Started()
    {
        Scroll.GlubPassScene = this;
        Scroll.Init();
        if (MetagameInfo.Instance.CurrentTutorialEntry is { IsGlubPassTutorial: true } stage)
        {
            stage.Begin(prepare: script => script.Find<BaseTutorialGlubPassProcessor>()?.Scroll = Scroll);
        }

        UpdateTimerVal();
        GlubPassSeasonManager.CheckRunningSeason();
        var hasUnclaimed = GlubPassManager.HasRewardsUnclaimed() || GlubPassManager.HasUncollectedRewardsFromLastSeason();
        AnalyticsController.Instance.GlubPassScreenShown(hasUnclaimed);
        CollectAllUnclaimedRewards();
        UpdateSeasonId();
    }

    void OnTimer(TimerSecondsChanged changed)
    {
        if (changed.timerId == TimerId.GlubPassSeason) UpdateTimerVal();
    }

    void OnNewSeason(GlubPassSeasonEnded ended)
    {
        Scroll.Init();
        CollectAllUnclaimedRewards();
        UpdateSeasonId();
    }

    void OnPassPurchased(GlubPassPremiumChanged changed)
    {
        if (changed.hasPremium) Scroll.UpdateVisual();
    }

    /// <summary>Hands out what earlier seasons left, as soon as nothing else is shown.</summary>
    void CollectAllUnclaimedRewards()
    {
        if (m_isGivingRewards || !GlubPassManager.HasUncollectedRewardsFromLastSeason()) return;
        m_isGivingRewards = true;
        GlubPassManager.GiveUncollectedRewards(AfterShowAction);
    }

    void AfterShowAction()
    {
        m_isGivingRewards = false;
        // A season may have ended meanwhile.
        if (Exists) CollectAllUnclaimedRewards();
    }

    void AddPoints(int points)
    {
        Balances.IncreaseBalance(CurrencyType.BattlePoint, points, "debug", AnalyticsKeys.PurchaseTypes.Free, "");
        Scroll.UpdateVisual();
    }

    void UpdateTimerVal()
    {
        var left = GlubPassSeasonManager.SeasonEndsInSeconds();
        TimerPlate.Active = MetagameInfo.Instance.TutorialStagesFinished && left >= 1;
        TimerElement.Text = CountdownText.Of(left, withIcon: true);
    }

    void UpdateSeasonId() => SeasonId.Text = AppConfig.IsDebugBuild ? GlubPassSeasonManager.CurrentConfigId : "";
}
