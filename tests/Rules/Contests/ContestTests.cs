/*
 * Follows a player through contests while the clock jumps, runs slow, goes back or is not yet
 * confirmed. GoTo moves the time in a running game, whereas Restart builds a new manager that
 * knows only the saved record. When a contest ends, its result waits in pendingRewards until it is
 * claimed, and points and streak start afresh for the next one. With ContestGame's contests,
 * "first" runs from hour 0 to 144 and "second" from 145 to 289.
 */
using static Tumbloo.Tests.ContestGame;

namespace Tumbloo.Tests;

/// <summary>When contests begin and end, and what the player gets for them, whatever the clock does.</summary>
public sealed class ContestTests : IDisposable
{
    readonly ContestGame m_game = new();

    public void Dispose() => m_game.Dispose();

    /// <summary>
    /// The steps are pairs of an hour and the id that must run then, with an empty id for none. In
    /// the last story hour 5 lies within the first contest, but that one was closed at 144.5 and
    /// stays closed.
    /// </summary>
    [Theory]
    [InlineData("The next one begins while the computer sleeps", 150.0, "second")]
    [InlineData("There is a break between them", 144.5, "", 145.0, "second")]
    [InlineData("Nobody plays for long", 1000.0, "")]
    [InlineData("The clock is put back before the first, and then right", -5.0, "", 5.0, "first")]
    [InlineData("The clock is put back after an end: what has paid doesn't run again", 144.5, "", 5.0, "", 146.0, "second")]
    public void Runs_by_the_clock(string story, params object[] steps)
    {
        foreach (var step in steps.Chunk(2))
        {
            m_game.GoTo((double)step[0]);
            Assert.True((string)step[1] == Manager.GetCurrentLeaderboardID(), $"{story}: {Manager.GetCurrentLeaderboardID()} runs at {step[0]}.");
        }
    }

    /// <summary>
    /// These dates lie at the two ends of what DateTime can hold, so adding a margin or the five
    /// hours of the time zone to them could overflow. Parsing, choosing the contest and playing a
    /// match must all cope with that.
    /// </summary>
    [Fact]
    public void One_may_run_always()
    {
        var always = new LeaderboardEvent { id = "always", start_time = "0001-01-01", end_time = "9999-12-31T23:59:59Z" };
        m_game.Game.Now = Start.AddHours(1000).ToOffset(TimeSpan.FromHours(5));
        Assert.True(always.ParseTimes());
        Manager.TakeContests([always]);
        PlayMatch(won: true);
        Assert.Equal("always", Manager.GetCurrentLeaderboardID());
    }

    [Fact]
    public void Countdowns_that_run_out_early_are_set_again()
    {
        // The break is shortened to 0.001 hours, which is 3.6 seconds, and the game begins 0.36
        // seconds before the end of the first contest. Both changes thus fall within the ten
        // passes.
        m_game.Contests[1].SetStartTime(Start.AddHours(144.001).DateTime);
        m_game.GoTo(143.9999);
        var seen = new List<string>();
        for (var second = 0; second < 10; second++)
        {
            m_game.Game.Play(1);
            // The clock gets only 0.9 seconds for each second played. A countdown in played time
            // runs out before its moment has come and has to be set again for the rest.
            m_game.Game.Now += TimeSpan.FromSeconds(0.9);
            if (seen.LastOrDefault() != Manager.GetCurrentLeaderboardID()) seen.Add(Manager.GetCurrentLeaderboardID());
        }

        Assert.Equal(["first", "", "second"], seen);
    }

    /// <summary>
    /// Without a confirmed time the manager keeps the contest it has, even though the clock shows
    /// hour 150. The synchronising event makes it look again.
    /// </summary>
    [Fact]
    public void Nothing_changes_until_the_server_has_told_the_time()
    {
        m_game.Clock.IsProtected = false;
        m_game.GoTo(150);
        Assert.Equal("first", Manager.GetCurrentLeaderboardID());
        m_game.Clock.IsProtected = true;
        m_game.Clock.Synchronise();
        Assert.Equal("second", Manager.GetCurrentLeaderboardID());
    }

