/*
 * Runs real matches, or single rules of them, in a headless game and checks how they end, what
 * water and gravity do, and how ratings change. Most tests build a MatchGame, set creature counts
 * or settings by hand, let time pass with Play and then read MatchGame.Match, MatchInfo and the
 * scene. Those are reached statically, so a game has to exist before they are touched, and each
 * test disposes its own. Nothing takes effect until time is played, which is why every change to a
 * match is followed by Play before the assertions.
 */
using Engine;
using KEventManager;
using Tumbloo.Bench;
using Tumbloo.GameEvents;
using static Tumbloo.GlubRaceID;

namespace Tumbloo.Tests.Play;

public sealed class MatchTests
{
    /// <param name="counts">The player's creatures, then the opponents'.</param>
    [Theory]
    [InlineData(new[] { 50, 3, 7 }, 0, false, "points", true, 0, true)]
    [InlineData(new[] { 48, 3, 7 }, 2, false, "points", true, 0, true)]
    [InlineData(new[] { 40, 45, 7 }, 10, false, "points", true, 1, true)]
    [InlineData(new[] { 4, 3, 50 }, 0, false, "points", false, 1, true)]
    [InlineData(new[] { 0, 3, 0 }, 0, false, "battle", false, 1, true)]
    [InlineData(new[] { 5, 0, 0 }, 0, false, "battle", true, 0, false)]
    [InlineData(new[] { 20, 3, 7 }, 0, true, "forfeit", false, 2, true)]
    [InlineData(new[] { 20, 3, 7 }, 0, false, "", false, 0, false)]
    public void Matches_end_for_one_reason(int[] counts, int less, bool forfeits, string reason, bool won, int rank, bool paused)
    {
        // Fifty creatures win by "points", less the player's lessGlubsToWin: with 2 off, 48 are
        // enough. Rank is separate, counted from 0 by creatures: 40 win with 10 off, yet rank 1
        // behind an opponent's 45. Whoever forfeits with 20 against 3 and 7 still comes last, at
        // rank 2.
        using var game = new MatchGame(Origin, Origin, Blob);
        var ends = new List<MatchPlayed>();
        EventManager.Instance.AddListener<MatchPlayed>(ends.Add);
        for (var i = 0; i < counts.Length; i++) MatchGame.Player(i).GlubsCount = counts[i];
        MatchGame.Player(0).playerInfo.lessGlubsToWin = less;
        if (forfeits) MatchGame.Match.ForfeitGame();
        game.Play(0.1);

        var match = MatchGame.Match;
        Assert.Equal((reason, won, paused, reason != ""), (match.ResultReason, match.PlayerWon, match.IsPaused, match.GameHasEnded));
        // An undecided match has raised no MatchPlayed and stored no result, so the checks below
        // would fail for it.
        if (reason == "") return;
        Assert.Equal((won, rank), (Assert.Single(ends).victory, MatchInfo.instance.GetHumanPlayerRank()));
        // The history follows the rank and not the victory: the player who wins with 40 against 45
        // gets a "D".
        Assert.Equal(rank == 0 ? "V" : "D", game.Game.Runtime.Preferences.ReadText(MatchPreparer.playerMatchesHistoryKey));
        // A reward has to be cached even after a forfeit, or the call on it would throw; there it
        // just holds no soft currency.
        Assert.Equal(reason != "forfeit", MetagameInfo.Instance.GetCachedReward()!.GetCurrency(CurrencyType.Soft) > 0);
    }

    /// <summary>Who has lost isn't first, even if nobody is left at all.</summary>
    [Theory]
    [InlineData(50, 0, "points", true, 0)]
    [InlineData(50, 53, "points", true, 1)]
    [InlineData(0, 0, "battle", false, 1)]
    public void The_second_of_two_ends_is_refused(int count, int other, string reason, bool won, int rank)
    {
        // Both ends come due in the same moment. With 50 against 0 the points count before the
        // empty opponent does, and with 50 against 53 the player wins although rank 1 shows the
        // other ahead.
        using var game = new MatchGame(Origin, Origin);
        MatchGame.Player(0).GlubsCount = count;
        MatchGame.Player(1).GlubsCount = other;
        game.Play(0.1);
        Assert.Equal((reason, won, rank), (MatchGame.Match.ResultReason, MatchGame.Match.PlayerWon, MatchInfo.instance.GetHumanPlayerRank()));
        Assert.Empty(game.Game.TakeErrors());
    }

    [Fact]
    public void Water_drowns_whom_it_covers_and_carries_swimmers_for_a_while()
    {
        using var game = new MatchGame(Origin, Origin);
        var swimmer = MatchGame.Player(1);
        (swimmer.playerInfo.floatingGlubs, swimmer.playerInfo.floatingTime) = (true, 3);
        var water = game.Game.Runtime.Scenes.FindFirst<WaterSuddenDeathController>()!;
        // It waits below the arena; 2 seconds later it stands 2 above the ground.
        water.ForceIncreaseWaterLevel(2, 2 - water.GetWaterBodyBounds().Max.Y);
        // The 2.2 seconds cover the 2 of the rise but stay under the swimmer's floatingTime of 3;
        // a longer run would test something else.
        game.Play(2.2);
        Assert.Equal((0, 1), (MatchGame.Player(0).GlubsCount, swimmer.GlubsCount));
        Assert.True(swimmer.FirstGlub!.Object.Position.Y > 1);
    }

