/*
 * Checks a contest from joining to its end: the board, the daily tokens, the result and the saving
 * of a winning streak. The constructor opens the menu, skips the tutorial and unlocks everything.
 * Each test then calls TakePart, which hands the manager a running contest, and moves the game's
 * clock where days have to pass. Balances and streak are read back from the game's own managers,
 * which the screens change.
 */
using Engine;
using KEventManager;
using Tumbloo.GameEvents;

namespace Tumbloo.Tests.Screens;

public sealed class ContestScreenTests : IDisposable
{
    readonly TestGame m_game = new();

    public ContestScreenTests()
    {
        m_game.OpenMenu();
        MetagameInfo.Instance.ForceSkipTutorial();
        MetagameInfo.Instance.PlayerProgress.UnlockEverything();
    }

    Runtime Game => m_game.Runtime;

    static LeaderboardManager Manager => LeaderboardManager.Instance;

    static CurrencyManager Bank => MetagameInfo.Instance.CurrencyManager;

    public void Dispose() => m_game.Dispose();

    /// <summary>
    /// With up to three players each has a step, so there is no plate. Among 30, 1000 points put
    /// the player on the podium, while 0 points need the extra plate that keeps the own place in
    /// sight.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 1, false)]
    [InlineData(2, 1000, 2, false)]
    [InlineData(30, 1000, 3, false)]
    [InlineData(30, 0, 3, true)]
    public void The_player_stands_on_the_podium_or_always_in_sight(int players, int points, int steps, bool hasPlate)
    {
        TakePart(players);
        Bank.SetBalance(CurrencyType.LeaderboardPoint, points);
        StageSelection.instance!.OnLeaderboardButtonPressed();
        // The welcome hasn't been marked as shown here, so it comes before the board and has to be
        // pressed away.
        Press<LeaderboardInfoPopup>();
        m_game.Play(1);
        var board = Game.Scenes.FindFirst<LeaderboardVisual>()!;
        Assert.Equal(steps, board.TopPlates.Count(step => step.IsActive));
        // The podium takes the first three: 30 players leave 27 rows, and 1 or 2 leave none.
        Assert.Equal(Math.Max(0, players - 3), board.List.Content!.Children.Count);
        var plate = board.ParentContainer.Children.Cast<Control>().SingleOrDefault();
        Assert.Equal(hasPlate, plate != null);
        if (plate == null) return;
        // The last row is far below.
        Assert.Equal((plate.Height - board.List.Height) / 2, plate.Offset.Y, 0.5f);
        board.List.ScrollPosition = new(0, 0);
        m_game.Frame();
        // After scrolling, the plate may rise with its row but not sink below the lower edge. With
        // heights of 100 and 700, that edge would be at -300.
        Assert.True(plate.Offset.Y >= (plate.Height - board.List.Height) / 2);
    }

    [Fact]
    public void The_end_of_a_contest_closes_its_board_and_shows_the_result()
    {
        TakePart(10);
        // Marks the welcome as seen, so that the button leads straight to the board.
        Manager.OnWelcomePopupShown();
        StageSelection.instance!.OnLeaderboardButtonPressed();
        m_game.Play(1);
        Assert.Single(Game.Scenes.All<LeaderboardPopup>());
        // 48 hours go past the end, which is 30 hours after the start of the test.
        m_game.Now += TimeSpan.FromDays(2);
        m_game.PlayUntil(() => Game.Scenes.Find(GameScenes.Gacha) != null || GachaSceneLoad.IsSceneOpen);
        m_game.Play(1);
        Assert.Empty(Game.Scenes.All<LeaderboardPopup>());
    }

