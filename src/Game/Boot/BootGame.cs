/*
 * Boots the game in two stages. In the boot scene, Created starts the file work and readies the
 * screen, and Started either plays the splash or goes straight on. Both ways store Load in
 * LoadingController and open "Loading", whose own component runs that routine. Load then brings up
 * settings, managers and notifications step by step, asks for a nickname if there is none, and
 * opens the next scene. The fields carry results between the stages: m_files and m_problem come
 * from the boot scene, and the two waiting flags are cleared by callbacks.
 */
using KModules.GameConfiguration;
using KModules.Logger;
using UDM;
using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>Starts the game: brings every long-lived part of it into being, in a fixed order, while "Loading" is shown.</summary>
public sealed class BootGame : Component
{
    /// <summary>
    /// Holds 1 once the first language has been stored. DeleteAll in Created removes it with the
    /// rest, so the language is then stored anew.
    /// </summary>
    const string m_localeFirstLaunchKey = "localization_first_launch_completed";

    // The routine runs on in the loading scene when this component is gone; its fields stay.
    bool m_isWaitingForPlayerName;
    /// <summary>
    /// Raised just before protected time is asked for and lowered by its callback; Load doesn't
    /// leave for the next scene while it is up.
    /// </summary>
    bool m_isWaitingForProtectedTime;
    /// <summary>
    /// The joint work begun in Created. Load must wait for it before it reads m_problem or
    /// LocalSettings.
    /// </summary>
    Task m_files = Task.CompletedTask;
    /// <summary>
    /// Why the game can't start, in the player's language, or null. It is settled once m_files is
    /// done.
    /// </summary>
    string? m_problem;

    public required BackendDataLoader DataLoader { get; init; }
    public required LoadingScreenTransition LoadingScreen { get; init; }

    static LoadingController Controller => LoadingController.Instance;

    protected override void Created()
    {
        // Started together here so that they run on behind the splash.
        m_files = Task.WhenAll(LookForProblems(), LocalSettings.Preload(), PlayerProgressManager.Preload());
        // At a first boot notSplash is false, so the shared picture is emptied and only the
        // splash's own logo is seen. The hopping creature stays hidden either way.
        LoadingScreen.Init(isLoading: false, notSplash: MetagameInfo.HasInstance, "Boot");
        // A store that can't be read has no keys either, but it isn't a new player's.
        if (Game.Preferences.Has(PreferenceKeys.PreferencesVersion) || Game.Preferences.Unreadable) return;
        Game.Log.Write("Clearing data from first soft launch.");
        Game.Preferences.DeleteAll();
    }

    protected override void Started()
    {
        // Load brings MetagameInfo up, so a later boot that still finds it skips the splash.
        if (!MetagameInfo.HasInstance)
        {
            Run(SplashRoutine());
            return;
        }

        // The routine has to be stored first: Loading reads it when its scene starts, and stops
        // with an error if there is none.
        Controller.SetLoadRoutine(Load);
        Controller.Load();
    }

    IEnumerator<Wait> SplashRoutine()
    {
        var splash = Object.Get<SplashScreen>();
        Game.Log.Write("Boot step SplashRoutine");
        yield return Wait.EndOfFrame;
        Game.Log.Write("Begin 1");
        splash.Begin();
        yield return Wait.EndOfFrame;
        Game.Log.Write("Boot step Draw");
        splash.Draw();
        // Set by the end of the splash's tween; the boot goes no further before that.
        yield return Wait.Until(() => splash.IsFinished);
        Game.Log.Write("Boot step SetLoadRoutine Load");
        Controller.SetLoadRoutine(Load);
        Game.Log.Write("Boot step Load");
        Controller.Load();
    }