    [Fact]
    public void Reminders_follow_the_contest_even_on_a_wrong_clock()
    {
        Temp.Settings.data.notification = [.. Enum.GetNames<LocalNotificationsId>().Select(id => new KModules.GameConfiguration.ConfigLoader.Notification { id = id })];
        // The trusted time is three hours ahead of the device, but reminders are set in device
        // time, so each comes three hours earlier there. The end at 144 becomes 141, and its
        // reminder comes 12 hours before, at 129.
        m_game.Clock.Ahead = TimeSpan.FromHours(3);
        m_game.GoTo(1);
        var reminders = m_game.Game.Runtime.Notifications.Pending.ToDictionary(reminder => reminder.Data, reminder => (reminder.At - Start).TotalHours);
        Assert.Equal(144 - 3 - 12, reminders["LeaderboardEndSoon"], 0.01);
        Assert.Equal(145 - 3, reminders["LeaderboardStart"], 0.01);
        // The first day of tokens began at hour 1, so the next ones are due at 25.
        Assert.Equal(24 + 1 - 3, reminders["LeaderboardDailyTokens"], 0.01);
    }

    /// <summary>
    /// The player isn't first at the beginning, so the place must come from the hundred wins. The
    /// first two bring 10 points each, the next two 15 and the other 96 bring 20, together 1970.
    /// PlayMatch spends no tokens, hence the 5 that are left.
    /// </summary>
    [Fact]
    public void The_prize_is_that_of_the_place_at_the_end()
    {
        Assert.NotEqual(0, Manager.GetCurrentLeaderboardState().playerPosition);
        for (var i = 0; i < 100; i++) PlayMatch(won: true);
        m_game.GoTo(150);
        var result = Assert.Single(Saved.pendingRewards);
        Assert.Equal((0, 2 * 10 + 2 * 15 + 96 * 20, 5), (result.resultPlace, result.resultPoints, result.remainingTokens));
        Assert.Equal(1000, result.reward!.GetCurrency(CurrencyType.Soft));
    }

    /// <summary>
    /// Places count from 0, the positions of the prizes from 1, and a prize reaches up to the one
    /// before it. Position 3 therefore covers places 1 and 2, and place 5 gets nothing.
    /// </summary>
    [Fact]
    public void Each_place_has_its_own_prize()
    {
        var prizes = Enumerable.Range(0, 6).Select(place => LeaderboardManager.GetRewardForPlace(m_game.Contests[0], place));
        Assert.Equal(["1000 Soft", "10 Hard", "10 Hard", "Free gacha", "Free gacha", null], prizes.Select(prize => prize?.GetFullString()));
    }

    [Fact]
    public void Competitors_rest_when_the_contest_is_over()
    {
        PlayMatch(won: true);
        m_game.Restart(144);
        var place = Assert.Single(Saved.pendingRewards).resultPlace;
        Assert.Empty(Saved.bots!.bots!);
        // Ten names give places 0 to 9. A single win ends in the lower half because the
        // competitors' matches up to the end count, although the game was closed meanwhile.
        Assert.InRange(place, 5, 9);
    }

    [Fact]
    public void Each_contest_pays_once_however_many_results_wait()
    {
        // Both contests end, then the clock goes back into the second and the game is restarted
        // after it. Neither may add another result.
        m_game.GoTo(150);
        m_game.GoTo(300);
        m_game.GoTo(150);
        m_game.Restart(300);
        Assert.Equal(["first", "second"], Saved.pendingRewards.ConvertAll(result => result.leaderboardId));

        m_game.Contests.Add(Contest("third", 290));
        m_game.GoTo(301);
        PlayMatch(won: true);
        while (Saved.pendingRewards is [var result, ..]) Manager.OnRewardsClaimed(result);
        // Claiming old results must not touch the running contest: the 10 points won before it are
        // still there after the restart.
        m_game.Restart(302);
        Assert.Equal(("third", 10), (Manager.GetCurrentLeaderboardID(), Points));
    }

    /// <summary>
    /// One of the five tokens is left after spending 4. The welcome stays owed across restarts
    /// until OnWelcomePopupShown records it.
    /// </summary>
    [Fact]
    public void A_new_start_of_the_game_keeps_points_and_tokens_and_owes_the_welcome()
    {
        PlayerGame.Hub.CurrencyManager.TryToSpend(CurrencyType.LeaderboardToken, 4, "", "");
        PlayMatch(won: true);
        m_game.Restart(2);
        Assert.Equal((10, 1, 1), (Points, Tokens, Manager.GetWinstreak()));
        Assert.True(Manager.NeedToShowWelcomePopup);
        Manager.OnWelcomePopupShown();
        m_game.Restart(3);
        Assert.False(Manager.NeedToShowWelcomePopup);
    }