    [Fact]
    public void The_days_tokens_are_given_with_the_popup()
    {
        TakePart(10);
        Manager.OnWelcomePopupShown();
        // The trusted clock has gone on a little since the contest began, the device's stands still in tests.
        m_game.Now += TimeSpan.FromDays(1.1);
        // 26.4 hours have gone by: a day later, but still within the contest's 30 hours.
        m_game.Play(0.5);
        StageSelection.instance!.LoadPopup<DailyTokensPopup>("LeaderboardGetTokensPopup")!.SetTokensCount(3);
        m_game.Play(1);
        // Another thread tells the time, and whoever presses doesn't wait long for it.
        ProtectedTime.Instance.Synchronise();
        // The check of the time runs elsewhere and needs a while. Pressing before it has finished
        // could find the time still in doubt.
        m_game.PlayUntil(() => ProtectedTime.Instance.IsProtected && !ProtectedTime.IsTimeSkipDetected);
        Press<DailyTokensPopup>();
        m_game.PlayUntil(() => Bank.GetStoredAmount(CurrencyType.LeaderboardToken) > 5);
        // The popup's three come on top of five.
        Assert.Equal(8, Bank.GetStoredAmount(CurrencyType.LeaderboardToken));
    }

    /// <summary>
    /// A streak of 2 isn't worth an offer, 3 is offered and refused, 5 is offered and bought back.
    /// </summary>
    [Theory]
    [InlineData(2, false, false)]
    [InlineData(3, true, false)]
    [InlineData(5, true, true)]
    public void A_streak_that_was_worth_something_can_be_saved_until_the_player_leaves(int streak, bool isOffered, bool isSaved)
    {
        TakePart(10);
        MetagameInfo.Instance.PlayerProgress.UpdateLeaderboardWinsteak(streak);
        MetagameInfo.Instance.SetIsLeaderboardMatch(true);
        Manager.OnLeaderboardMatchEnded(won: false);
        MatchPreparer.Prepare();
        MatchInfo.instance.playersInfos!.Reverse();
        MetagameInfo.Instance.SaveCachedReward(new() { currencies = { [CurrencyType.LeaderboardPoint] = 3 } });
        // Exactly what saving the streak uses up, as the balances of 0 and 20 at the end show.
        Bank.SetBalance(CurrencyType.Hard, 20);
        Game.Scenes.Load(GameScenes.Result);
        m_game.PlayUntil(() => Game.Scenes.All<EndGameController>().Any());
        m_game.Play(3);
        var screen = Game.Scenes.FindFirst<EndGameController>()!;
        Assert.Equal(isOffered, screen.SaveWinstreakButton.IsActive);
        // Where saving is offered, the first press only brings the question.
        screen.OnClaimButtonPressed();
        m_game.Play(1);
        var question = Game.Scenes.FindFirst<RestoreWinstreakPopup>();
        Assert.Equal(isOffered, question != null);
        if (isSaved) question!.OnRestorePressed();
        else question?.OnNoPressed();
        m_game.Play(1);
        // After saving, the player is still on the screen and has to claim again. A refusal leaves
        // by itself.
        if (isSaved) screen.OnClaimButtonPressed();
        m_game.PlayUntil(() => Game.Scenes.Active.Name == GameScenes.StageSelect);
        // Saving keeps the streak and the 3 points won, for 20 of the hard currency. Otherwise
        // streak and points are 0 and the 20 remain.
        Assert.Equal(isSaved ? (streak, 0, 3) : (0, 20, 0), (Manager.GetWinstreak(), Bank.GetStoredAmount(CurrencyType.Hard), Bank.GetStoredAmount(CurrencyType.LeaderboardPoint)));
    }

    /// <summary>In a contest that ends tomorrow.</summary>
    void TakePart(int players)
    {
        // Began an hour ago, so it is active at once. The times are written in the round-trip
        // format and must be parsed before the manager gets the contest.
        var contest = new LeaderboardEvent { id = "contest", num_players = players, start_time = $"{m_game.Now.AddHours(-1):O}", end_time = $"{m_game.Now.AddHours(30):O}" };
        Assert.True(contest.ParseTimes());
        Manager.TakeContests([contest]);
        Assert.True(Manager.IsLeaderboardActive);
        m_game.Play(0.2);
    }

    /// <summary>
    /// The popup gets time to open before the press and to close after it. It must be the only one
    /// of its kind.
    /// </summary>
    void Press<T>() where T : SimplePopup
    {
        m_game.Play(0.5);
        Assert.Single(Game.Scenes.All<T>()).OkButton!.Click();
        m_game.Play(0.5);
    }
}
