/*
 * Decides when a match is over and settles its outcome once. CheckWinConditions tests for a
 * forfeit, a human without glubs, a player with enough glubs and finally the defeat of the bots,
 * and reports to OnGameEnd, which accepts the first result. OnGameEnd notes reason and winner,
 * registers the result and tells the listeners; SendCompleteEvent then works out, stores and
 * reports the reward. The order matters, since the later steps read the reason, the winner and the
 * rank set by the earlier ones.
 */
using Tumbloo.Tutorial;

namespace Tumbloo;

// How a match ends, and what the player gets for it.
public sealed partial class GameManager
{
    string m_resultReason = "";
    bool m_playerWon;

    /// <summary>"forfeit", "battle" or "points" when the match is over.</summary>
    public string ResultReason => m_resultReason;

    public bool PlayerWon => m_playerWon;

    public void CheckWinConditions()
    {
        if (GameHasEnded) return;
        // In a match set up without enemies, neither losing all glubs nor the absence of bots ends
        // it; only a forfeit or enough glubs can.
        var noEnemies = Override is { numEnemies: 0 };
        if (MatchInfo.instance.forfeitedGame) OnGameEnd("forfeit", won: false, byAmount: false);
        var allBotsGone = !noEnemies;
        foreach (var player in m_playerManagers)
        {
            var info = player.playerInfo;
            if (info.human)
            {
                if (!noEnemies && player.GlubsCount <= 0) OnGameEnd("battle", won: false, byAmount: false);
            }
            else
            {
                // A single bot with glubs left makes this false for good.
                allBotsGone &= player.GlubsCount <= 0;
            }

            // This holds for bots too, and one that gets there means defeat for the human. If
            // several reach their goal in the same pass, the first in the list decides.
            if (player.GlubsCount >= GlubsToWin(info)) OnGameEnd("points", won: info.human, byAmount: true);
        }

        // If the bots are gone as well, the call further down finds the match already ended and is
        // only logged.
        if (GameHasEnded)
        {
            PauseGame(true);
            CamController.instance?.SetPinchEnable(false);
        }

        // This victory comes after the pause and so does without it: the winners go on celebrating.
        if (allBotsGone) OnGameEnd("battle", won: true, byAmount: false);
    }

    /// <summary>The first reason counts; others in the same frame come too late.</summary>
    public void OnGameEnd(string reason, bool won, bool byAmount)
    {
        if (GameHasEnded)
        {
            Game.Log.Write($"Game trying to finish again, omitting this result. Won? {won}");
            return;
        }

        m_resultReason = reason;
        var metagame = MetagameInfo.Instance;
        if (won && !IsTutorial) metagame.winStreak++;
        if (metagame.IsLeaderboardMatch) LeaderboardManager.Instance.OnLeaderboardMatchEnded(won);
        m_playerWon = won;
        RegisterMMRResult();
        // Outside the tutorial, MatchInfo has just been given the final counts and the forfeit, so
        // the rank is read after that.
        var rank = MatchInfo.instance.GetHumanPlayerRank();
        OnMatchEnded?.Invoke(rank, byAmount);
        GameHasEnded = true;
        // Before the reward, which is that of the stage just played.
        Game.Scenes.FindFirst<BaseTutorialBattleProcessor>()?.OnPlayerWin();
        SendCompleteEvent(rank);
        // Cleared only after SendCompleteEvent, so code called from there still sees the streak as
        // it stood before the defeat.
        if (!won) metagame.winStreak = 0;
        if (HumanPlayer is not { } human) return;
        EventManager.Instance.Raise(new MatchPlayed
        {
            victory = won,
            humanPlayerRank = rank,
            isTutorial = IsTutorial,
            glubsAmount = human.GlubsCount,
            enemiesGlubsAmount = [.. m_playerManagers.Where(player => player.index != human.index).Select(player => player.GlubsCount)],
            playersDamaged = human.PlayersDamaged.Count,
            glubRaceId = human.GlubRaceID,
        });
    }

    /// <summary>
    /// Trophies for the race, coins for the place, points for the contest. Who gives up gets only the points of a defeat, and
    /// can lose trophies.
    /// </summary>
    public static Reward GetMatchReward(int playerRank, bool forfeitedGame)
    {
        var metagame = MetagameInfo.Instance;
        var race = metagame.PlayerGlubSelected;
        var spread = RewardMasterySettings.GetSpread();
        var trophies = RewardMasterySettings.GetResultTrophies(MasteryManager.GetMasteryInfo(race)?.maxReachedLevel ?? 0, won: playerRank == 0);
        // The random part goes in before the adjustment, so GetAdjustedPoints works on the sum of
        // both.
        trophies = MasteryManager.GetAdjustedPoints(race, trophies + Runtime.Current.Random.Range(-spread, spread + 1));
        var reward = Reward.Empty;
        // Giving up can cost trophies but not earn them: 8 becomes 0, while -5 stays -5.
        reward.AddTrophies(forfeitedGame ? Math.Min(0, trophies) : trophies);
        reward.SetCurrency(CurrencyType.Soft,
            forfeitedGame ? 0 : metagame.WorldsData.GetEarningsSoftCurrency(metagame.GetHighestUnlockedWorldId(), playerRank));
        if (metagame.IsLeaderboardMatch)
        {
            reward.SetCurrency(CurrencyType.LeaderboardPoint,
                LeaderboardManager.GetPointsForWinstreak(won: playerRank == 0, LeaderboardManager.Instance.GetWinstreak()));
        }

        return reward;
    }

    void RegisterMMRResult()
    {
        if (!IsTutorial)
            MatchInfo.instance.RegisterMatchResult(m_playerManagers.ConvertAll(player => (player.index, player.GlubsCount)), MatchInfo.instance.forfeitedGame);
    }

    void SendCompleteEvent(int rank)
    {
        AnalyticsController.Instance.OnMatchPlayed(IsTutorial);
        var metagame = MetagameInfo.Instance;
        if (!IsTutorial) GlubPassSeasonManager.OnMatchCompleted();
        // Compared as text, so it has to match the reason that CheckWinConditions passes on a
        // forfeit.
        var forfeited = m_resultReason == "forfeit";
        // Worked out once and handed on: GetMatchReward draws a random number, so a second call
        // could report other trophies than those saved.
        var reward = IsTutorial ? TutorialReward(metagame.PreviousTutorialEntry) : GetMatchReward(rank, forfeited);
        metagame.SaveCachedReward(reward);
        metagame.PlayerProgress.OnMatchCompleted(reward, m_playerWon && !forfeited, IsTutorial);
        if (rank == 0 && !IsTutorial) PiggyBankController.instance.OnMatchEnded(debugFillPiggy: false);
        ReportMatch(reward);
    }

    /// <summary>
    /// The stage fixes these amounts, whatever the rank; without a stage both are 0.
    /// </summary>
    static Reward TutorialReward(TutorialSettings? stage)
    {
        var reward = Reward.Empty;
        reward.AddCurrency(CurrencyType.Soft, stage?.forcedSoftCurrencyWon ?? 0);
        reward.AddTrophies(stage?.forcedTrophiesWon ?? 0);
        return reward;
    }
}
