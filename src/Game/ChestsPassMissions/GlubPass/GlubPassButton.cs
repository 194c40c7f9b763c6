/*
 * Keeps the season pass button up to date with the next reward, the points gained towards it and
 * the rewards still to be collected. UpdateCheckpointData fetches the goal on Initialize, on a new
 * season and when the premium state changes; a change of battle points only redraws the bar
 * against the goal already held. Rewards left from an earlier season take precedence and replace
 * the bar with the claim sign. The season timer and a change of language refresh just the text
 * below the bar.
 */
using KModules.Logger;
using KModules.Stylizer;
using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>What the player plays for: the next reward of the season pass, and how far it is. Leads to the pass.</summary>
public sealed partial class GlubPassButton : Component
{
    const string Claim = "Claim";
    const double FillSeconds = 0.8;

    static readonly MainMenuButtonStyle s_claimColors = MainMenuButtonStyle.Quiet with { lineActive = Palette.Gold };

    StageSelection? m_stageSelection;
    /// <summary>
    /// Null before the first update and when there is no next checkpoint; the button is then hidden
    /// by the update, and ShowBattlePoints does nothing.
    /// </summary>
    GlubPassButtonData? m_currentData;
    /// <summary>
    /// Kept so that a new fill can stop the one still running.
    /// </summary>
    Routine? m_filling;

    public required Button Button { get; init; }

    /// <summary>Shown while the player is on the way to the next reward.</summary>
    public required Control DefaultLayout { get; init; }

    /// <summary>Shown while rewards of an earlier season wait.</summary>
    public required Control ClaimLayout { get; init; }
    public required ProgressBar BattlePointsProgress { get; init; }
    public required Label BattlePointsChestValue { get; init; }
    public required Label SeasonOverText { get; init; }
    public required RewardCommonVisual RewardVisual { get; init; }

    /// <summary>Around a reward that was reached.</summary>
    public required Control FullBarFeedback { get; init; }
    public required Animator ChestAnimator { get; init; }
    public required AttentionMark AttentionMark { get; init; }
    public required MainMenuButtonStylizer ColorStylizer { get; init; }

    public void Initialize(StageSelection stageSelection)
    {
        m_stageSelection = stageSelection;
        UpdateCheckpointData();
    }

    public void OnClick()
    {
        // Switched off before the call, so that a second tap cannot ask for the pass again. This
        // class does not switch it back on.
        Button.Enabled = false;
        m_stageSelection?.OnGlubPassButtonPressed();
    }

    protected override void OnEnabled()
    {
        this.Listen<TimerSecondsChanged>(OnTimer);
        this.Listen<GlubPassSeasonEnded>(OnSeasonChanged);
        this.Listen<GlubPassPremiumChanged>(OnGlubPassUpdated);
        this.Listen<OnCurrencyChanged>(OnCurrencyChanged);
        Localization.onLanguageChanged += UpdateTimerText;
    }

    /// <summary>
    /// This is a plain event, so each subscription in OnEnabled needs its removal here; otherwise a
    /// disabled button would go on being called, and twice after it is enabled again.
    /// </summary>
    protected override void OnDisabled() => Localization.onLanguageChanged -= UpdateTimerText;

    void OnTimer(TimerSecondsChanged changed)
    {
        if (changed.timerId == TimerId.GlubPassSeason) UpdateTimerText();
    }

    void OnSeasonChanged(GlubPassSeasonEnded ended)
    {
        LogChannels.GlubPass.Write("New season! Updating button. New season: " + ended.newSeasonId);
        UpdateCheckpointData();
    }

    void OnGlubPassUpdated(GlubPassPremiumChanged changed) => UpdateCheckpointData();

    void OnCurrencyChanged(OnCurrencyChanged changed)
    {
        if (changed.currencyType == CurrencyType.BattlePoint) ShowBattlePoints(changed.newValue);
    }

