using KModules.Logger;

namespace Tumbloo;

/// <summary>The main menu: the worlds, the chosen race, the way into a match and to every other screen.</summary>
public sealed partial class StageSelection : OnlyOne<StageSelection>
{
    const string m_popUpFolderPrefix = "Popups/StageSelection/";

    bool m_newSceneLoading;
    bool m_initializing;

    /// <summary>The one of the loaded scene.</summary>
    public static StageSelection? instance => Runtime.Current.Managers.Find<StageSelection>();

    public required Carousel Carousel { get; init; }
    public required Func<Control> ComingSoonTemplate { get; init; }

    /// <summary>Its <see cref="ClipPlayer"/> plays the press that comes before a match.</summary>
    public required Button PlayButton { get; init; }
    public required Control PopupsContainer { get; init; }
    public required Control GlubIconContainer { get; init; }

    public required Label GlubName { get; init; }
    public required Label GlubLevel { get; init; }
    public required AttentionMark GlubSelectionAttentionMark { get; init; }
    public required AttentionMark GlubSelectionNewAttentionMark { get; init; }

    /// <summary>Grey as long as there are no artefacts for the player.</summary>
    public required Button ArtefactsButton { get; init; }
    public required AttentionMark ArtefactsAttentionMark { get; init; }
    public required Label EnergyCost { get; init; }
    public required GlubPassButton GlubPassButton { get; init; }

    /// <summary>Still begins, or lies under another screen.</summary>
    public bool IsBusy => m_initializing || !((Control)Object).Enabled;

    static MetagameInfo Metagame => MetagameInfo.Instance;

    static PlayerProgressManager Progress => Metagame.PlayerProgress;

    /// <summary>Shows a popup of the main menu by its name; none that the game doesn't have.</summary>
    /// <param name="parent">The menu's own place for popups unless given.</param>
    public T? LoadPopup<T>(string popup, SceneObject? parent = null) where T : class
    {
        var path = m_popUpFolderPrefix + popup;
        var template = Game.Resources.Template(path);
        if (template == null) KDebug.LogError("Invalid popup! " + path);
        return Popup.Open<T>(template, parent ?? PopupsContainer);
    }

    /// <summary>Goes there from wherever the player has pulled the worlds, card by card.</summary>
    public IEnumerator<Wait> ShowWorld(int index)
    {
        do
        {
            Carousel.SelectItem(index, animated: true);
            yield return Wait.Until(Carousel.IsInIdle);
        }
        while (Carousel.GetSelectedIndex() != index);
    }

    public void OnDailyMissionsClicked() => Popup.Open<DailyMissionsPopup>();

    public void OpenArtefactsPopup()
    {
        if (ArtefactTutorialController.IsFeatureUnlocked()) Popup.Open<PopupArtefacts>();
    }

    public void OnSettingsPressed() => Popup.Open<SettingsPopup>();

    public void OnGoToGlubSelectClick()
    {
        if (Carousel.IsInIdle()) GoToGlubSelect();
    }

    public void OnShopButtonPressed()
    {
        if (CanLeaveFor("Shop")) ShopManager.Instance.OpenShop(AnalyticsKeys.Events.ShopOpenedFromMainMenuShop, ShopManager.TabToOpen);
    }

    public void OnGlubPassButtonPressed()
    {
        if (!CanLeaveFor("GlubPass")) return;
        EventManager.Instance.Raise(new GlubPassSceneShown());
        Game.Scenes.LoadSoon(GameScenes.GlubPass);
    }

    /// <summary>For a world in the middle that can't be played in yet; nothing for others.</summary>
    public string? WhatOpensTheWorld()
    {
        var (index, worlds) = (Carousel.GetSelectedIndex(), Metagame.WorldsData);
        if (index >= worlds.GetWorldsCount()) return Localization.GetTranslation(Identifiers.TB_STR_COMING_SOON);
        if (Progress.IsWorldUnlocked(index)) return null;
        var trophies = WorldProgress.CalculateLeftBound(worlds.GetWorldIdByIndex(index)) - Progress.GetMaxReachedMasteryPoints();
        return Refusal.Missing($"<sprite=2> {trophies}");
    }

