using KModules.Logger;
using Tumbloo.Tutorial;

namespace Tumbloo;

// What greets the player: at most one thing in each visit, the most important first.
public sealed partial class StageSelection
{
    // Who left the game on the way to the first artefact is led there again.
    static bool NeedToShowArtefactIntroduction => ArtefactTutorialController.NeedShowInitialMainMenu()
        || (ArtefactTutorialController.NeedShowInitialPopup() && ArtefactTutorialController.FindFirstCarrier() != GlubRaceID.Undefined);

    void ShowEntryPopups()
    {
        if (Metagame.CurrentTutorialEntry is { IsStageSelectionTutorial: true } stage)
        {
            if (!NewWorldCarouselCheckStep(() => stage.Begin())) stage.Begin();
            return;
        }

        if (NewWorldCarouselCheckStep(null)) return;
        if (Leaderboard.NeedToShowResult) Leaderboard.ShowResultScene();
        else if (NeedToShowArtefactIntroduction) ShowArtefactIntroductionPopup();
        else if (ArtefactTutorialController.NeedShowMainMenuTutorial()) ShowArtefactTutotialPopup();
        else if (Leaderboard.NeedToShowWelcomePopup) ShowLeaderboardInfoPopup(InfoLeaderboardType.Welcome);
        // Gifts wait here when the player left a screen in the moment in which they came.
        else if (GachaManager.HasUnopenedGachas() || RewardManager.HasRewardsToShow()) RewardManager.ShowAllUnopenedGachas(ShowOffers);
        else if (TokenManager.ShouldGiveDailyTokens(out var tokens)) LoadPopup<DailyTokensPopup>(m_leaderboardDailyTokensPopupName)?.SetTokensCount(tokens);
        else ShowOffers();
    }

    /// <summary>The world after the chosen one is open, and the player doesn't know yet.</summary>
    public bool NeedToShowWorldUnlockPopup()
    {
        var next = Metagame.GetSelectedWorldInd() + 1;
        return Metagame.WorldsData.GetNextWorldId(Metagame.GetSelectedWorldId()) != WorldID.Undefined && Progress.IsWorldUnlocked(next)
            && !Progress.IsWorldIntroduced(next);
    }

    /// <summary>Tells of a new world and goes there; false when there is none.</summary>
    /// <param name="popupAction">What comes when the player has read it. Without, it is what can't wait for the next visit.</param>
    public bool NewWorldCarouselCheckStep(Action? popupAction)
    {
        if (!NeedToShowWorldUnlockPopup()) return false;
        var next = Metagame.GetSelectedWorldInd() + 1;
        // Two worlds can open at once.
        if (next >= Metagame.GetHighestUnlockedWorldInd()) Metagame.SetHighestUnlockedWorldInd(next);
        var popup = Popup.Open<WorldUnlockedPopup>();
        popup.Init(Metagame.WorldsData.GetWorldIdByIndex(next));
        popup.AddCloseOrOkClickedAction(() =>
        {
            Carousel.SelectItem(next, animated: true);
            if (popupAction != null) popupAction();
            else if (NeedToShowArtefactIntroduction) ShowArtefactIntroductionPopup();
            else if (Leaderboard.NeedToShowWelcomePopup) ShowLeaderboardInfoPopup(InfoLeaderboardType.Welcome);
        });
        return true;
    }

    /// <summary>Leads to the page of a race that can carry an artefact, or else of the chosen one: there artefacts begin.</summary>
    void ShowArtefactIntroductionPopup()
    {
        Popup.Open<TutorialPopup>(ArtefactTutorialPopups.Introduction)?.AddCloseOrOkClickedAction(() =>
        {
            if (!CanLeaveFor("GlubInfo")) return;
            var race = ArtefactTutorialController.FindFirstCarrier();
            Game.Scenes.LoadSoon(GameScenes.GlubInfo).Completed += _ => Game.Scenes.FindFirst<GlubInfoScreen>()!.SetupRaceId(race);
            ArtefactTutorialController.OnMainMenuInitShown();
        });
        ArtefactTutorialController.OnShowInitialMainMenu();
    }

    void ShowArtefactTutotialPopup()
    {
        Popup.Open<TutorialPopup>(ArtefactTutorialPopups.Chests)?.AddCloseOrOkClickedAction(ArtefactTutorialController.OnMainMenuTutorialShown);
        ArtefactTutorialController.OnMainMenuInfoStarted();
    }

    static void ShowOffers()
    {
        if (!GlubPassManager.NeedToShowOffer(mainScreen: true)) OfferGreeting.Open();
    }

    /// <summary>For developers: opens the first offer, whether it is due or not.</summary>
    public void ShowDebugOffer()
    {
        var offers = SmartOffersManager.Instance;
        if (!offers.HasActiveOffers()) offers.AddDebugOffer();
        if (offers.GetCurrentFirstActiveOffer(forPopup: false) is { } offer) Popup.Open<NewOfferPopup>(PopupsContainer).Init(offer);
        else KDebug.LogError("no available offer");
    }
}
