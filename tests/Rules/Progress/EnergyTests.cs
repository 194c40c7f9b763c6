/*
 * Checks that energy comes back with time and matches and is spent by playing. EnergyManager reads
 * the stored text on first use, so PlayerGame gets it beforehand. The wall clock, game.Now, is
 * moved apart from the steady time that Play and Minimise let pass, so a sleeping machine can be
 * played as well.
 */
using Engine;
using Tumbloo.GameEvents;

namespace Tumbloo.Tests;

public sealed class EnergyTests
{
    static EnergyManager Energy => EnergyManager.Instance;

    // 10 points at most, one every 600 seconds; the test's clock stands at noon in UTC.
    [Theory]
    [InlineData(3, "2026-05-04T11:35:00+00:00", 6, 300)]
    [InlineData(3, "2026-05-04T13:35:00.0000000+02:00", 6, 300)]
    [InlineData(3, "2026-05-04T12:00:00Z", 4, 600)]
    [InlineData(3, "2026-05-04T12:01:40Z", 3, 100)]
    [InlineData(3, "2026-05-05T12:00:00Z", 3, 600)]
    [InlineData(9, "2026-05-04T11:00:00Z", 10, 0)]
    [InlineData(3, "0001-01-01T00:00:00", 10, 0)]
    [InlineData(12, "0001-01-01T00:00:00", 10, 0)]
    public void Comes_back_while_the_game_is_closed(int stored, string due, int energy, int secondsLeft)
    {
        // The stored time is when the next point is due. With 3 points and 11:35, points come at
        // 11:35, 11:45 and 11:55, which makes 6 and leaves 300 seconds until 12:05. A time a day
        // ahead is cut to one interval of 600.
        using var game = new PlayerGame(preferences => preferences.WriteText("energy", $$"""{"energy":{{stored}},"replenishTimestamp":"{{due}}"}"""));
        // The second round shows that calculating again gives no point twice.
        for (var i = 0; i < 2; i++)
        {
            Assert.Equal((energy, secondsLeft), (Energy.currentEnergy, Energy.ReplenishSeconds()));
            Energy.RecalcAfterOffline();
        }
    }

    [Fact]
    public void Matches_cost_it_and_time_gives_it_back_whether_the_game_runs_rests_or_sleeps()
    {
        using var game = new PlayerGame();
        AppController.Create();
        Assert.Equal((10, 10), (Energy.currentEnergy, Energy.energyGainedOverall));
        Energy.SpendEnergy(8);
        Assert.Equal((2, 600, 8), (Energy.currentEnergy, Energy.ReplenishSeconds(), Energy.energySpentOverall));
        // More than the 2 that are left: an error is logged and nothing is taken.
        Energy.SpendEnergy(3);
        Assert.Single(game.Game.TakeErrors());

        for (var i = 0; i < 300; i++) Pass(1, () => game.Game.Play(1));
        Assert.Equal((2, 300), (Energy.currentEnergy, Energy.ReplenishSeconds()));
        Pass(1000, () => game.Game.Minimise(1000));
        // Of the 1000 seconds, 300 bring the third point and 600 the fourth. The other 100 count
        // towards the next, which leaves 500.
        Assert.Equal((4, 500), (Energy.currentEnergy, Energy.ReplenishSeconds()));
        // The machine slept: its steady clock stood still.
        Pass(600, () => game.Game.Minimise(0));
        Assert.Equal((5, 500), (Energy.currentEnergy, Energy.ReplenishSeconds()));
        // Again, but with the game open.
        Pass(600, game.Game.Frame);
        Assert.Equal((6, 500), (Energy.currentEnergy, Energy.ReplenishSeconds()));

        // A victory and a defeat together bring two points.
        KEventManager.EventManager.Instance.Raise(new MatchPlayed { victory = true });
        KEventManager.EventManager.Instance.Raise(new MatchPlayed());
        Assert.Equal(8, Energy.currentEnergy);

        void Pass(int seconds, Action play)
        {
            // The wall clock moves first, so that the frames played afterwards already see the new
            // time.
            game.Game.Now = game.Game.Now.AddSeconds(seconds);
            play();
        }
    }
}
