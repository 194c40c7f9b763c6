/*
 * Builds the general debug page: restart, tutorial and language sections, wipes of saved data,
 * progress shortcuts, energy and log dumps. Construct only wires buttons to handlers; the work
 * happens on a click. Unlocks, downgrades and tutorial changes go through ChangeAndRestart, which
 * applies them and then loads the Boot scene, while energy changes and the clearing of progress do
 * without that. The one piece of state kept here is the localisation debug mode, which a label
 * reads and ChangeLocaleMode advances.
 */
using KModules.Localization;
using UDM;
using UDM.UI;

namespace Tumbloo.DebugPages;

/// <summary>Resets the player's whole state, or jumps on in it.</summary>
public sealed class GeneralDebugMenu : ADebugMenu
{
    const string m_reason = "debug";

    /// <summary><see cref="DebugMode.EMPTY"/> while no names are shown in the place of texts.</summary>
    DebugMode m_localeDebugMode = DebugMode.EMPTY;

    static Runtime Game => Runtime.Current;
    static MetagameInfo Metagame => MetagameInfo.Instance;

    public override string Name() => "General";

    public override void Construct(IContainer container)
    {
        container.Button("Restart Game").OnClick(RestartGame);
        container.Separator();
        container.Section("Tutorial", ShowTutorialOptions);
        container.Section("Localisations", ShowLocalisationOptions);
        container.Separator();
        container.Button("Clear PlayerPrefs").OnClick(ClearPreferences).HideMenuOnClick();
        container.Button("Clear Player Progress").OnClick(ClearPlayerProgress).HideMenuOnClick();
        container.Separator();
        // The lambda reads Metagame.PlayerProgress at the click, not while the page is built, so
        // the progress that is current by then gets changed.
        container.Button("Unlock everything").OnClick(() => ChangeAndRestart(Metagame.PlayerProgress.UnlockEverything)).HideMenuOnClick();
        container.Button("Buy all buyable glubs").OnClick(() => ChangeAndRestart(BuyBuyableGlubs)).HideMenuOnClick();
        container.Button("Downgrade All Glubs").OnClick(() => ChangeAndRestart(Metagame.PlayerProgress.DowngradeGlubs)).HideMenuOnClick();
        container.Button("Unlock next world").OnClick(() => ChangeAndRestart(Metagame.PlayerProgress.UnlockNextWorld)).HideMenuOnClick();
        container.Separator();
        container.Button("Spend energy").OnClick(() => EnergyManager.Instance.SpendEnergy(1));
        container.Button("Add energy").OnClick(() => EnergyManager.Instance.AddEnergy(1, m_reason));
        container.Button("Refill energy").OnClick(() => EnergyManager.Instance.Refill(m_reason)).HideMenuOnClick();
        container.Separator();
        container.Button("Print gacha values").OnClick(PoolManager.PrintStoredPoolData);
        container.Button("Print settings").OnClick(PrintSettings);
    }

    void ShowTutorialOptions(IContainer container)
    {
        container.Button("Skip Tutorial").OnClick(() => ChangeAndRestart(SkipTutorial)).HideMenuOnClick();
        container.Button("Skip Current Tutorial Step").OnClick(() => ChangeAndRestart(() => Metagame.CurrentTutorialStage++));
        container.Button("Previous Tutorial Step").OnClick(() => ChangeAndRestart(() => Metagame.CurrentTutorialStage--));
    }

    void ShowLocalisationOptions(IContainer container)
    {
        container.LabelValue("Language", () => Localization.language.name);
        container.Button("Switch Language").OnClick(ChangeLocale);
        container.Separator();
        container.LabelValue("Debug Mode", () => m_localeDebugMode == DebugMode.EMPTY ? "-----" : m_localeDebugMode.ToString());
        container.Button("Toggle Localization Debug").OnClick(ChangeLocaleMode);
    }

    /// <summary>
    /// Runs the change to its end before asking for the Boot scene; if it throws, no restart
    /// follows.
    /// </summary>
    static void ChangeAndRestart(Action change)
    {
        change();
        RestartGame();
    }

    static void RestartGame() => Game.Scenes.Load(GameScenes.Boot);

    /// <summary>
    /// Sets the stage to the number of stages: with 8 of them it becomes 8. The tutorial world is
    /// completed by a call of its own.
    /// </summary>
    static void SkipTutorial()
    {
        Metagame.CurrentTutorialStage = GlubAssetsDatabase.Instance.NumTutorialStages;
        Metagame.PlayerProgress.CompleteTutorialWorld();
    }

    /// <summary>Ends the program too: whoever holds a copy of what was deleted would write it back.</summary>
    static void ClearPreferences()
    {
        Game.Preferences.DeleteAll();
        Game.Preferences.Save();
        Game.Quit();
    }

    /// <summary>
    /// Deletes a single key, so other preferences stay. The reload has to come second, when nothing
    /// is stored under that key any more.
    /// </summary>
    static void ClearPlayerProgress()
    {
        Game.Preferences.Delete(PreferenceKeys.PlayerProgressData);
        Metagame.LoadPlayerProgress();
    }

    /// <summary>
    /// Takes the races by rising enum value and passes over those not loaded or already owned, so
    /// an owned one gets no second unlock or visual event.
    /// </summary>
    static void BuyBuyableGlubs()
    {
        foreach (var race in Enum.GetValues<GlubRaceID>().Order())
        {
            if (Metagame.PlayerProgress.IsGlubLoaded(race) && !Metagame.PlayerProgress.IsGlubUnlocked(race))
                Metagame.PlayerProgress.UnlockGlub(race, m_reason, sendVisualEvent: true);
        }
    }

    static void PrintSettings()
    {
        foreach (var (key, value) in LocalSettings.instance.ToSingleDictionary()) Game.Log.Write($"LocalSettings:\t{key}\t{value}");
    }

    /// <summary>
    /// Moves to the next language and wraps at the end: with 3 languages, index 2 leads to (2 + 1)
    /// % 3 = 0. If the current one isn't listed, IndexOf gives -1 and nothing changes; that covers
    /// an empty list too, so the remainder is never taken by zero.
    /// </summary>
    static void ChangeLocale()
    {
        var languages = Localization.languages.ToList();
        var current = languages.IndexOf(Localization.language);
        if (current >= 0) Localization.SetLanguage(languages[(current + 1) % languages.Count].name);
    }

    /// <summary>
    /// Steps EMPTY, IDENTIFIERS, LONGEST, SOURCES and back to EMPTY. The old mode is stopped before
    /// the next one starts, and on EMPTY none is started, which leaves the normal texts.
    /// </summary>
    void ChangeLocaleMode()
    {
        Localization.StopDebugMode();
        m_localeDebugMode = m_localeDebugMode switch
        {
            DebugMode.EMPTY => DebugMode.IDENTIFIERS,
            DebugMode.IDENTIFIERS => DebugMode.LONGEST,
            DebugMode.LONGEST => DebugMode.SOURCES,
            _ => DebugMode.EMPTY,
        };
        if (m_localeDebugMode != DebugMode.EMPTY) Localization.StartDebugMode(m_localeDebugMode);
    }
}
