using KModules.Logger;
using DebugKeys = Tumbloo.Settings.Keys.Debug;

namespace Tumbloo;

/// <summary>The centre of the game around the matches, which every screen can reach.</summary>
public sealed partial class MetagameInfo : Component
{
    const string m_glubSaveString = "glub_unlock_";
    const string m_stageDecidesSaveString = "TutorialStageDecides";

    bool m_shouldPostAnalytics = true;

    public MetagameInfo() => GlubsData = new(PlayerProgress);

    /// <summary>Made on first use. Known before it is created: loading the progress asks for it.</summary>
    public static MetagameInfo Instance => Runtime.Current.Managers.Find<MetagameInfo>() ?? LastingObject.Add(new MetagameInfo(), "Metagame Info");

    public static bool HasInstance => Runtime.Current.Managers.Find<MetagameInfo>() != null;

    public WorldsDataProxy WorldsData { get; } = new();

    public GlubsDataProxy GlubsData { get; }

    public DailyMissionsDataProxy MissionsData { get; } = new();

    public CurrencyManager CurrencyManager { get; private set; } = null!;

    public PlayerProgressManager PlayerProgress { get; } = new();

    /// <summary>Counted from 0; as many as there are stages when the tutorial is finished.</summary>
    public int CurrentTutorialStage
    {
        get => Game.Preferences.ReadInt(PreferenceKeys.CurrentTutorialStageNumber);
        set
        {
            if (value == GlubAssetsDatabase.Instance.NumTutorialStages)
            {
                EventManager.Instance.Raise(new TutorialEnd());
                if (m_shouldPostAnalytics) AnalyticsController.Instance.OnTutorialFinished(isArtefactsTutorial: false);
            }

            Game.Preferences.WriteInt(PreferenceKeys.CurrentTutorialStageNumber, Math.Max(0, value));
        }
    }

    public bool TutorialStagesFinished => CurrentTutorialStage >= GlubAssetsDatabase.Instance.NumTutorialStages;

    /// <summary>None after the last stage.</summary>
    public TutorialSettings? CurrentTutorialEntry => GlubAssetsDatabase.Instance.tutorialDatabase.tutorials.ElementAtOrDefault(CurrentTutorialStage);

    /// <summary>None before the second stage.</summary>
    public TutorialSettings? PreviousTutorialEntry => GlubAssetsDatabase.Instance.tutorialDatabase.tutorials.ElementAtOrDefault(CurrentTutorialStage - 1);

    /// <summary>The race that the player chose.</summary>
    public GlubRaceID PlayerGlubSelected
    {
        get => (GlubRaceID)Game.Preferences.ReadInt(PreferenceKeys.PlayerGlubSelected);
        set => Game.Preferences.WriteInt(PreferenceKeys.PlayerGlubSelected, (int)value);
    }

    /// <summary>The race to play with, which developers can force.</summary>
    public GlubRaceID PlayerGlubRace => ParseRace(LocalSettings.GetString(DebugKeys.forcedPlayerRace), PlayerGlubSelected);

    public int glubsToUpgrade => GlubsData.GetGlubsIDs().Count(PlayerProgress.CanUpgradeGlub);

    /// <summary>Races that the player has, but never saw in the selection.</summary>
    public int UnseenGlubsNum => PlayerProgress.NumUnlockedGlubs() - LastGlubsNumSeenInGlubSelectionScreen;

    public int LastGlubsNumSeenInGlubSelectionScreen
    {
        get => Game.Preferences.ReadInt(PreferenceKeys.LastGlubsNumSeenInGlubSelectionScreen);
        set => Game.Preferences.WriteInt(PreferenceKeys.LastGlubsNumSeenInGlubSelectionScreen, value);
    }

    public bool WelcomePopupShown
    {
        get => Game.Preferences.ReadInt(PreferenceKeys.MainMenuPopupShown) == 1;
        set => Game.Preferences.WriteInt(PreferenceKeys.MainMenuPopupShown, value ? 1 : 0);
    }

    public void ForceSkipTutorial()
    {
        m_shouldPostAnalytics = false;
        CurrentTutorialStage = GlubAssetsDatabase.Instance.NumTutorialStages;
        m_shouldPostAnalytics = true;
    }

    /// <param name="index">0 for the first opponent.</param>
    public string GetForcedString(int index) => (index switch
    {
        0 => LocalSettings.GetString(DebugKeys.forcedEnemy1Race),
        1 => LocalSettings.GetString(DebugKeys.forcedEnemy2Race),
        2 => LocalSettings.GetString(DebugKeys.forcedEnemy3Race),
        _ => null,
    }) ?? "";

    public bool ShouldForceGlubRace(int index) => GetForcedString(index).Length > 0;

    public GlubRaceID TryUseForcedEnemyRace(int index, GlubRaceID defaultEnemyRace) => ParseRace(GetForcedString(index), defaultEnemyRace);

    /// <summary>Loads the record again, or makes a new one after it was deleted.</summary>
    public void LoadPlayerProgress()
    {
        PlayerProgress.Init();
        // What was chosen while another record was in use may be locked in this one.
        if (!PlayerProgress.IsGlubUnlocked(PlayerGlubSelected)) PlayerGlubSelected = PlayerProgress.GetUnlockedGlubs().FirstOrDefault();
        if (!WorldProgress.GetCurrentWorldInfo().isUnlocked) SetSelectedWorldId(GetHighestUnlockedWorldId());
    }

    protected override void Created()
    {
        WorldsData.Init();
        GlubsData.Init();
        MissionsData.Init();
        // Before any screen hears of another language.
        Localization.onLanguageChanged += GlubsData.UpdateLocalizedValues;
        CheckSaveFile();
        CurrencyManager = new();
        LoadPlayerProgress();
        if (Game.Preferences.Has(m_stageDecidesSaveString)) return;
        // A finished match used to spare the lessons, whatever stage was stored.
        if (!TutorialStagesFinished && PlayerProgress.GetTotalMatches() > 0) ForceSkipTutorial();
        Game.Preferences.WriteInt(m_stageDecidesSaveString, 1);
    }

    protected override void Destroyed()
    {
        Localization.onLanguageChanged -= GlubsData.UpdateLocalizedValues;
        if (Game.Managers.Find<MetagameInfo>() == this) Game.Managers.Remove<MetagameInfo>();
    }

    static GlubRaceID ParseRace(string? text, GlubRaceID otherwise) => Enum.TryParse<GlubRaceID>(text, out var race) && Enum.IsDefined(race) ? race : otherwise;

    /// <summary>The very first start is known by these flags, which mean nothing else any more.</summary>
    void CheckSaveFile()
    {
        if (Game.Preferences.Has(m_glubSaveString + 0)) return;
        var races = GlubsData.GetGlubsIDs();
        for (var i = 0; i < races.Count; i++) Game.Preferences.WriteInt(m_glubSaveString + i, GlubsData.GetStartsUnlocked(races[i]) ? 1 : 0);
        PlayerGlubSelected = GlubRaceID.Origin;
        SetSelectedWorldId(0);
    }
}
