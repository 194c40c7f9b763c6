using System.Numerics;
using KModules.Logger;
using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>The screen with all races: here the player chooses the one to play with.</summary>
public sealed class GlubSelectionController : OnlyOne<GlubSelectionController>
{
    GlubRaceID? m_customGlubSelection;
    GlubRaceID m_selectedGlubRaceId;
    SceneLoad? m_glubInfoSceneLoading;
    bool m_comingSoonSelected;
    bool m_goingToStageSelection;
    Routine? m_buttonsMotion;

    /// <summary>None unless the screen is open.</summary>
    public static GlubSelectionController? instance => Runtime.Current.Managers.Find<GlubSelectionController>();

    public required GlubSelectCarousel Carousel { get; init; }
    public required Func<Control> ComingSoonTemplate { get; init; }

    /// <summary>Stays beside the first card.</summary>
    public required Control Village { get; init; }
    public required Control DetailsButton { get; init; }
    public required Control SelectButton { get; init; }

    /// <summary>Shown while the race in the middle has the shards for its next level.</summary>
    public required Control UpgradeButton { get; init; }
    public required Label UpgradeCost { get; init; }
    public required Label GlubAmountTitle { get; init; }

    /// <summary>Whether a tap on a card beside the one in the middle brings it there, instead of opening the page about the other.</summary>
    public bool ScrollOnTap { get; init; } = true;

    /// <summary>The race in the middle, once the cards have come to rest.</summary>
    public GlubRaceID? FocusedGlub => Carousel.IsInIdle() && !m_comingSoonSelected ? m_selectedGlubRaceId : null;

    static MetagameInfo Metagame => MetagameInfo.Instance;

    /// <summary>Which race the screen opens with; asked before it starts.</summary>
    public void SelectGlubOnStart(GlubRaceID race) => m_customGlubSelection = race;

    /// <summary>The same with the race that was in the middle when the player left for the shop.</summary>
    public void SelectLasSelectedGlub() => SelectGlubOnStart((GlubRaceID)Game.Preferences.ReadInt(PreferenceKeys.LastSelectedGlubInSelectionScreen));

    public void SaveSelectedGlub() => Game.Preferences.WriteInt(PreferenceKeys.LastSelectedGlubInSelectionScreen, (int)m_selectedGlubRaceId);

    public void OnCardTapped(GlubRaceID race, int index)
    {
        if (m_comingSoonSelected || (ScrollOnTap && race != m_selectedGlubRaceId)) Carousel.SelectItem(index, animated: true);
        else ShowGlubInfoScreen();
    }

    public void OnArtefactsContainerPressed(GlubRaceID race) => Popup.Open<PopupGlubArtefacts>().Init(race);

    public void OnDetailsButtonPressed()
    {
        SaveSelectedGlub();
        ShowGlubInfoScreen();
    }

    public void OnUpgradeButtonPressed()
    {
        var card = CardAt(Carousel.GetSelectedIndex());
        GlubUpgrade.Buy(m_selectedGlubRaceId)?.AddCloseOrOkClickedAction(() => card?.OnUpgradePopupClosed());
        ShowUpgradeButton();
    }

    /// <summary>Plays with the race in the middle from now on.</summary>
    public void OnSelectButtonPressed()
    {
        if (IsLeaving()) return;
        if (CardAt(Carousel.GetSelectedIndex())?.glubRaceId is not { } race || !Metagame.PlayerProgress.IsGlubUnlocked(race)) return;
        Metagame.PlayerGlubSelected = race;
        EventManager.Instance.Raise(new GlubSelected { glubRaceId = race });
        GoToStageSelection();
    }

    /// <summary>Back, with the race that was chosen before.</summary>
    public void GoToStageSelectionButton()
    {
        if (IsLeaving()) return;
        EventManager.Instance.Raise(new GlubSelectionClosed());
        GoToStageSelection();
    }

    /// <summary>The player has read the popup that introduced this screen.</summary>
    public void OnPopupButtonClicked() => Metagame.WelcomePopupShown = true;

