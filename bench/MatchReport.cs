/*
 * Turns the results of simulated matches into averages and shares on the console. Print gathers
 * the seats of all matches once, then hands the matches, the seats or both to one method for each
 * theme, and lists the early losers last. Nearly every percentage comes from Part, directly or
 * through Wins and Shares; WinsInOrder puts the seats of each match in some order and compares the
 * places in it. The code needs at least one match, at least three seats in each, and the player in
 * the first seat.
 */
namespace Tumbloo.Bench;

/// <summary>What many simulated matches say about the balance of the game.</summary>
static class MatchReport
{
    // Who is out by then has hardly played.
    const double Early = 40;

    const int ClearLead = 10;

    public static void Print(List<MatchResult> results)
    {
        var seats = results.SelectMany(result => result.Seats).ToList();
        PrintCourse(results);
        PrintPlay(results, seats);
        PrintWins(results);
        // Only matches played with habits have something to compare here; one seat with a habit is
        // enough.
        if (seats.Exists(seat => seat.Habit != null)) PrintHabits(results, seats);
        PrintRaces(results, seats);
        foreach (var seat in seats.Where(IsOutEarly).OrderBy(seat => seat.Fate.Out)) Say($"out {seat.Fate.End}; {string.Join(", ", seat.Spells)}");
    }

    static void PrintCourse(List<MatchResult> results)
    {
        // ConvertAll makes a new list, so sorting it leaves the order of the matches alone. At and
        // the shortest and longest need it sorted.
        var lengths = results.ConvertAll(result => result.Seconds);
        lengths.Sort();
        Say($"length: {lengths[0]:0}, {At(0.1):0}, {At(0.5):0}, {At(0.9):0}, {lengths[^1]:0} s (shortest, tenth, half, nine tenths, longest); ",
            $"{Part(lengths, length => length is >= 90 and <= 180)} from 90 to 180 s");
        Say($"ends: {Shares(results.Select(result => result.Reason))}; {Part(results, result => result.ReachedWater)} reach the water; ",
            $"at most {results.Max(result => result.MostGlubs)} creatures at once; {results.Count(result => !result.HasEnded)} never ended");

        // Cuts the index down to a whole one: of 10 lengths, the half is index 4 (0.5 * 9 = 4.5),
        // and the nine tenths index 8.
        double At(double part) => lengths[(int)(part * (lengths.Count - 1))];
    }

    static void PrintPlay(List<MatchResult> results, List<MatchResult.Seat> seats)
    {
        Say($"spells: {seats.Average(seat => seat.Spells.Count):0.0} each, {seats.Average(seat => seat.Eaten):0.0} creatures eaten by each; ",
            $"{seats.Count(seat => seat.IsAsleep)} of {seats.Count} cast nothing in the first half minute");
        // Who never had a child counts as the latest of all instead of dropping out, so the tenths
        // refer to all seats. Of 30 seats, the indexes are 3, 15 and 27.
        var children = seats.Select(seat => seat.Fate.FirstChild ?? double.MaxValue).Order().ToList();
        var winners = seats.FindAll(seat => seat.IsWinner);
        Say($"first child: after {children[children.Count / 10]:0}, {children[children.Count / 2]:0}, {children[children.Count * 9 / 10]:0} s ",
            $"(tenth, half, nine tenths); out before {Early} s: {Part(seats, IsOutEarly)}, the player {Part(PlayersOf(results), IsOutEarly)}; ",
            $"{Part(winners, seat => seat.Fate.WasFarBehind)} of the winners were far behind once");
        // The lead is null where the water never began to rise, and a comparison with null is
        // false, so those seats are left out.
        var leaders = seats.FindAll(seat => seat.Fate.LeadAtWater >= ClearLead);
        Say($"{Wins(leaders)} of the {leaders.Count} who led by {ClearLead} or more when the water came won; ",
            $"{Part(leaders, seat => seat.Fate.Out != null)} of them lost everybody");
        Say($"cast: {Shares(seats.SelectMany(seat => seat.Spells))}");
    }