    /// <summary>The goal stays while the player looks at it, even when it is reached meanwhile.</summary>
    void UpdateCheckpointData()
    {
        m_currentData = GlubPassManager.GetNextCheckpointToUnlockData();
        Button.Active = m_currentData != null;
        if (m_currentData is not { nextCheckpoint: var next }) return;
        ShowBattlePoints(MetagameInfo.Instance.CurrencyManager.GetStoredAmount(CurrencyType.BattlePoint));
        UpdateTimerText();
        var left = GlubPassManager.LastSeasonUncollectedRewards() ?? [];
        // What comes again and again is the same for everybody.
        var isPaid = GlubPassManager.HaveGlubPassPurchased() && !m_currentData.isRepeatableCheckpoint && !next.paidReward.IsEmpty;
        // Leftovers come first, shown by the last of their sorted groups; the count check keeps
        // the index from failing on an empty list. Without leftovers it is the paid reward if
        // isPaid holds, and else the free one.
        RewardVisual.Init(left.Count > 0
            ? Reward.GroupAndSort(left, resolve: false)[^1]
            : GlubPassReward.FilterUnavailable(isPaid ? next.paidReward : next.freeReward, unlocked: true, collected: false));
        // Must come after ShowBattlePoints, which sets sparkles, animation and mark by the current
        // goal; with leftovers this call overrides all three.
        ToggleClaimVisuals(left.Count);
    }

    void ShowBattlePoints(int points)
    {
        if (m_currentData is not { nextCheckpointAccumCost: var cost } data) return;
        KDebug.Log($"Chest on initialize: {data}, current BP: {points}");
        var gained = points - data.accumulatedPoints;
        // With 100 points accumulated and a cost of 50, a total of 130 shows 30/50. At 270 the
        // gain is 170: a repeatable checkpoint shows the remainder, 20/50, while any other is
        // capped at 50/50. The check of the cost avoids a division by zero.
        if (data.isRepeatableCheckpoint && cost > 0) gained %= cost;
        gained = Math.Min(gained, cost);
        BattlePointsChestValue.Text = $"{gained}/{cost}";
        // Two fills would write the same value in turn. The new one starts from what the bar shows
        // at this moment, so it goes on without a jump.
        m_filling?.Stop();
        var (from, to) = (BattlePointsProgress.Value, cost > 0 ? (float)gained / cost : 0);
        m_filling = Tween.Run(this, FillSeconds, Ease.Out, part => BattlePointsProgress.Value = float.Lerp(from, to, part));
        UpdateFeedback(isFull: gained >= cost);
    }

    void UpdateFeedback(bool isFull)
    {
        FullBarFeedback.Active = isFull;
        ChestAnimator.SetFlag(Claim, isFull);
        // The goal cannot be null here, since ShowBattlePoints, the only caller, has checked it. A
        // full bar counts as one more reward: 2 uncollected and a full bar show 3.
        ShowWaiting(m_currentData!.prizesToCollect + (isFull ? 1 : 0));
    }

    /// <param name="count">Rewards that an earlier season left.</param>
    void ToggleClaimVisuals(int count)
    {
        (DefaultLayout.Active, ClaimLayout.Active) = (count == 0, count > 0);
        // Without leftovers, what UpdateFeedback has set stays as it is.
        if (count == 0) return;
        FullBarFeedback.Active = true;
        ChestAnimator.SetFlag(Claim, true);
        ShowWaiting(count);
    }

    /// <summary>
    /// Mark and colors follow the same count, so the gold line appears exactly when a number is
    /// shown.
    /// </summary>
    void ShowWaiting(int count)
    {
        AttentionMark.SetActive(count > 0);
        AttentionMark.SetContent(count);
        ColorStylizer.style = count > 0 ? s_claimColors : MainMenuButtonStyle.Quiet;
    }

    /// <summary>Beginners have no season that could end.</summary>
    void UpdateTimerText()
    {
        const int crown = 10;
        if (!MetagameInfo.Instance.TutorialStagesFinished)
        {
            SeasonOverText.Text = $"<sprite={crown}> {Localization.GetTranslation(TB_STR_BP_NAME)} <sprite={crown}>";
            return;
        }

        // Below one second, negative values included, dots stand in place of the countdown.
        var left = GlubPassSeasonManager.SeasonEndsInSeconds();
        SeasonOverText.Text = $"{Localization.GetTranslation(TB_STR_BP_SEASON_WARNING)}\n{(left < 1 ? "..." : CountdownText.Of(left, withIcon: true))}";
    }
}
