/*
 * Decides which artefact introduction is due and records how far the player has come. Screens ask
 * the NeedShow methods, then call the On methods when they open and close, which report to
 * analytics and, at most steps, store the new step in the player's progress. The stored step moves
 * from CanShortcut through the gift, the artefact's details and the main menu to the tribes. The
 * hint during a match runs beside this line with a flag of its own, and the tutorial counts as
 * finished when both are done.
 */
using KModules.GameConfiguration.ConfigLoader;

namespace Tumbloo;

/// <summary>Leads the player into artefacts, one screen after the other. Its first step opens them for the whole game.</summary>
public static class ArtefactTutorialController
{
    /// <summary>The last thing done; two of them are only reported, never stored.</summary>
    public enum ArtefactTutorialStep
    {
        NotStarted = 0,
        /// <summary>
        /// Artefacts already count as unlocked from here on, since IsFeatureUnlocked only rules out
        /// NotStarted.
        /// </summary>
        CanShortcut = 1,
        ReadyToShowInit = 2,
        InitialRewardGiven = 3,
        /// <summary>
        /// Reported only: the stored step stays InitialRewardGiven until the artefact's details
        /// have been shown.
        /// </summary>
        AfterGachaPopup = 4,
        ArtefactDetailsShown = 5,
        MainMenuTutorialShown = 6,
        TribeTutorialShown = 7,
        /// <summary>
        /// Reported only: hasSeenGameplayTutorial remembers it, so the hint can come at any point
        /// without disturbing the stored step.
        /// </summary>
        GameplayHint = 8,
    }

    static PlayerProgressManager PlayerProgress => MetagameInfo.Instance.PlayerProgress;

    static ArtefactProgressData Progress => PlayerProgress.GetArtefactProgressData();

    /// <summary>
    /// Without configured artefact settings the defaults of a new object apply, so callers need no
    /// null check.
    /// </summary>
    static ArtefactSettings Settings => Temp.Settings.artefactSettings ?? new();

    public static ArtefactTutorialStep GetCurrentStep() => Progress.completedTutorialStep;

    public static bool IsFeatureUnlocked() => GetCurrentStep() != ArtefactTutorialStep.NotStarted;

    /// <summary>
    /// Also true at CanShortcut, where the feature is open but nothing has been introduced, so a
    /// newly opened slot may still move the player on.
    /// </summary>
    public static bool CanStartTutorial() => GetCurrentStep() is ArtefactTutorialStep.NotStarted or ArtefactTutorialStep.CanShortcut;

    public static bool NeedShowInitialMainMenu() => GetCurrentStep() == ArtefactTutorialStep.CanShortcut;

    /// <summary>
    /// Covers both steps before the gift, so the popup on a race's page can come whether or not the
    /// main menu's introduction was seen.
    /// </summary>
    public static bool NeedShowInitialPopup() => GetCurrentStep() is ArtefactTutorialStep.CanShortcut or ArtefactTutorialStep.ReadyToShowInit;

    /// <summary>The race that can carry the first artefact: the chosen one, or else another. Undefined before any has a slot for it.</summary>
    public static GlubRaceID FindFirstCarrier() =>
        MetagameInfo.Instance.GlubsData.GetGlubsIDs().Prepend(MetagameInfo.Instance.PlayerGlubSelected).FirstOrDefault(CanCarryFirst, GlubRaceID.Undefined);

    /// <summary>Whether artefacts can begin on the page of this race: it can carry the first one, or none can yet.</summary>
    public static bool CanBeginWith(GlubRaceID race) => CanCarryFirst(race) || FindFirstCarrier() == GlubRaceID.Undefined;

    /// <summary>
    /// This and the two checks below each match exactly one stored step, which keeps the screens in
    /// order: a later one can't appear until the one before it has been saved.
    /// </summary>
    public static bool NeedShowArtefactPopup() => GetCurrentStep() == ArtefactTutorialStep.InitialRewardGiven;

    public static bool NeedShowMainMenuTutorial() => GetCurrentStep() == ArtefactTutorialStep.ArtefactDetailsShown;

    public static bool NeedShowTribeTutorial() => GetCurrentStep() == ArtefactTutorialStep.MainMenuTutorialShown;

