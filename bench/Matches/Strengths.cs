namespace Tumbloo.Bench;

/// <summary>What habits are worth, from matches in which each seat had another one.</summary>
static class Strengths
{
    const int Rounds = 100;

    const string None = "none";

    /// <summary>
    /// How often somebody with each habit would win against two who have none. The chance to win is taken for somebody's part of the
    /// strengths of all three.
    /// </summary>
    public static IEnumerable<(string Habit, double Wins, double Error, int Matches)> Of(List<MatchResult> results)
    {
        var matches = results.ConvertAll(result => result.Seats.Select(seat => (Name: seat.Habit?.ToString() ?? None, seat.IsWinner)).ToList());
        var seats = matches.SelectMany(match => match).ToLookup(seat => seat.Name, seat => seat.IsWinner);
        var strengths = seats.ToDictionary(habit => habit.Key, _ => 1.0);
        for (var round = 0; round < Rounds; round++)
        {
            var expected = strengths.Keys.ToDictionary(name => name, _ => 0.0);
            foreach (var match in matches)
            {
                var all = match.Sum(seat => strengths[seat.Name]);
                foreach (var (name, _) in match) expected[name] += 1 / all;
            }

            foreach (var habit in seats) strengths[habit.Key] = habit.Count(isWon => isWon) / expected[habit.Key];
        }

        foreach (var habit in seats.Where(habit => habit.Key != None).OrderBy(habit => habit.Key, StringComparer.Ordinal))
        {
            var wins = strengths[habit.Key] / (strengths[habit.Key] + 2 * strengths[None]);
            yield return (habit.Key, wins, 1.96 * Math.Sqrt(wins * (1 - wins) / habit.Count()), habit.Count());
        }
    }
}