    [Fact]
    public void The_clock_calls_the_water_once()
    {
        using var game = new MatchGame(Origin, Origin);
        // Set before the timer joins the scene. After 0.5 s 61.5 are left, shown rounded down as
        // 01:01; after 61.5 s half a second is left, so the label reads 00:00 while the event is
        // still to come.
        Temp.Settings.general!.suddenDeathTimer.secondsValue = 62;
        var (calls, clock) = (0, new Label());
        EventManager.Instance.AddListener<SuddenDeathStarted>(_ => calls++);
        game.Game.Add(new SceneObject("Countdown") { Components = { new SuddenDeathTimer { TimerText = clock } } });
        game.Play(0.5);
        Assert.Equal("01:01", clock.Text);
        game.Play(61);
        Assert.Equal((0, "00:00"), (calls, clock.Text));
        // This runs 1.5 seconds past zero, so a clock that called again in each frame would be
        // counted more than once.
        game.Play(2);
        Assert.Equal(1, calls);
        Assert.True(game.Game.Runtime.Scenes.FindFirst<WaterSuddenDeathController>()!.IsStarted);
    }

    [Fact]
    public void A_second_arena_or_match_goes_before_it_begins()
    {
        using var game = new MatchGame(Origin, Origin);
        game.Game.Add(new SceneObject("Moon") { Components = { new Arena { ArenaID = "Moon", StartingSpots = new(), Gravity = new(0, -1) } } });
        game.Game.Add(new SceneObject("Second match") { Components = { new GameManager() } });
        game.Play(0.1);
        // The Moon would have brought a gravity of -1 and the second GameManager further players;
        // the values of the first arena and its two players must stand.
        Assert.Equal(-9.81f, game.Game.Runtime.Physics.Gravity.Y);
        Assert.Equal(2, game.Game.Runtime.Scenes.All<PlayerManager>().Count());
        Assert.Equal("Field", Arena.Instance!.ArenaID);
    }

    [Fact]
    public void Gravity_is_the_arenas_own_unless_something_weakens_it()
    {
        using var game = new TestGame();
        // The weakest pull still running wins: -2 until 0.5 s, then -4 until 1 s, then the arena's
        // own -8. The -20 runs until 2 s but is stronger than -8, so it doesn't show. Samples are
        // taken at 0.2, 0.7 and 1.3 s.
        var gravity = new GravityController(new(0, -8));
        gravity.Alter(-4, 1);
        gravity.Alter(-2, 0.5f);
        gravity.Alter(-20, 2);
        List<float> seen = [];
        foreach (var seconds in (double[])[0.2, 0.5, 0.6])
        {
            // The small tolerance keeps a rounding remainder from adding one step too many.
            for (var left = seconds; left > 1e-6; left -= Clock.StepSeconds)
            {
                game.Frame();
                // The controller isn't part of the scene, so it has to be updated by hand after
                // each frame.
                gravity.Update();
            }

            seen.Add(game.Runtime.Physics.Gravity.Y);
        }

        Assert.Equal([-2, -4, -8], seen);
    }

    /// <summary>With divisor and dividend 1, a scale of 400 and a cap of 50.</summary>
    [Theory]
    [InlineData(true, 1200, 1000, 48.05f)]
    [InlineData(false, 1200, 1000, -50)]
    [InlineData(true, 1000, 1000, 0)]
    [InlineData(false, 1000, 1000, 0)]
    public void Ratings_move_with_the_distance(bool victory, float elo, float enemies, float change)
    {
        using var game = new TestGame();
        var settings = Temp.Settings.matchMaking!;
        (settings.defaultWinninfProbabilityDivisor, settings.defaultWinninfProbabilityDividend, settings.mmrSpeedMultiplier,
            settings.mmrDeltaCap) = (1, 1, 1, 50);
        // The figures fit a chance to win of 1 / (1 + 10^(-200/400)) = 0.76. A victory brings 0.24
        // times the distance of 200, or 48.05; a defeat would cost 152 and is cut to 50. Equal
        // ratings have no distance and move nothing.
        Assert.Equal(change, MatchInfo.CalculateSkillDelta(victory, elo, enemies, 400), 0.01f);
        // With equal ratings and a scale of 0 a plain division would be 0 / 0, which is NaN; the
        // answer has to stay 0.
        Assert.Equal(0, MatchInfo.CalculateSkillDelta(victory, elo, elo, mmrDiffScale: 0));
    }

    [Theory]
    [InlineData(11, MatchKind.Random)]
    [InlineData(12, MatchKind.Equal)]
    public void Whole_matches_run_to_their_end_and_nobody_sleeps(int seed, MatchKind kind)
    {
        using var game = new TestGame(seed);
        game.OpenMenu();
        // The second match runs in the same game, so whatever the first leaves behind would show
        // here.
        for (var i = 0; i < 2; i++)
        {
            var result = new SimulatedMatch(game.Runtime, new(kind)).Play();
            Assert.True(result.HasEnded);
            Assert.DoesNotContain(result.Seats, seat => seat.IsAsleep);
        }

        // That everybody drowns at once is no fault.
        Assert.All(game.TakeErrors(), error => Assert.Contains("finish again", error.Text));
    }
}
