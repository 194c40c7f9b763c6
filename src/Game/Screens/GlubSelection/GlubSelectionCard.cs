/*
 * Shows one race's level, ratings, shards, trophies and artefacts, and passes taps on to the
 * selection controller. Setup fills the whole card and may be called again for another race. After
 * that, game events redraw only the parts they touch, most handlers first comparing the event's
 * race with the card's own. The proxy links the card to its carousel, which is how it learns
 * whether it is in the middle; without one it still works, but is never in focus.
 */
using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>The card of one race in the selection. It keeps itself up to date.</summary>
public sealed class GlubSelectionCard : Component
{
    GlubIcon? m_glubIcon;
    GlubCardCarouselProxy? m_proxy;

    public required Control GlubIconContainer { get; init; }
    public required Label LevelText { get; init; }
    public required Label GlubText { get; init; }

    /// <summary>Around the race that the player chose.</summary>
    public required Control SelectedOutline { get; init; }

    /// <summary>Shown while the player can afford the next level.</summary>
    public required Control UpgradeArrow { get; init; }
    public required Label AttackRating { get; init; }
    public required Label DefenceRating { get; init; }
    public required GlubShardsBar Shards { get; init; }

    /// <summary>Lies over a locked race.</summary>
    public required Control Cover { get; init; }
    public required GlubCardVisual VisualSettings { get; init; }
    public required Control LockedText { get; init; }
    public required Control MaxLevelText { get; init; }
    public required GlubMasteryProgressBar MasteryProgressBar { get; init; }
    public required Image TribeIcon { get; init; }

    public required ArtefactVisualContainer ArtefactVisualContainer { get; init; }
    public required Control ArtefactsButton { get; init; }

    /// <summary>Its press animation ends before a tap does anything.</summary>
    public required ClipPlayer BtnAnimation { get; init; }

    public GlubRaceID glubRaceId { get; private set; } = GlubRaceID.Undefined;

    /// <summary>-1 for a card outside of any carousel.</summary>
    public int indexInCarousel => m_proxy?.index ?? -1;

    static GlubsDataProxy Glubs => MetagameInfo.Instance.GlubsData;
    static PlayerProgressManager Progress => MetagameInfo.Instance.PlayerProgress;

    bool IsUnlocked => Progress.IsGlubUnlocked(glubRaceId);

    public void Setup(GlubRaceID race, GlubCardCarouselProxy? proxy)
    {
        (glubRaceId, m_proxy) = (race, proxy);
        UpdatePower();
        GlubText.Text = Glubs.GetTitle(race);
        // The card may be set up again, so the old icon has to go before a new one is put into the
        // same container.
        m_glubIcon?.Object.Destroy();
        m_glubIcon = GlubFactory.CreateUIGlub(race, GlubIconContainer);
        Refresh();
        ShowLock(!IsUnlocked);
        RefreshStatusVisual();
        MasteryProgressBar.SetValue(race);
        UpdateShards();
        VisualSettings.Init(race);
        TribeIcon.Picture = ArtefactVisualSettings.GetTribeSettings(race)?.sprite;
        ArtefactVisualContainer.Init(race, Progress.GetGlubLevel(race));
    }

    /// <summary>After an upgrade, of this race or of another one: that changed how many coins are left.</summary>
    public void Refresh()
    {
        // Levels count from 0 in the data and from 1 on the card: level 0 with a highest level of
        // 9 reads 1/10.
        var levels = $"{Progress.GetGlubLevel(glubRaceId) + 1}/{Glubs.GetMaxLevel(glubRaceId) + 1}";
        LevelText.Text = Localization.GetTranslation(TB_STR_GLUB_CARD_LEVEL).Replace(VariableNames.LevelOfMax, levels);
        UpgradeArrow.Active = Progress.CanUpgradeGlub(glubRaceId);
        // Otherwise a press there is meant for the card.
        ArtefactsButton.Touchable = ArtefactTutorialController.IsFeatureUnlocked();
        UpdatePower();
    }

    /// <summary>After another card came to the middle.</summary>
    public void RefreshStatusVisual()
    {
        // Being chosen isn't enough for the outline: the race must be unlocked too.
        var isChosen = IsUnlocked && glubRaceId == MetagameInfo.Instance.PlayerGlubSelected;
        SelectedOutline.Active = isChosen;
        // Without a proxy the left side is null, which doesn't equal the -1 of indexInCarousel, so
        // a card outside a carousel isn't taken for the one in the middle.
        var isFocused = m_proxy?.GetCarousel()?.GetSelectedIndex() == indexInCarousel;
        if (IsUnlocked && !isChosen && isFocused) EventManager.Instance.Raise(new GlubUnlockedFocused { focusGlubRaceId = glubRaceId });
    }

