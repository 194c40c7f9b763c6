/*
 * Checks the simulated competitors of a contest: when they play, how many there are and when they
 * stop. They are brought up to date when the leaderboard's state is asked for, so the tests set
 * the clock, call GetCurrentLeaderboardState and then look into the saved record.
 */
using static Tumbloo.Tests.ContestGame;

namespace Tumbloo.Tests;

public sealed class CompetitorTests : IDisposable
{
    readonly ContestGame m_game = new();

    static List<LeaderboardBotState> Bots => Saved.bots!.bots!;

    public void Dispose() => m_game.Dispose();

    [Fact]
    public void Plays_what_is_due_once()
    {
        m_game.GoTo(10);
        Manager.GetCurrentLeaderboardState();
        var bot = Bots[1];
        // The bot's own plans are replaced by a single session that is due now. The first look
        // plays one match of it and plans the next for three minutes later; the other looks find
        // nothing due.
        var now = ProtectedTime.Instance.Now;
        (bot.futureSessions, bot.futureMatches) = ([new() { date = now }], []);
        var played = bot.won;
        for (var look = 0; look < 3; look++) Manager.GetCurrentLeaderboardState();
        Assert.Equal(played + 1, bot.won);
        Assert.Equal(now.AddMinutes(3), Assert.Single(bot.futureMatches).date);
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 0)]
    [InlineData(2, 1)]
    [InlineData(500, 499)]
    [InlineData(int.MaxValue, 999)]
    public void The_server_may_say_anything_about_their_number(int players, int competitors)
    {
        m_game.GoTo(144.5);
        m_game.Contests.Add(Contest("odd", 300, players: players));
        m_game.GoTo(301);
        // Without a list the next look creates the competitors anew. The number of players
        // includes the player, so 500 gives 499 of them, and 999 is the most.
        Saved.bots!.bots = null;
        var names = Manager.GetCurrentLeaderboardState().data.ConvertAll(entry => entry.playerName);
        // There are 419 names, and the player has none.
        Assert.Equal((competitors + 1, Math.Min(competitors, 419) + 1), (names.Count, names.Distinct().Count()));
    }

    [Theory]
    [InlineData(1, 0)]
    [InlineData(5, 2)]
    [InlineData(50, 12)]
    public void Whoever_comes_late_meets_competitors_who_have_begun(int hoursLate, int begun)
    {
        m_game.GoTo(145 + hoursLate);
        // The second contest begins at hour 145. Someone 5 hours late finds competitors who have
        // played for 2 hours, someone 50 hours late for 12.
        Assert.Equal(Start.AddHours(145 + begun).DateTime, Saved.bots!.lastUpdateDate);
    }

    [Fact]
    public void Nobody_plays_on_after_the_end()
    {
        // Only the clock is set, without GoTo, so the manager isn't told to change the contest and
        // the same competitors are looked at twice.
        m_game.Game.Now = Start.AddHours(144);
        var atTheEnd = Look();
        m_game.Game.Now = Start.AddYears(1);
        Assert.Equal(atTheEnd, Look());

        (DateTime, int) Look()
        {
            Manager.GetCurrentLeaderboardState();
            return (Saved.bots!.nextDayDate, Bots.Sum(bot => bot.won + bot.lost));
        }
    }
}