    /// <summary>
    /// Run by Loading, not by this component. It has to end by opening another scene, because
    /// Loading gives up when the routine returns and its own scene is still there.
    /// </summary>
    IEnumerator<Wait> Load()
    {
        // Begun first and waited for last, so that pictures are read while the managers come up.
        var pictures = Preloading.Run();
        Game.Log.Write("Boot step 1");
        BackButtonListener.Init();
        Controller.AddVisualDebug("BeforeLocalSettings");
        yield return Wait.For(m_files);
        if (m_problem != null)
        {
            // Loading calls GiveUp as well when this routine ends, but only the first reason is
            // shown, so the player reads this one.
            Controller.GiveUp(m_problem);
            yield break;
        }

        // The value is thrown away here and in the lines like it below: what counts is that the
        // instance is asked for at this point in the order.
        _ = LocalSettings.instance;
        Controller.AddVisualDebug("AfterLocalSettings");
        Temp.Settings.Instance.Initialize(DataLoader);
        Game.Log.Write("Boot step 2");
        // There is no time limit. A start that hangs here has "AfterLocalSettings" as its last
        // trace point.
        yield return Wait.Until(Temp.Settings.Instance.IsInitialized);

        Controller.AddVisualDebug("AfterTempSettings");
        Localization.Initialize();
        GlubPassFullConfig.Initialize();
        GachaSettings.Initialize();
        Game.Log.Write("Boot step 3");
        // Raised before the request, so that a callback that comes at once isn't overwritten. The
        // callback ignores its arguments: whatever it reports ends the wait.
        m_isWaitingForProtectedTime = true;
        ProtectedTime.Instance.Synchronise();
        ProtectedTimeUiHelper.PerformWithProtectedTimeAsync((_, _) => m_isWaitingForProtectedTime = false, showOverlay: false);
        UpdateLocalizationSettingsIfNeeded();
        Game.Log.Write("Boot step 4");
        NotificationsManager.Setup();
        // Only handed over here. The missions, offers, leaderboard and shop managers that it asks
        // come up further down, before reminders are rescheduled.
        NotificationsManager.Instance.ScheduleFeatures = ScheduleReminders;
        Controller.AddVisualDebug("MetagameInfo");
        _ = MetagameInfo.Instance;
        yield return Wait.EndOfFrame;

        Controller.AddVisualDebug("AfterMetagameInfo");
        Game.Log.Write("Boot step 5");
        Game.Log.Write("Boot step 6");
        _ = ShopManager.Instance;
        Controller.AddVisualDebug("AfterRemoteSettings");
        KDebug.Log($"ShopModule status:{ShopManager.Instance.isInitialized}");
        _ = (DailyMissionsManager.instance, OffersManager.instance);
        Controller.AddVisualDebug("Instances1");
        _ = (AdsManager.instance, AnalyticsController.Instance);
        Controller.AddVisualDebug("Instances2");
        _ = (HapticsManager.Instance, GlubPassSeasonManager.Instance);
        Controller.AddVisualDebug("Instances3");
        _ = (SettingsDataManager.Instance, SoundManager.Instance);
        LeaderboardManager.Instance.Init();
        GeolocationHelper.Instance.Init();
        ArtefactManager.Instance.Init();
        Game.Log.Write("Boot step 8");
        yield return Wait.EndOfFrame;

        Controller.AddVisualDebug("Instances4");
        AppController.Create();
        NotificationsManager.Instance.RescheduleLocalNotifications();
        Controller.AddVisualDebug("AfterAppController");
        if (DebugMenu.IsEnabled()) CreateDebugMenu();
        Game.Log.Write("Boot step 9");
        Controller.AddVisualDebug("AfterDebug");
        Game.Log.Write("Boot step 10");
        // Fetched even if a nickname exists, because SaveWarning also speaks in the main menu.
        var warning = SaveWarning.Instance;
        if (Game.Preferences.ReadText(PreferenceKeys.PlayerNickname).Length == 0)
        {
            // Tells at once whether the disk takes it.
            Game.Preferences.Save();
            // Tell opens a popup and stays true until that is closed, then looks for the next one.
            // With a store that can't save and a damaged record, the player closes two popups
            // before the nickname is asked for.
            yield return Wait.Until(() => !warning.Tell());
            AskForNickname();
            yield return Wait.Until(() => !m_isWaitingForPlayerName);
        }

        Game.Log.Write("Boot step 11");
        Controller.AddVisualDebug("AfterUserConsent/BeforeDiruveConfigUpdate");
        WaitingOverlay.Instance.Init(WaitingOverlay.Build);
        SmartOffersManager.Instance.Init();
        // Later loadings pass this on as notSplash and leave their picture as it was built.
        Controller.FirstLoadingDone = true;
        NotificationsManager.Instance.RegisterForNotifications();
        Game.Log.Write("Boot step 12");
        yield return Wait.Until(() => !NotificationsManager.Instance.isRequestingAuthorization);
        yield return Wait.Until(() => !m_isWaitingForProtectedTime);
        yield return Wait.For(pictures);
        Game.Log.Write("Boot load scene");
        yield return Wait.For(Controller.LoadFlowNextScene());
    }

    /// <summary>Once: the game may boot again.</summary>
    public static void CreateDebugMenu()
    {
        if (Runtime.Current.Managers.Find<DebugMenuController>() != null) return;
        var menu = DebugMenuController.Build();
        // Outlives the scene, so that the check above finds it at the next boot.
        Runtime.Current.Scenes.KeepForever(menu);
        var controller = menu.Get<DebugMenuController>();
        controller.DebugButton().Components.Add(new InvisibleUI());
        controller.SetDebugButtonVerticalAnchor(0.5f);
    }

    static void ScheduleReminders()
    {
        DailyMissionsManager.instance.ScheduleLocalNotifications();
        OffersManager.instance.ScheduleLocalNotifications();
        EnergyManager.Instance.ScheduleLocalNotifications();
        LeaderboardManager.Instance.ScheduleLocalNotifications();
        ShopManager.Instance.ScheduleLocalNotifications();
    }

    /// <summary>
    /// Writes its finding before its task ends, which is what lets Load read m_problem after
    /// m_files. If the preferences are in use elsewhere, that is the reason given and no file is
    /// read. Otherwise a worker thread looks for the first damaged file.
    /// </summary>
    async Task LookForProblems()
    {
        var resources = Game.Resources;
        if (Game.Preferences.InUseElsewhere) m_problem = Localization.GetTranslation(TB_STR_ALREADY_RUNNING);
        else if (await Task.Run(() => Installation.FindDamagedFile(resources)) is { } file) m_problem = Installation.Describe(file);
    }

    void AskForNickname()
    {
        m_isWaitingForPlayerName = true;
        MusicPlayer.Play(SoundSettings.MusicId.Menu);
        // Close ends the wait as well as OK.
        Popup.Open<UserNamePopup>().AddCloseOrOkClickedAction(() => m_isWaitingForPlayerName = false);
    }

    /// <summary>Keeps the language that the game chose for itself at its first start.</summary>
    void UpdateLocalizationSettingsIfNeeded()
    {
        if (Game.Preferences.ReadInt(m_localeFirstLaunchKey) > 0) return;
        Game.Preferences.WriteInt(m_localeFirstLaunchKey, 1);
        var settings = SettingsDataManager.Instance.GetData();
        // Stores a position in the list, 0 for the first language and -1 for one that isn't in it.
        // Reordering the list changes what stored numbers mean.
        settings.languageIndex = Localization.languages.ToList().IndexOf(Localization.language);
        SettingsDataManager.Instance.UpdateAndSaveData(settings);
    }
}