    /// <summary>The player has seen what the new level brings.</summary>
    public void OnUpgradePopupClosed()
    {
        VisualSettings.SetUpgradeState(upgradeReady: false, afterUpgrade: true);
        m_glubIcon?.PlayCelebration();
    }

    /// <summary>The player tapped it.</summary>
    public void OnInfoButtonPressed() => Run(CardTapped());

    public void OnArtefactsContainerPressed() => GlubSelectionController.instance?.OnArtefactsContainerPressed(glubRaceId);

    protected override void OnEnabled()
    {
        this.Listen<GlubUpgraded>(OnGlubUpgraded);
        this.Listen<MastryPointsChanged>(OnMasteryPointsChanged);
        this.Listen<GlubLevelIncreased>(OnGlubLevelIncreased);
        this.Listen<ShardsAmountChanged>(OnShardsAmountChanged);
        this.Listen<ArtefactInstalled>(OnArtefactInstalled);
        this.Listen<ArtefactUpgraded>(OnArtefactUpgraded);
    }

    void OnGlubUpgraded(GlubUpgraded upgraded) => Refresh();

    void OnMasteryPointsChanged(MastryPointsChanged changed)
    {
        if (changed.glubRace == glubRaceId) MasteryProgressBar.SetValue(glubRaceId);
    }

    void OnGlubLevelIncreased(GlubLevelIncreased increased)
    {
        // Trophies and shards follow this event, while level text, arrow and ratings already
        // changed with GlubUpgraded. Other races' cards have nothing to redraw here.
        if (increased.glubRace != glubRaceId) return;
        MasteryProgressBar.SetValue(glubRaceId);
        UpdateShards();
    }

    void OnShardsAmountChanged(ShardsAmountChanged changed)
    {
        if (changed.glubRace == glubRaceId) UpdateShards();
    }

    void OnArtefactInstalled(ArtefactInstalled installed)
    {
        if (installed.glubRaceID == glubRaceId) UpdatePower();
    }

    /// <summary>The race may carry it.</summary>
    void OnArtefactUpgraded(ArtefactUpgraded upgraded) => UpdatePower();

    void UpdatePower()
    {
        // A level below 0 is read as 0, so the settings are asked for a level from 0 up and the
        // card has ratings to show in that case too. Artefact effects are then applied on top of
        // these base values.
        var level = Math.Max(0, Progress.GetGlubLevel(glubRaceId));
        var stats = PassiveArtefactEffectManager.ModifyBattleStats(Glubs.GetGlubBattleSettings(glubRaceId, level, isNightmare: false), glubRaceId);
        AttackRating.Text = $"<sprite=6> {stats.attack}";
        DefenceRating.Text = $"<sprite=7> {stats.defence}";
    }

    void UpdateShards()
    {
        var isAtMax = Progress.IsGlubAtMaxLevel(glubRaceId);
        MaxLevelText.Active = isAtMax;
        // The bar is for races that can still rise: a locked race has none, and one at its highest
        // level shows MaxLevelText instead.
        Shards.Object.Active = IsUnlocked && !isAtMax;
        if (Shards.Object.Active) Shards.Init(glubRaceId);
        // The bar is asked only while it is shown, because only then has Init just given it this
        // race's numbers. A hidden bar counts as not ready.
        VisualSettings.SetUpgradeState(Shards.Object.Active && Shards.ShowsReadyForUpgrade(), afterUpgrade: false);
    }

    void ShowLock(bool isLocked)
    {
        // Level text and locked text take turns: exactly one of them is active.
        LevelText.Active = !isLocked;
        LockedText.Active = Cover.Active = isLocked;
        MasteryProgressBar.ShowBadge(!isLocked);
    }

    IEnumerator<Wait> CardTapped()
    {
        BtnAnimation.Play(WidgetClips.ButtonPress);
        yield return Wait.UnscaledSeconds(BtnAnimation.LengthOf(WidgetClips.ButtonPress));
        // Looked up only now, after the wait, since the screen may have closed meanwhile; then the
        // tap is dropped. The controller decides between scrolling to this card and opening the
        // page.
        GlubSelectionController.instance?.OnCardTapped(glubRaceId, indexInCarousel);
    }
}
