/*
 * Leads from a press on Play, or from a ShouldStartGameplay event, to the scene of the match.
 * OnPlayClick checks the carousel, the energy and the mastery before it runs StartGame; the event
 * joins at StartGame, without a delay. StartGame pays for the match and hands LoadGameplayScene to
 * LoadingController.
 */
namespace Tumbloo;

// The way into a match.
public sealed partial class StageSelection
{
    public void OnPlayClick()
    {
        // While the worlds still slide, the chosen one may yet change.
        if (!Carousel.IsInIdle()) return;
        if (EnergyManager.Instance.currentEnergy < MatchCost)
        {
            Popup.Open<OutOfEnergyPopup>();
            return;
        }

        if (MasteryManager.IsGlubMaxMastery(Metagame.PlayerGlubSelected))
        {
            Popup.Open<MaxMasteryPopup>();
            return;
        }

        var press = PlayButton.Find<ClipPlayer>();
        press?.Play(WidgetClips.ButtonPress);
        // The wait lasts as long as the press clip; without a player it is 0 and StartGame goes on
        // at once.
        Run(StartGame(press?.LengthOf(WidgetClips.ButtonPress) ?? 0));
    }

    /// <summary>
    /// Without energy settings a match costs 0, and the check in OnPlayClick lets even an empty
    /// store pass.
    /// </summary>
    static int MatchCost => Temp.Settings.energy?.matchEnergyCost ?? 0;

    void OnShouldStartGameplay(ShouldStartGameplay asked) => Run(StartGame(0));

    IEnumerator<Wait> StartGame(float delay)
    {
        // Taken before the wait, so a second press during the clip ends here and pays nothing.
        if (!CanLeaveFor("Game")) yield break;
        // The match begins in the world that Play was pressed for.
        ((Control)Carousel.Object).Enabled = false;
        if (delay > 0) yield return Wait.Seconds(delay);
        EnergyManager.Instance.SpendEnergy(MatchCost);
        Metagame.SetIsLeaderboardMatch(SpendLeaderboardToken());
        EventManager.Instance.Raise(new GoToPlay());
        LoadingController.Instance.SetLoadRoutine(LoadGameplayScene);
        LoadingController.Instance.Load();
    }

    /// <summary>Whether the match counts for the contest that runs.</summary>
    public static bool SpendLeaderboardToken()
    {
        var bank = Metagame.CurrencyManager;
        if (!LeaderboardManager.Instance.IsLeaderboardActive || !bank.CanSpend(CurrencyType.LeaderboardToken, 1)) return false;
        var isSpent = bank.TryToSpend(CurrencyType.LeaderboardToken, Temp.Settings.leaderboard?.matchTokenCost ?? 0,
            AnalyticsKeys.SpendReasons.LeaderboardGame, AnalyticsKeys.SpendTypes.Free);
        Progress.IncLeaderboardMatches();
        return isSpent;
    }

    /// <summary>Runs in the loading scene, when the menu is gone.</summary>
    static IEnumerator<Wait> LoadGameplayScene()
    {
        yield return Wait.EndOfFrame;
        Metagame.CreateArena(null);
        // Until the tutorial stages are finished, the match is prepared here and goes straight to
        // Gameplay, past MatchMaking.
        var meetsOpponents = Metagame.TutorialStagesFinished;
        if (!meetsOpponents) MatchPreparer.Prepare();
        yield return Wait.For(Runtime.Current.Scenes.LoadSoon(meetsOpponents ? GameScenes.MatchMaking : GameScenes.Gameplay));
    }
}
