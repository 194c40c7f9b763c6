/*
 * Runs the page of one race: a preview, three tabs, and the buttons for raising its level or
 * taking it along to play. The race has to be settled by the time Started hands it to the preview,
 * the artefacts and the panels. A press on the upgrade button leads through an animation to the
 * purchase; the button and its price are redrawn at once, while preview, open tab and burst wait
 * until the popup closes. Both ways out share one routine, which loads the next scene beside this
 * one, passes the race on and unloads this scene.
 */
using Tumbloo.Tutorial;
using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>The page about one race: who it is, what it can and will be able to do, and its next level.</summary>
public sealed class GlubInfoScreen : Component
{
    GlubRaceID m_glubRaceId = GlubRaceID.Undefined;
    PanelType m_currentPanel;
    SceneLoad? m_sceneLoadingAO;
    /// <summary>
    /// Up while the button's animation plays, so that another press in that time doesn't start a
    /// second purchase.
    /// </summary>
    bool m_isUpgrading;

    /// <summary>
    /// The numeric values index both PanelContentList and the tab buttons, and SetupTabs lists its
    /// titles in the same order. A new panel needs its place in all three and a case in
    /// UpdatePanel.
    /// </summary>
    public enum PanelType { Details, Spells, Upgrades }

    public required GlubInfoPreview GlubInfoPreview { get; init; }
    public required GlubCardVisual VisualSettings { get; init; }

    /// <summary>Bursts when the race has risen, each time it is switched on.</summary>
    public required Particles UpgradeVFX { get; init; }

    public required ArtefactVisualContainer ArtefactVisualContainer { get; init; }
    public required Button ArtefactVisualContainerButton { get; init; }
    public required NavigationTab Tabs { get; init; }

    /// <summary>What each tab shows, in their order.</summary>
    public required IReadOnlyList<Control> PanelContentList { get; init; }
    public required GlubDetailsPanel Details { get; init; }
    public required GlubUpgradesPanel Spells { get; init; }
    public required GlubUpgradesPanel Upgrades { get; init; }

    public required Button UpgradeButton { get; init; }

    /// <summary>Its end starts the upgrade.</summary>
    public required ClipPlayer UpgradeButtonAnimation { get; init; }
    public required Label UpgradeCostText { get; init; }

    /// <summary>A mark on the button while shards are missing.</summary>
    public required Control UpgradeLocked { get; init; }
    public required Button SelectButton { get; init; }
    public required Control LockedGlubText { get; init; }

    static PlayerProgressManager Progress => MetagameInfo.Instance.PlayerProgress;

    /// <summary>Which race the page is about; to be said before it starts, or else it is the one that the player chose.</summary>
    public void SetupRaceId(GlubRaceID race) => m_glubRaceId = race;

    /// <summary>For when the player comes back from the shop.</summary>
    public void SaveRaceId() => Game.Preferences.WriteInt(PreferenceKeys.LastSelectedGlubInSelectionScreen, (int)m_glubRaceId);

    public void OnTabClicked(PanelType panel)
    {
        if (panel == m_currentPanel) return;
        PanelContentList[(int)m_currentPanel].Active = false;
        m_currentPanel = panel;
        PanelContentList[(int)panel].Active = true;
        UpdatePanel();
    }

    public void OnUpgradePressed()
    {
        // Shards alone decide whether the routine starts; the gold price plays no part in this
        // check.
        if (!m_isUpgrading && ShardManager.GlubHasShards(m_glubRaceId, Progress.GetUpgradePrice(m_glubRaceId).shards)) Run(DoUpgradeLogic());
    }

    public void OpenArtefactsPopup()
    {
        if (ArtefactTutorialController.IsFeatureUnlocked()) Popup.Open<PopupGlubArtefacts>().Init(m_glubRaceId);
    }

    /// <summary>To all races, with this one in the middle.</summary>
    public void OnBackButtonPressed() => Leave(GameScenes.GlubSelection, () => GlubSelectionController.instance?.SelectGlubOnStart(m_glubRaceId));