    /// <summary>
    /// Looks only at the flag and not at the step, so it is also true before artefacts are open.
    /// </summary>
    public static bool NeedShowGameplayTooltip() => !DidShowGameplayTutorial();

    public static bool DidShowGameplayTutorial() => Progress.hasSeenGameplayTutorial;

    /// <summary>For players who came past the start of artefacts before there were any.</summary>
    public static bool ShouldEnableTutorialShortcut() => !IsFeatureUnlocked()
        && (PlayerProgress.IsWorldIntroduced(Settings.featureUnlockWorld - 1) || MetagameInfo.Instance.GlubsData.GetGlubsIDs().Exists(HasEarnedTwoSlots));

    public static void OnWorldUnlocked(WorldUnlocked unlocked)
    {
        // World indices count from 0 while the setting counts from 1: with featureUnlockWorld at
        // 3, index 2 or higher opens artefacts. The first check keeps a later world from throwing
        // the player back to CanShortcut.
        if (!IsFeatureUnlocked() && PlayerProgress.GetWorldInd(unlocked.worldId) >= Settings.featureUnlockWorld - 1) Save(ArtefactTutorialStep.CanShortcut);
    }

    public static void CheckShortcutConditions()
    {
        if (!ShouldEnableTutorialShortcut()) return;
        // Set before Save, whose write to the preferences then stores the flag and the step
        // together.
        Progress.featureUnlockedForBots = true;
        Save(ArtefactTutorialStep.CanShortcut);
    }

    /// <param name="isIntroducedHere">Otherwise the menu leads to the introduction later.</param>
    public static void OnArtefactSlotUnlocked(bool isIntroducedHere)
    {
        // Past CanShortcut nothing happens, so further slots don't restart the introduction. A
        // player at CanShortcut whose slot is introduced on the spot skips the main menu's part.
        if (CanStartTutorial()) Save(isIntroducedHere ? ArtefactTutorialStep.ReadyToShowInit : ArtefactTutorialStep.CanShortcut);
    }

    public static void OnShowInitialMainMenu() => Start(ArtefactTutorialStep.CanShortcut);

    public static void OnMainMenuInitShown()
    {
        Finish(ArtefactTutorialStep.CanShortcut);
        Save(ArtefactTutorialStep.ReadyToShowInit);
    }

    public static void OnInitialGlubInfoPopup() => Start(ArtefactTutorialStep.ReadyToShowInit);

    /// <summary>
    /// Closes the popup's step, stores the gift as given and opens the gift's own step, which
    /// OnInitialRewardFinished closes. As the step is stored first, NeedShowInitialPopup is false
    /// from then on, even if the player leaves while the reward is still being shown.
    /// </summary>
    public static void OnInitialRewardGiven()
    {
        Finish(ArtefactTutorialStep.ReadyToShowInit);
        Save(ArtefactTutorialStep.InitialRewardGiven);
        Start(ArtefactTutorialStep.InitialRewardGiven);
    }

    public static void OnInitialRewardFinished() => Finish(ArtefactTutorialStep.InitialRewardGiven);

    public static void OnAfterGachaStarted() => Start(ArtefactTutorialStep.AfterGachaPopup);

    public static void OnAfterGachaFinished() => Finish(ArtefactTutorialStep.AfterGachaPopup);

    public static void OnArtefactPopupStarted() => Start(ArtefactTutorialStep.ArtefactDetailsShown);

    public static void OnArtefactPopupShown() => FinishAndSave(ArtefactTutorialStep.ArtefactDetailsShown);

    public static void OnMainMenuInfoStarted() => Start(ArtefactTutorialStep.MainMenuTutorialShown);

    public static void OnMainMenuTutorialShown() => FinishAndSave(ArtefactTutorialStep.MainMenuTutorialShown);

    public static void OnTribePopupStarted() => Start(ArtefactTutorialStep.TribeTutorialShown);

    public static void OnTribeTutorialShown()
    {
        FinishAndSave(ArtefactTutorialStep.TribeTutorialShown);
        // The hint in a match may have come long before, in which case this is the step that
        // completes the tutorial.
        CheckTutorialCompletion();
    }

