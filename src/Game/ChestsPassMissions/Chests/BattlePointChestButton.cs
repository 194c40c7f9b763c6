/*
 * Shows how far the battle points reach towards the current chest and buys it on a click. OnClick
 * only spends the points and opens the chest; the change of currency that follows makes
 * OnCurrencyChanged fetch the next chest and redraw. Created shows the first state after it has
 * begun to listen.
 */
namespace Tumbloo;

/// <summary>Fills with battle points and then buys the next chest. No screen has it: the season pass counts the same points.</summary>
public sealed class BattlePointChestButton : Component
{
    const string m_tooltipClip = "Show";

    EngagementChestData? m_currentChestData;

    public required ProgressBar BattlePointsProgress { get; init; }
    public required Label BattlePointsChestValue { get; init; }
    public required Image ChestIcon { get; init; }
    public required Button Button { get; init; }
    public required Label ButtonState { get; init; }
    public required AttentionMark AttentionMark { get; init; }

    /// <summary>Tells for a moment what the points are for.</summary>
    public required ClipPlayer Tooltip { get; init; }

    static CurrencyManager Money => MetagameInfo.Instance.CurrencyManager;

    /// <summary>
    /// False without a chest, so code behind this test may take m_currentChestData as present.
    /// </summary>
    bool IsReadyToClaim => m_currentChestData is { } chest && Money.CanSpend(CurrencyType.BattlePoint, chest.battlePointPrice);

    public void OnClick()
    {
        if (!IsReadyToClaim)
        {
            // A click while the tooltip is playing doesn't start it again.
            if (!Tooltip.IsPlaying) Tooltip.Play(m_tooltipClip);
            return;
        }

        // Spending the points brings the next chest.
        var chest = m_currentChestData!;
        const string reason = AnalyticsKeys.SpendReasons.EngagementChests;
        // The local keeps the bought chest, because m_currentChestData may already be the next one
        // when this returns. If the spending fails, nothing is opened and the button stays usable.
        if (!Money.TryToSpend(CurrencyType.BattlePoint, chest.battlePointPrice, reason, AnalyticsKeys.SpendTypes.Paid)) return;
        // Blocks a second purchase until the scene calls back.
        Button.Interactable = false;
        GachaManager.OpenGachaScene(chest.chestId, () => Button.Interactable = true, "missions_chest");
    }

    protected override void Created()
    {
        this.Listen<OnCurrencyChanged>(OnCurrencyChanged);
        Button.Clicked += OnClick;
        // Showing the button must not move the player on to another chest.
        ShowChest(updateProgress: false);
    }

    void OnCurrencyChanged(OnCurrencyChanged changed)
    {
        if (changed.currencyType != CurrencyType.BattlePoint) return;
        // A fall in points counts as a bought chest and moves the progress on, so spending battle
        // points on anything else would skip a chest. A rise only redraws.
        if (changed.newValue < changed.oldValue) ShowChest(updateProgress: true);
        else ShowPoints();
    }

    void ShowChest(bool updateProgress)
    {
        m_currentChestData = StageSelection.GetCurrentEngagementChestData(updateProgress);
        // Without visuals for the chest the icon stays as it was.
        if (m_currentChestData is { } chest && GachaSettings.GetGachaVisuals(chest.chestId) is { } look) ChestIcon.Picture = look.gachaIcon;
        ShowPoints();
    }

    void ShowPoints()
    {
        var (points, price) = (Money.GetStoredAmount(CurrencyType.BattlePoint), m_currentChestData?.battlePointPrice ?? 0);
        // A price of 0, also used when there is no chest, gives an empty bar instead of a division
        // by zero. Points beyond the price give more than 1: 150 of 100 is 1.5.
        BattlePointsProgress.Value = price > 0 ? (float)points / price : 0;
        BattlePointsChestValue.Text = $"{points}/{price}";
        LocalizedText.Show(ButtonState, IsReadyToClaim ? Identifiers.TB_STR_BP_CHEST_CLAIM : Identifiers.TB_STR_BP_CHEST_COLLECTING);
        AttentionMark.SetActive(IsReadyToClaim);
        if (IsReadyToClaim) AnalyticsController.Instance.OnMissionChestAvailable(m_currentChestData!);
    }
}
