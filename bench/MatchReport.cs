using System.Globalization;

namespace Tumbloo.Bench;

/// <summary>What many simulated matches say about the balance of the game.</summary>
static class MatchReport
{
    public static void Print(List<MatchResult> results)
    {
        var lengths = results.ConvertAll(result => result.Seconds);
        lengths.Sort();
        Say($"length: {lengths[0]:0}, {At(0.1):0}, {At(0.5):0}, {At(0.9):0}, {lengths[^1]:0} s (shortest, tenth, half, nine tenths, longest); {Part(lengths, length => length is >= 90 and <= 180)} from 90 to 180 s");
        Say($"ends: {Shares(results.ConvertAll(result => result.Reason))}; {Part(results, result => result.ReachedWater)} reach the water; at most {results.Max(result => result.MostGlubs)} creatures at once; {results.Count(result => !result.HasEnded)} never ended");

        var seats = results.SelectMany(result => result.Seats).ToList();
        Say($"spells: {seats.Average(seat => seat.Spells.Count):0.0} each, {seats.Average(seat => seat.Eaten):0.0} creatures eaten by each; {seats.Count(seat => seat.IsAsleep)} of {seats.Count} cast nothing in the first half minute");
        var children = seats.Select(seat => seat.Fate.FirstChild ?? double.MaxValue).Order().ToList();
        Say($"first child: after {children[children.Count / 10]:0}, {children[children.Count / 2]:0}, {children[children.Count * 9 / 10]:0} s (tenth, half, nine tenths); out before 40 s: {Part(seats, seat => seat.Fate.Out < 40)}, the player {Part(results, result => result.Seats[0].Fate.Out < 40)}; {Part(seats.FindAll(seat => seat.IsWinner), seat => seat.Fate.WasFarBehind)} of the winners were far behind once");
        Say($"cast: {Shares(seats.SelectMany(seat => seat.Spells))}");
        Say($"wins by seat: {string.Join(", ", Enumerable.Range(0, 3).Select(i => Wins(results.ConvertAll(result => result.Seats[i]))))}");
        Say($"places of the player: {Shares(results.Select(result => result.Seats[0].Rank + 1))}");
        Say($"wins by start, from the left: {WinsByStart(results)}");
        foreach (var arena in results.GroupBy(result => result.Arena).OrderBy(arena => arena.Key)) Say($"  {arena.Key,-16}{WinsByStart([.. arena])} of {arena.Count()}");
        if (results.Exists(result => result.Number > 0)) Say($"a beginner wins {PlayerWins(1, 1)} of the first matches, {PlayerWins(2, 3)} of the next two, {PlayerWins(4, 10)} up to the tenth, {PlayerWins(11, int.MaxValue)} later");
        Say($"wins by rating, best first: {string.Join(", ", Enumerable.Range(0, 3).Select(i => Wins(results.ConvertAll(result => result.Seats.OrderByDescending(seat => seat.Rating).ElementAt(i)))))}");
        if (seats.Exists(seat => seat.Habit != null))
        {
            Console.WriteLine("wins against two equals without the habit, and how far it may be off:");
            foreach (var (habit, wins, error, matches) in Strengths.Of(results))
            {
                var spells = seats.Where(seat => seat.Habit?.ToString() == habit).SelectMany(seat => seat.Spells);
                Say($"  {habit,-18}{100 * wins,3:0} % +-{100 * error:0} in {matches}; {Shares(spells)}");
            }
        }

        Say($"the player's wins by race: {string.Join(", ", results.Select(result => result.Seats[0]).GroupBy(seat => seat.Race).OrderBy(race => race.Key).Select(race => $"{race.Key} {Wins([.. race])} of {race.Count()}"))}");
        Console.WriteLine("wins by race:");
        foreach (var race in seats.GroupBy(seat => seat.Race).OrderByDescending(race => race.Count(seat => seat.IsWinner) / (double)race.Count()))
            Say($"  {race.Key,-12}{Wins([.. race]),5} of {race.Count(),4}; {race.Average(seat => seat.Spells.Count):0.0} spells, {race.Average(seat => seat.Eaten):0.0} eaten; {Shares(race.SelectMany(seat => seat.Spells))}");

        foreach (var seat in seats.Where(seat => seat.Fate.Out < 40).OrderBy(seat => seat.Fate.Out)) Say($"out {seat.Fate.End}; {string.Join(", ", seat.Spells)}");

        string PlayerWins(int from, int to) => Part(results.FindAll(result => result.Number >= from && result.Number <= to), result => result.Seats[0].IsWinner);

        double At(double part) => lengths[(int)(part * (lengths.Count - 1))];
    }

    static string WinsByStart(List<MatchResult> results) =>
        string.Join(", ", Enumerable.Range(0, 3).Select(i => Wins(results.ConvertAll(result => result.Seats.OrderBy(seat => seat.Fate.Start).ElementAt(i)))));

    static string Wins(List<MatchResult.Seat> seats) => Part(seats, seat => seat.IsWinner);

    static string Part<T>(List<T> all, Predicate<T> isCounted) => $"{100 * all.FindAll(isCounted).Count / Math.Max(1, all.Count)} %";

    static string Shares<T>(IEnumerable<T> all)
    {
        var list = all.ToList();
        return string.Join(", ", list.GroupBy(item => item).OrderByDescending(group => group.Count()).Select(group => $"{group.Key} {Part(list, item => Equals(item, group.Key))}"));
    }

    static void Say(FormattableString text) => Console.WriteLine(text.ToString(CultureInfo.InvariantCulture));
}