    static void PrintWins(List<MatchResult> results)
    {
        Say($"wins by seat: {WinsInOrder(results, result => result.Seats)}");
        Say($"places of the player: {Shares(PlayersOf(results).Select(player => player.Rank + 1))}");
        Say($"wins by start, from the left: {WinsByStart(results)}");
        foreach (var arena in results.GroupBy(result => result.Arena).OrderBy(arena => arena.Key))
            Say($"  {arena.Key,-16}{WinsByStart([.. arena])} of {arena.Count()}");
        // Number stays 0 unless it is set, so this part appears only for matches that belong to a
        // beginner's life.
        if (results.Exists(result => result.Number > 0))
        {
            Say($"a beginner wins {PlayerWins(1, 1)} of the first matches, {PlayerWins(2, 3)} of the next two, ",
                $"{PlayerWins(4, 10)} up to the tenth, {PlayerWins(11, int.MaxValue)} later");
        }

        // The sort is stable: seats of equal rating keep their order, and the player comes first
        // among them.
        Say($"wins by rating, best first: {WinsInOrder(results, result => result.Seats.OrderByDescending(seat => seat.Rating))}");

        // Both bounds count. A range that no match falls in gives 0 %.
        string PlayerWins(int from, int to) => Wins(PlayersOf(results.FindAll(result => result.Number >= from && result.Number <= to)));
    }

    static void PrintHabits(List<MatchResult> results, List<MatchResult.Seat> seats)
    {
        Console.WriteLine("wins against two equals without the habit, and how far it may be off:");
        foreach (var (habit, wins, error, matches) in Strengths.Of(results))
        {
            // Habits are matched by their text, as Strengths names them; a seat without a habit
            // gives null and matches none.
            var spells = seats.Where(seat => seat.Habit?.ToString() == habit).SelectMany(seat => seat.Spells);
            Say($"  {habit,-18}{100 * wins,3:0} % +-{100 * error:0} in {matches}; {Shares(spells)}");
        }
    }

    static void PrintRaces(List<MatchResult> results, List<MatchResult.Seat> seats)
    {
        // Only the first seats here; the table below counts every seat, with the race that wins
        // most often on top.
        var played = PlayersOf(results).GroupBy(player => player.Race).OrderBy(race => race.Key);
        Say($"the player's wins by race: {string.Join(", ", played.Select(race => $"{race.Key} {Wins([.. race])} of {race.Count()}"))}");
        Console.WriteLine("wins by race:");
        foreach (var race in seats.GroupBy(seat => seat.Race).OrderByDescending(race => race.Average(seat => seat.IsWinner ? 1 : 0)))
        {
            Say($"  {race.Key,-12}{Wins([.. race]),5} of {race.Count(),4}; {race.Average(seat => seat.Spells.Count):0.0} spells, ",
                $"{race.Average(seat => seat.Eaten):0.0} eaten; {Shares(race.SelectMany(seat => seat.Spells))}");
        }
    }

    static List<MatchResult.Seat> PlayersOf(List<MatchResult> results) => results.ConvertAll(result => result.Seats[0]);

    /// <summary>
    /// Out is null for who survived, and null &lt; Early is false, so survivors never count as
    /// early.
    /// </summary>
    static bool IsOutEarly(MatchResult.Seat seat) => seat.Fate.Out < Early;

    /// <summary>
    /// Start is an x coordinate, so ascending order goes from left to right.
    /// </summary>
    static string WinsByStart(List<MatchResult> results) => WinsInOrder(results, result => result.Seats.OrderBy(seat => seat.Fate.Start));

    /// <summary>How often the first, the second and the third of each match won.</summary>
    static string WinsInOrder(List<MatchResult> results, Func<MatchResult, IEnumerable<MatchResult.Seat>> order) =>
        string.Join(", ", Enumerable.Range(0, 3).Select(i => Wins(results.ConvertAll(result => order(result).ElementAt(i)))));

    static string Wins(List<MatchResult.Seat> seats) => Part(seats, seat => seat.IsWinner);

    /// <summary>
    /// Whole-number division cuts off: 2 of 3 give 66 %, and three equal shares add up to 99. The
    /// Max keeps an empty list from dividing by zero; it gives 0 %.
    /// </summary>
    static string Part<T>(List<T> all, Predicate<T> isCounted) => $"{100 * all.FindAll(isCounted).Count / Math.Max(1, all.Count)} %";

    /// <summary>
    /// The most frequent value comes first, and each share is of the whole list, not of the largest
    /// group.
    /// </summary>
    static string Shares<T>(IEnumerable<T> all)
    {
        var list = all.ToList();
        var groups = list.GroupBy(item => item).OrderByDescending(group => group.Count());
        return string.Join(", ", groups.Select(group => $"{group.Key} {Part(list, item => Equals(item, group.Key))}"));
    }

    /// <summary>One line.</summary>
    static void Say(params string[] parts) => Console.WriteLine(string.Concat(parts));
}
