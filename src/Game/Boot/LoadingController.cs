using KModules.Logger;

namespace Tumbloo;

/// <summary>Takes the game from scene to scene through "Loading", where a stored routine does the work in between.</summary>
public sealed class LoadingController
{
    LoadingScreenTransition? m_loadingScreenTransition;
    bool m_hasGivenUp;

    public static LoadingController Instance => Runtime.Current.Managers.Get<LoadingController>();

    /// <summary>Makes the routine that the next opening of "Loading" runs. It stays stored and can run again.</summary>
    public Func<IEnumerator<Wait>>? LoadRoutine { get; set; }

    /// <summary>False until the game has booted once.</summary>
    public bool FirstLoadingDone { get; set; }

    public void SetLoadRoutine(Func<IEnumerator<Wait>> routine) => LoadRoutine = routine;

    public void Load() => Runtime.Current.Scenes.Load(GameScenes.Loading);

    public void SetLoadingScreenTransition(LoadingScreenTransition visual) => m_loadingScreenTransition = visual;

    /// <summary>Notes how far loading came, so that a start that hangs can be understood.</summary>
    public void AddVisualDebug(string pointName)
    {
        if (m_loadingScreenTransition is { Exists: true } visual) visual.AddLoadingDebug(pointName);
        else KDebug.LogError("No loading transition object for visual debug!");
    }

    /// <summary>Says over the loading screen why the game can't go on, and ends it. Only the first reason counts.</summary>
    public void GiveUp(string reason)
    {
        if (m_hasGivenUp) return;
        m_hasGivenUp = true;
        var game = Runtime.Current;
        game.Log.Error(reason);
        var popup = Popup.Open<SimpleTextPopup>();
        popup.Setup(Localization.GetTranslation(Identifiers.TB_STR_ERROR), reason);
        popup.AddCloseOrOkClickedAction(game.Quit);
    }

    /// <summary>The main menu, or the screen that the tutorial has come to.</summary>
    public string GetSceneNameToLoad()
    {
        var metagame = MetagameInfo.Instance;
        if (metagame.TutorialStagesFinished) return GameScenes.StageSelect;
        switch (metagame.CurrentTutorialEntry)
        {
            case null:
                KDebug.LogError("No current entry on tutorial! Forcing to GoToStageSelect");
                return GameScenes.StageSelect;
            case { IsStageSelectionTutorial: true }: return GameScenes.StageSelect;
            case { IsGlubSelectionTutorial: true }: return GameScenes.GlubSelection;
            case { IsGameplayTutorial: true }: return GameScenes.Gameplay;
            case { IsShopTutorial: true }: return GameScenes.Shop;
            case { IsGlubPassTutorial: true }: return GameScenes.GlubPass;
            case { IsGlubInfoTutorial: true }: return GameScenes.GlubInfo;
            default:
                KDebug.LogError("No valid option to load as scene! Returning StageSelection as default");
                return GameScenes.StageSelect;
        }
    }

    /// <summary>The last step of every loading: refreshes what the main menu shows, then opens the next scene.</summary>
    public IEnumerator<Wait> LoadFlowNextScene()
    {
        var scene = GetSceneNameToLoad();
        AddVisualDebug("BeforeLoadingScene");
        if (scene == GameScenes.StageSelect)
        {
            // Each by itself: whatever a server sends, the player gets to the menu.
            var routines = Runtime.Current.Routines;
            yield return Wait.For(routines.Run(TakeOnlineConfig()));
            yield return Wait.For(routines.Run(LeaderboardManager.Instance.UpdateConfigRoutine()));
            yield return Wait.For(routines.Run(SmartOffersManager.Instance.UpdateConfigRoutine()));
        }

        Runtime.Current.Log.Write($"Load scene {scene}");
        yield return Wait.For(Runtime.Current.Scenes.LoadSoon(scene));
    }

    static IEnumerator<Wait> TakeOnlineConfig()
    {
        yield return Wait.For(OnlineController.Instance.RefreshConfig());
        OnlineController.Instance.UpdateConfig();
    }
}