    protected override void OnEnabled()
    {
        this.Listen<ShouldOpenGlubSelect>(OnShouldOpenGlubSelect);
        this.Listen<ShouldStartGameplay>(OnShouldStartGameplay);
        ListenToLeaderboard();
        BackButtonListener.m_singleton.NothingToLeave += AskToLeaveTheGame;
    }

    protected override void OnDisabled() => BackButtonListener.m_singleton.NothingToLeave -= AskToLeaveTheGame;

    protected override void Started()
    {
        // Before anything asks whether there are artefacts.
        ArtefactTutorialController.CheckShortcutConditions();
        ArtefactManager.Instance.CheckFeatureUnlockForBots();
        this.Listen<GlubUnlockedVisual>(OnGlubUnlocked);
        this.Listen<GachaSceneClosed>(OnGachaSceneClosed);
        Localization.onLanguageChanged += ShowGlubName;
        RefreshGlubSelectionNotificationBadge();
        SetupArtefactsButton();
        AnalyticsController.Instance.OnStageScreenShown();
        Carousel.Subscribe(OnCarouselIndexChanged);
        Carousel.Setup(Metagame.WorldsData.GetWorldsCount(), GetWorldIndexToShowInCarousel, ComingSoonTemplate);
        GlubFactory.CreateUIGlub(Metagame.PlayerGlubSelected, GlubIconContainer);
        ShowGlubName();
        EnergyCost.Text = $"{MatchCost}";
        GlubPassButton.Initialize(this);
        SoundManager.Instance.SetListenerPosition(Object.Position);
        m_initializing = true;
        UpdateLeaderboardState();
    }

    protected override void Frame(float seconds)
    {
        if (!m_initializing) return;
        m_initializing = false;
        ShowEntryPopups();
    }

    protected override void Ended() => Localization.onLanguageChanged -= ShowGlubName;

    void AskToLeaveTheGame() => Popup.Open<ExitAppPopup>(CommonPopups.GetExitAppPopup());

    /// <param name="updateProgress">The player has just bought one: gives the one after it.</param>
    public static EngagementChestData? GetCurrentEngagementChestData(bool updateProgress) => EngagementChestsSettings.GetCurrentChest(updateProgress);

    /// <summary>The last world that the player has been shown.</summary>
    public static int GetWorldIndexToShowInCarousel()
    {
        var worlds = Metagame.WorldsData.GetWorldsIds();
        var index = worlds.Count - 1;
        while (index > 0 && !(WorldProgress.GetWorldInfo(worlds[index]).isUnlocked && Progress.IsWorldIntroduced(index))) index--;
        return Math.Max(0, index);
    }

    void OnCarouselIndexChanged(int index, bool comingSoonSelected)
    {
        if (!comingSoonSelected) Metagame.SetSelectedWorldId(Metagame.WorldsData.GetWorldIdByIndex(index));
        var isPlayable = !comingSoonSelected && Progress.IsWorldUnlocked(index);
        PlayButton.Interactable = isPlayable;
        var effect = PlayButton.Get<DisabledEffect>();
        if (isPlayable) effect.Off();
        else effect.On();
    }

    void OnShouldOpenGlubSelect(ShouldOpenGlubSelect asked) => GoToGlubSelect();

    void GoToGlubSelect()
    {
        if (!CanLeaveFor("GlubSelection")) return;
        Game.Scenes.LoadSoon(GameScenes.GlubSelection);
        EventManager.Instance.Raise(new GoToGlubSelection());
    }

    /// <summary>Only the first way out is taken.</summary>
    bool CanLeaveFor(string place)
    {
        if (m_newSceneLoading) KDebug.LogWarning(place + " is already starting!!");
        return !m_newSceneLoading && (m_newSceneLoading = true);
    }

    void OnGlubUnlocked(GlubUnlockedVisual unlocked)
    {
        Popup.Open<UnlockGlubPopup>().Init(unlocked.glubRaceId);
        RefreshGlubSelectionNotificationBadge();
    }

    /// <summary>A chest may hold something new, or bring the next level of a race or artefact within reach.</summary>
    void OnGachaSceneClosed(GachaSceneClosed closed)
    {
        RefreshGlubSelectionNotificationBadge();
        RefreshArtefactButtonNoticationBadge();
        UpdateLeaderboardState();
    }
}