    protected override void Started()
    {
        AnalyticsController.Instance.OnGlubsScreenShown();
        Carousel.Subscribe(OnCarouselIndexChanged);
        Carousel.Setup(Metagame.GlubsData.GetGlubsCount(), () => PositionOf(m_customGlubSelection ?? Metagame.PlayerGlubSelected), ComingSoonTemplate);
        var unlocked = Metagame.PlayerProgress.NumUnlockedGlubs();
        Metagame.LastGlubsNumSeenInGlubSelectionScreen = unlocked;
        GlubAmountTitle.Text = Localization.GetTranslation(TB_STR_GLUB_SELECTION_TITLE)
            .Replace(VariableNames.UnlockedGlubs, unlocked.ToString())
            .Replace(VariableNames.TotalGlubs, Metagame.GlubsData.GetGlubsCount().ToString());
        if (Metagame.CurrentTutorialEntry is { IsGlubSelectionTutorial: true } stage) stage.Begin();
    }

    protected override void LateFrame() => Village.Offset = new(Carousel.Content.Offset.X, 0);

    GlubSelectionCard? CardAt(int position) => (Carousel.items.ElementAtOrDefault(position) as GlubCardCarouselProxy)?.Card;

    /// <summary>The first position when no card shows the race.</summary>
    int PositionOf(GlubRaceID race) => Math.Max(0, Carousel.items.FindIndex(item => item is GlubCardCarouselProxy proxy && proxy.Card.glubRaceId == race));

    void OnCarouselIndexChanged(int index, bool comingSoonSelected)
    {
        m_comingSoonSelected = comingSoonSelected;
        var canSelect = false;
        if (CardAt(index) is { } focused)
        {
            m_selectedGlubRaceId = focused.glubRaceId;
            canSelect = Metagame.PlayerProgress.IsGlubUnlocked(focused.glubRaceId);
            for (var i = 0; i < Carousel.items.Count; i++) CardAt(i)?.RefreshStatusVisual();
        }

        SelectButton.Active = canSelect;
        DetailsButton.Active = !comingSoonSelected;
        ShowUpgradeButton();
    }

    /// <summary>However many there are, they glide into the middle.</summary>
    void ArrangeButtons()
    {
        const float spacing = 40;
        Control[] shown = [.. new[] { DetailsButton, SelectButton, UpgradeButton }.Where(button => button.Active)];
        var x = -(shown.Sum(button => button.Width) + spacing * (shown.Length - 1)) / 2;
        List<(Control, Vector2 from, Vector2 to)> ways = [];
        foreach (var button in shown)
        {
            ways.Add((button, button.Offset, button.Offset with { X = x + button.Width / 2 }));
            x += button.Width + spacing;
        }

        m_buttonsMotion?.Stop();
        m_buttonsMotion = Tween.Run(this, 0.16, Ease.Out, part =>
        {
            foreach (var (button, from, to) in ways) button.Offset = Vector2.Lerp(from, to, part);
        });
    }

    void ShowUpgradeButton()
    {
        UpgradeButton.Active = !m_comingSoonSelected && Metagame.PlayerProgress.HasShardsForUpgrade(m_selectedGlubRaceId);
        var price = Metagame.PlayerProgress.GetUpgradePrice(m_selectedGlubRaceId).gold;
        UpgradeCost.Text = $"<sprite=0> {Metagame.CurrencyManager.ShowPrice(CurrencyType.Soft, price)}";
        ArrangeButtons();
    }

    /// <summary>One way out is enough.</summary>
    bool IsLeaving()
    {
        if (m_goingToStageSelection) KDebug.LogWarning("StageSelectScene is already starting!!");
        return m_goingToStageSelection || m_glubInfoSceneLoading != null;
    }

    void GoToStageSelection()
    {
        m_goingToStageSelection = true;
        Game.Scenes.LoadSoon(GameScenes.StageSelect);
    }

    /// <summary>Opens the page about the race in the middle.</summary>
    void ShowGlubInfoScreen()
    {
        KDebug.Log("ShowGlubInfoScreen");
        EventManager.Instance.Raise(new GlubCardClicked());
        if (IsLeaving()) return;
        m_glubInfoSceneLoading = Game.Scenes.LoadSoon(GameScenes.GlubInfo, additive: true);
        m_glubInfoSceneLoading.Completed += SetupInfoScreen;
    }

    void SetupInfoScreen(Scene scene)
    {
        scene.Root.All<GlubInfoScreen>().Single().SetupRaceId(m_selectedGlubRaceId);
        Game.Scenes.Active = scene;
        Game.Scenes.Unload(Object.Scene!);
        AnalyticsController.Instance.OnGlubsInfoPopupShown(m_selectedGlubRaceId);
    }
}