    /// <summary>
    /// The wrong clock leads into "older", which has points and a streak of its own, while those of
    /// "first" are set aside. At hour 3 they come back; at hour 150 "first" is over as well, and
    /// its 20 points go into its result. Two wins bring 10 points each, so points / 10 is also the
    /// expected streak.
    /// </summary>
    [Theory]
    [InlineData(3, "first", 20, "older")]
    [InlineData(150, "second", 0, "older,first")]
    public void A_clock_that_was_wrong_for_a_while_costs_no_points(double hour, string running, int points, string results)
    {
        m_game.Contests.Insert(0, Contest("older", -145));
        PlayMatch(won: true);
        PlayMatch(won: true);
        m_game.Restart(-100);
        Assert.Equal(("older", 0, 0), (Manager.GetCurrentLeaderboardID(), Points, Manager.GetWinstreak()));
        PlayMatch(won: true);
        m_game.Restart(hour);
        Assert.Equal((running, points, points / 10, 5), (Manager.GetCurrentLeaderboardID(), Points, Manager.GetWinstreak(), Tokens));
        Assert.Equal(results, string.Join(',', Saved.pendingRewards.Select(result => result.leaderboardId)));
        Assert.Equal(9, Saved.bots!.bots!.Count);
        // What was set aside is used up once its contest has returned or been settled.
        Assert.Empty(Saved.leftLeaderboards);
        if (running == "second") Assert.Equal(20, Saved.pendingRewards[^1].resultPoints);
    }

    /// <summary>
    /// While a match is being played the change of contest waits, so no result exists at hour 146.
    /// The end of the match first adds its 10 points to "first" and then lets "second" begin.
    /// </summary>
    [Fact]
    public void A_match_counts_for_the_contest_in_which_it_began()
    {
        BeginMatch();
        m_game.GoTo(146);
        Assert.Empty(Saved.pendingRewards);
        EndMatch(won: true);
        Assert.Equal(10, Assert.Single(Saved.pendingRewards).resultPoints);
        Assert.Equal(("second", 0), (Manager.GetCurrentLeaderboardID(), Points));
        // The streak of a contest that is over can't be bought back.
        Assert.Equal(0, Manager.GetPreviousWinstreak());
    }

    /// <summary>
    /// Days are counted from hour 1, so the first tokens are due at 25 and the next at 49, not 24
    /// hours after the visit at 30. At 97 several days have passed, but only one portion of 3 is
    /// given. Going back to 73 starts a new day there, which ends at 97.
    /// </summary>
    [Fact]
    public void A_day_brings_tokens_once()
    {
        Assert.Equal(5, Tokens);
        Visit(24.9, 5);
        Visit(30, 8);
        // A second popup that was opened meanwhile.
        TokenManager.RefillDailyTokens(3);
        Assert.Equal(8, Tokens);
        // The next ones come at the usual time of day, and missed days bring nothing.
        Visit(48.9, 8);
        Visit(97, 11);
        // The day begins again, and another must pass.
        Visit(73, 11);
        Visit(96.9, 11);
        Visit(97, 14);

        void Visit(double hour, int tokens)
        {
            m_game.GoTo(hour);
            if (TokenManager.ShouldGiveDailyTokens(out var given)) TokenManager.RefillDailyTokens(given);
            Assert.Equal(tokens, Tokens);
        }
    }

    [Fact]
    public void Points_grow_with_the_streak()
    {
        var points = new List<int>();
        foreach (var won in new[] { true, true, true, true, true, false, true })
        {
            var before = Points;
            PlayMatch(won);
            points.Add(Points - before);
        }

        Assert.Equal([10, 10, 15, 15, 20, 3, 10], points);
        // For streaks of 0 to 4 this is the number of wins at which the next tier begins: 3, and
        // from a streak of 3 on, 5.
        Assert.Equal([3, 3, 3, 5, 5], Enumerable.Range(0, 5).Select(LeaderboardManager.GetNextMultiplierWinsAmount));
    }

    /// <summary>
    /// With no tiers each streak counts as the highest and a win brings the plain 10 points. The
    /// errors logged on the way may only be about the missing list.
    /// </summary>
    [Fact]
    public void Survives_settings_without_tiers_and_a_break_without_contest()
    {
        Temp.Settings.leaderboard!.winstreakMultipliers.Clear();
        m_game.GoTo(144.5);
        Assert.Equal(0, Manager.GetDaysLeft());
        Assert.True(LeaderboardManager.IsMaximumWinstreakMultiplier(0));
        Assert.Equal(10, LeaderboardManager.GetPointsForWinstreak(won: true, 1));
        Assert.All(m_game.Game.TakeErrors(), error => Assert.Contains("multipliers list", error.Text));
    }
}
