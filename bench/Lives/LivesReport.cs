/*
 * Simulates the lives of many players on several threads and prints how their matches went. Print
 * lets LiveAll gather them, where each thread takes the next player's number from a shared counter
 * until none is left. It then groups them by stage for the table's rows, and by skill and stage
 * for the ratings. Matches that chance decided aren't in these lists.
 */
using System.Diagnostics;

namespace Tumbloo.Bench;

/// <summary>Follows players of all skills through their first matches, and tells whether these stay as good as the first.</summary>
static class LivesReport
{
    static readonly Skill[] s_skills = [Skill.Beginner, Skill.Average, Skill.Good, Skill.Expert];

    static readonly PlayerKind s_kind = new();

    public static void Print(int lives, int seed)
    {
        var began = Stopwatch.GetTimestamp();
        var matches = LiveAll(lives, seed);
        Console.WriteLine($"{matches.Count} matches of {lives} lives in {Stopwatch.GetElapsedTime(began).TotalSeconds:0} s");
        Console.WriteLine("| matches | won | 90 to 180 s | a tenth, half, nine tenths | reach the water "
            + "| opponents growing faster, their wins | others' wins | their level | who they are |");
        foreach (var stage in Stage.All) PrintStage(stage, matches.FindAll(match => match.Stage == stage));
        Console.WriteLine("won, and ratings, by skill:");
        foreach (var life in matches.GroupBy(match => match.Skill).OrderBy(life => life.Key))
            Console.WriteLine($"  {life.Key,-9}{string.Join("; ", life.GroupBy(match => match.Stage).Select(stage => Progress([.. stage])))}");
    }

    /// <summary>
    /// Needs at least one match, since the averages and At fail on an empty list.
    /// </summary>
    static void PrintStage(Stage stage, List<LivedMatch> matches)
    {
        var seconds = matches.ConvertAll(match => match.Result.Seconds);
        // At picks by position, so the times have to be in order.
        seconds.Sort();
        var opponents = matches.SelectMany(match => match.Opponents).ToList();
        var faster = opponents.FindAll(seat => seat.Growth > 0);
        var races = opponents.CountBy(seat => seat.Race).OrderByDescending(race => race.Value).ToList();
        string[] cells =
        [
            $"{stage}",
            Part(matches, match => match.IsWon),
            Part(seconds, time => time is >= 90 and <= 180),
            $"{At(0.1):0}, {At(0.5):0}, {At(0.9):0} s",
            Part(matches, match => match.Result.ReachedWater),
            $"{Part(opponents, seat => seat.Growth > 0)}, {Part(faster, seat => seat.IsWinner)}",
            Part(opponents.FindAll(seat => seat.Growth <= 0), seat => seat.IsWinner),
            $"{opponents.Average(seat => seat.Level):0.0}",
            $"{races.Count} races, {string.Join(", ", races.Take(4).Select(race => $"{race.Key} {100 * race.Value / opponents.Count} %"))}",
        ];
        Console.WriteLine($"| {string.Join(" | ", cells)} |");

        // The position is rounded down: of 40 times, a tenth is index 3, the fourth shortest.
        double At(double part) => seconds[(int)(part * (seconds.Count - 1))];
    }

    static string Progress(List<LivedMatch> matches)
    {
        var (own, others) = (matches.Average(match => match.Player.Rating), matches.Average(match => match.OpponentsRating));
        return $"{Part(matches, match => match.IsWon),5} {own:0} against {others:0}";
    }

    static List<LivedMatch> LiveAll(int lives, int seed)
    {
        // The counter starts at -1 because Increment returns the raised value, so the first player
        // is 0.
        var (matches, played, next) = (new List<LivedMatch>[lives], PlayedMatch.ReadAll(), -1);
        // Threads of their own: games wait for what they start on those of the pool.
        var threads = Enumerable.Range(0, Environment.ProcessorCount).Select(_ => new Thread(LiveOneAfterTheOther)).ToList();
        threads.ForEach(thread => thread.Start());
        threads.ForEach(thread => thread.Join());
        return [.. matches.SelectMany(life => life)];

        void LiveOneAfterTheOther()
        {
            while (Interlocked.Increment(ref next) is var player && player < lives)
            {
                var own = new LivedMatches(s_skills[player % s_skills.Length], played);
                // Another seed brings other numbers for all players: with 10 lives, seed 2 gives
                // 20 to 29. The last argument is rounded up, so that the last stage is reached
                // even when its end is no multiple of s_kind.Matches.
                Life.Live(s_kind, own, seed * lives + player, (Stage.All[^1].To + s_kind.Matches - 1) / s_kind.Matches);
                // Each player has a slot of its own, so this needs no lock, and the order doesn't
                // depend on which thread ends first.
                matches[player] = own.Matches;
            }
        }
    }

    /// <summary>
    /// The division drops the rest: 2 of 3 give 66 %. An empty list gives 0 %.
    /// </summary>
    static string Part<T>(List<T> all, Predicate<T> isCounted) => $"{100 * all.FindAll(isCounted).Count / Math.Max(1, all.Count)} %";
}
