/*
 * Checks the contests that the game makes for itself when no server is there, once through the
 * whole start of the game and once by reading the generated files. The files depend only on the
 * given time, so each run has the same contests.
 */
namespace Tumbloo.Tests;

public sealed class ServedContestTests
{
    // The second is farther than the server told when the game started.
    [Theory, InlineData(6), InlineData(40)]
    public void The_game_without_a_server_always_has_a_contest(int days)
    {
        using var game = new TestGame();
        game.OpenMenu();
        MetagameInfo.Instance.ForceSkipTutorial();
        MetagameInfo.Instance.PlayerProgress.UnlockEverything();
        LoadingController.Instance.SetLoadRoutine(LoadingController.Instance.LoadFlowNextScene);
        LoadingController.Instance.Load();
        game.PlayUntil(() => LeaderboardManager.Instance.IsLeaderboardActive);
        var first = LeaderboardManager.Instance.GetCurrentLeaderboardID();

        // The computer sleeps, and so does the steady clock; or the clock is put right.
        game.Now += TimeSpan.FromDays(days);
        // The id is empty during a break, so the wait goes on until another contest really runs.
        game.PlayUntil(() => LeaderboardManager.Instance.GetCurrentLeaderboardID() is var next && next != first && next != "");
        Assert.True(LeaderboardManager.Instance.NeedToShowResult);
    }

    [Fact]
    public void Every_contest_is_the_same_in_each_run_and_has_prizes_that_the_game_knows()
    {
        using var game = new TestGame();
        var files = EmbeddedContests.GetFiles(game.Now).ToList();
        var contests = OnlineConfig.Read(files).GetLeaderboardEvents();
        Assert.Equal(66, contests.Count);
        // Six days later the list has moved on by one: the first file is gone, a new one stands at
        // the end, and those between are unchanged.
        Assert.Equal(files.Skip(1), EmbeddedContests.GetFiles(game.Now.AddDays(6)).SkipLast(1));
        foreach (var contest in contests)
        {
            Assert.InRange(contest.GetBotsNumber(), 29, 49);
            // That is one hour less than six days.
            Assert.Equal(TimeSpan.FromHours(143), contest.GetEndTime() - contest.GetStartTime());
            // A prize of an unknown kind would turn into an empty reward, and a chest also needs
            // its row in the settings.
            Assert.All(contest.rewards, tier => Assert.False(OnlineReward.ToGameReward(tier.reward!, null).IsEmpty));
            Assert.All(contest.rewards.SelectMany(tier => OnlineReward.ToGameReward(tier.reward!, null).gachas), chest =>
                Assert.Contains(Temp.Settings.data.gachas, row => row.gachaName == chest));
        }
    }
}
