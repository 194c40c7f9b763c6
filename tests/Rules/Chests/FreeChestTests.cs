/*
 * Tests the countdown to the next free chest. Pass moves the clock and then lets the game run,
 * rest or merely draw a frame, and the seconds left must follow the clock in all three cases,
 * without going below zero or above one period.
 */
namespace Tumbloo.Tests;

public sealed class FreeChestTests
{
    const int Period = 4 * 3600;

    static int SecondsLeft => TimersManager.Instance.SecondsLeft(TimerId.FreeChest);

    [Fact]
    public void The_next_one_comes_after_its_time_whether_the_game_runs_rests_or_sleeps()
    {
        using var game = new TestGame();
        _ = MetagameInfo.Instance;
        // AddIfAbsent leaves a value alone that is already there.
        LocalSettings.Update(GachaSettings.GetFreeBoxTimerKey(), Period, LocalSettings.UpdateMode.AddIfAbsent);
        AppController.Create();
        Assert.True(GachaManager.IsFreeBoxReady());
        ShopManager.Instance.OnFreeBoxCollected();
        Assert.Equal((false, Period), (GachaManager.IsFreeBoxReady(), SecondsLeft));

        Pass(10, () => game.Play(10));
        Pass(1000, () => game.Minimise(1000));
        game.Frame();
        // 10 seconds of play and 1000 minimised have gone by.
        Assert.Equal(Period - 1010, SecondsLeft);
        // The machine slept, with the game open.
        Pass(2000, game.Frame);
        Assert.Equal(Period - 3010, SecondsLeft);
        // Past the end.
        Pass(Period, game.Frame);
        game.Frame();
        Assert.Equal((true, 0), (GachaManager.IsFreeBoxReady(), SecondsLeft));

        // Whoever sets the clock back waits no longer than others.
        ShopManager.Instance.OnFreeBoxCollected();
        // Without a limit the wait would grow by these 100,000 seconds.
        Pass(-100_000, game.Frame);
        Assert.Equal(Period, SecondsLeft);

        // The clock is moved first, so that the frames run by play already see the new time.
        void Pass(int seconds, Action play)
        {
            game.Now = game.Now.AddSeconds(seconds);
            play();
        }
    }
}