    /// <summary>To the main menu, with this race to play with.</summary>
    public void OnSelectButtonPressed() => Leave(GameScenes.StageSelect, () => MetagameInfo.Instance.PlayerGlubSelected = m_glubRaceId);

    protected override void Started()
    {
        if (m_glubRaceId == GlubRaceID.Undefined) m_glubRaceId = MetagameInfo.Instance.PlayerGlubSelected;
        GlubInfoPreview.Setup(m_glubRaceId);
        VisualSettings.Init(m_glubRaceId);
        ArtefactVisualContainer.Init(m_glubRaceId, Progress.GetGlubLevel(m_glubRaceId));
        ArtefactVisualContainerButton.Enabled = ArtefactTutorialController.IsFeatureUnlocked();
        Details.Setup(m_glubRaceId);
        // One kind of panel serves both tabs. The two conditions are opposites, so an upgrade of
        // the race lands in exactly one of the lists.
        Spells.Setup(m_glubRaceId, Upgrade.IsUnlockUpgrade);
        Upgrades.Setup(m_glubRaceId, upgrade => !Upgrade.IsUnlockUpgrade(upgrade));
        SetupTabs();
        SetupLvlUpPanel();
        ArtefactVisualContainerButton.Components.Add(new Refusal(() => ArtefactStringsHelper.GetOpeningString(m_glubRaceId)));
        // Worked out anew whenever the text is asked for, so it follows purchases: at a price of
        // 50 shards with 30 in hand it names 20.
        UpgradeButton.Components.Add(new Refusal(
            () => Refusal.Missing($"<sprite=8> {Progress.GetUpgradePrice(m_glubRaceId).shards - ShardManager.GetGlubShards(m_glubRaceId)}")));
        EventManager.Instance.Raise(new GlubInfoShown { glubRaceId = m_glubRaceId });
        // Just one of the two tutorials can start here. With no current entry the pattern doesn't
        // match, and the artefact tutorial gets its chance.
        if (MetagameInfo.Instance.CurrentTutorialEntry is { IsGlubInfoTutorial: true } stage) stage.Begin();
        else TryShowArtefactTutorial();
    }

    protected override void OnEnabled() => this.Listen<SlotUnlocked>(OnSlotUnlocked);

    /// <summary>The first slot also opens artefacts.</summary>
    void OnSlotUnlocked(SlotUnlocked unlocked) => ArtefactVisualContainerButton.Enabled = ArtefactTutorialController.IsFeatureUnlocked();

    void SetupTabs()
    {
        Tabs.RefreshItems([.. new[] { TB_STR_DETAILS, TB_STR_SPELLS, TB_STR_UPGRADES }.Select(Localization.GetTranslation)]);
        Tabs.SelectButtonTab((int)m_currentPanel);
        foreach (var panel in Enum.GetValues<PanelType>())
        {
            // Each turn of the loop has its own panel variable, so a handler keeps the tab it was
            // made for.
            Tabs.GetButton((int)panel)!.Clicked += () => OnTabClicked(panel);
            PanelContentList[(int)panel].Active = panel == m_currentPanel;
        }
    }

    /// <summary>
    /// Picks one of three states: a locked race shows only the locked text, an unlocked one below
    /// its top level shows both buttons, and one at the top keeps just the select button. Runs
    /// again after a purchase, when price and shards may differ.
    /// </summary>
    void SetupLvlUpPanel()
    {
        var isUnlocked = Progress.IsGlubUnlocked(m_glubRaceId);
        var canLevel = isUnlocked && !Progress.IsGlubAtMaxLevel(m_glubRaceId);
        UpgradeButton.Active = canLevel;
        SelectButton.Active = isUnlocked;
        LockedGlubText.Active = !isUnlocked;
        if (!canLevel) return;
        var price = Progress.GetUpgradePrice(m_glubRaceId);
        var hasShards = ShardManager.GlubHasShards(m_glubRaceId, price.shards);
        UpgradeCostText.Text = $"<sprite=0> {MetagameInfo.Instance.CurrencyManager.ShowPrice(CurrencyType.Soft, price.gold)}";
        UpgradeButton.Enabled = hasShards;
        UpgradeButton.Look = hasShards ? Looks.Gold : Looks.Grey;
        UpgradeLocked.Active = !hasShards;
    }