    public static void OnGameplayTooltipShown()
    {
        Start(ArtefactTutorialStep.GameplayHint);
        Progress.hasSeenGameplayTutorial = true;
        // The flag isn't a step, so Save isn't used and the progress has to be written here.
        PlayerProgress.SaveToPrefs();
        CheckTutorialCompletion();
    }

    public static void OnGameplayTooltipHidden() => Finish(ArtefactTutorialStep.GameplayHint);

    /// <summary>
    /// Called after each of the two last parts, since they can end in either order: the first call
    /// finds the other half missing and does nothing, the second reports. Nothing records that the
    /// report was made, so each further call in that state would send it again.
    /// </summary>
    public static void CheckTutorialCompletion()
    {
        if (DidShowGameplayTutorial() && GetCurrentStep() == ArtefactTutorialStep.TribeTutorialShown) AnalyticsController.Instance.OnTutorialFinished(true);
    }

    /// <summary>The first artefact, with shards and money to improve it.</summary>
    public static List<Reward> GetInitialRewards()
    {
        // Only puts the list together. The shards are added whether or not the player already has
        // the artefact, and the tutorial step moves in OnInitialRewardGiven.
        var reward = new Reward();
        // A chest may have been quicker.
        if (!ArtefactManager.Instance.IsArtefactUnlocked(Settings.initialArtefact)) reward.AddArtefact(Settings.initialArtefact);
        reward.AddArtefactShards(Settings.initialArtefact, Settings.initialArtefactShards);
        reward.AddCurrency(CurrencyType.MagicCurrency, Settings.initialMagicCurrency);
        return reward.SplitSorted();
    }

    /// <summary>
    /// The names under which Start and Finish report a step. Both take them from here, so the two
    /// ends of a step match.
    /// </summary>
    public static string GetAnalyticsName(ArtefactTutorialStep step) => step switch
    {
        ArtefactTutorialStep.CanShortcut => "initial_main_menu",
        ArtefactTutorialStep.ReadyToShowInit => "initial_glub_info",
        ArtefactTutorialStep.InitialRewardGiven => "initial_free_reward",
        ArtefactTutorialStep.AfterGachaPopup => "after_gacha_popup",
        ArtefactTutorialStep.ArtefactDetailsShown => "artefact_detail_screen",
        ArtefactTutorialStep.MainMenuTutorialShown => "main_menu_info",
        ArtefactTutorialStep.TribeTutorialShown => "tribe_info",
        ArtefactTutorialStep.GameplayHint => "gameplay_info",
        _ => "",
    };

    /// <summary>
    /// Asks for a free slot of the first artefact's own kind: a race with only passive slots can't
    /// carry an active one.
    /// </summary>
    static bool CanCarryFirst(GlubRaceID race) =>
        ArtefactManager.Instance.HaveAvailableSlots(race, ArtefactManager.Instance.IsArtefactActive(Settings.initialArtefact));

    // Before artefacts are open every slot is locked, but those a race has earned are still counted as hidden ones.
    static bool HasEarnedTwoSlots(GlubRaceID race)
    {
        var slots = MetagameInfo.Instance.GlubsData.GetArtefactStats(race, PlayerProgress.GetGlubLevel(race), false, false);
        // Either kind counts: one hidden active and one hidden passive slot are enough.
        return slots.hiddenActiveSlots + slots.hiddenPassiveSlots >= 2;
    }

    static void Start(ArtefactTutorialStep step) => AnalyticsController.Instance.OnTutorialStepStarted(GetAnalyticsName(step), true);

    static void Finish(ArtefactTutorialStep step) => AnalyticsController.Instance.OnTutorialStepFinished(GetAnalyticsName(step), true);

    static void FinishAndSave(ArtefactTutorialStep step)
    {
        Finish(step);
        Save(step);
    }

    /// <summary>
    /// Overwrites the step without comparing it to the old one, so a caller that may run out of
    /// turn has to check the current step first.
    /// </summary>
    static void Save(ArtefactTutorialStep step)
    {
        Progress.completedTutorialStep = step;
        PlayerProgress.SaveToPrefs();
    }
}