    /// <summary>
    /// Refreshes the open panel only. A hidden list keeps its old cover, so after an upgrade bought
    /// on the Details tab its rows are uncovered when the player opens that list and can watch it.
    /// </summary>
    void UpdatePanel()
    {
        switch (m_currentPanel)
        {
            case PanelType.Details: Details.Refresh(); break;
            case PanelType.Spells: Spells.Refresh(); break;
            case PanelType.Upgrades: Upgrades.Refresh(); break;
        }
    }

    IEnumerator<Wait> DoUpgradeLogic()
    {
        m_isUpgrading = true;
        UpgradeButtonAnimation.Play(WidgetClips.ButtonPress);
        yield return Wait.UnscaledSeconds(UpgradeButtonAnimation.LengthOf(WidgetClips.ButtonPress));
        m_isUpgrading = false;

        // A null result means there is no popup to wait for, and OnUpgradeClosed isn't called. The
        // level panel is redrawn either way.
        GlubUpgrade.Buy(m_glubRaceId, introducesSlots: true)?.AddCloseOrOkClickedAction(OnUpgradeClosed);
        SetupLvlUpPanel();
    }

    void OnUpgradeClosed()
    {
        GlubInfoPreview.OnUpgradeClosed();
        UpdatePanel();
        // The effect stays on after a burst, so it has to go off before switching it on can start
        // another.
        UpgradeVFX.Active = false;
        UpgradeVFX.Active = true;
        TryShowArtefactTutorial();
    }

    /// <summary>Tells of slots, gives the first artefact, and then tells of the kinds there are.</summary>
    void TryShowArtefactTutorial()
    {
        // Tried when the page opens and again after an upgrade popup closes. From here callbacks
        // lead on: slots popup closed, rewards shown, then the popup about the kinds.
        if (!ArtefactTutorialController.NeedShowInitialPopup() || !ArtefactTutorialController.CanBeginWith(m_glubRaceId)) return;
        Popup.Open<TutorialPopup>(ArtefactTutorialPopups.Slots)?.AddCloseOrOkClickedAction(ArtefactInitialPopupClosed);
        ArtefactTutorialController.OnInitialGlubInfoPopup();
    }

    void ArtefactInitialPopupClosed() => RewardManager.Show(
        ArtefactTutorialController.GetInitialRewards(), OnArtefactRewardsGiven, "artefaacts_tutorial", ArtefactTutorialController.OnInitialRewardGiven);

    void OnArtefactRewardsGiven()
    {
        ArtefactTutorialController.OnInitialRewardFinished();
        ArtefactVisualContainer.UpdateVisual();
        Popup.Open<TutorialPopup>(ArtefactTutorialPopups.Kinds)?.AddCloseOrOkClickedAction(ArtefactTutorialController.OnAfterGachaFinished);
        ArtefactTutorialController.OnAfterGachaStarted();
    }

    /// <summary>The next screen is told what it needs before it starts.</summary>
    void Leave(string scene, Action tell)
    {
        if (m_sceneLoadingAO != null) return;
        m_sceneLoadingAO = Game.Scenes.LoadSoon(scene, additive: true);
        // The order matters: the controller that the back button tells can be found only after its
        // scene has loaded, and this scene goes last, once the other is active.
        m_sceneLoadingAO.Completed += loaded =>
        {
            tell();
            Game.Scenes.Active = loaded;
            Game.Scenes.Unload(Object.Scene!);
        };
        EventManager.Instance.Raise(new GlubInfoClosed());
    }
}
