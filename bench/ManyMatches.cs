using System.Collections.Concurrent;
using System.Diagnostics;
using Engine;

namespace Tumbloo.Bench;

/// <summary>Plays many matches, some at the same time, and tells how they went.</summary>
static class ManyMatches
{
    // Always as many, so that the same seed gives the same matches on every machine.
    const int Games = 8;

    // After these a beginner is none any more, and the next one comes.
    const int BeginnersMatches = 20;

    /// <returns>How many kinds of errors there were, and matches without an end.</returns>
    public static int Play(int count, int seed, MatchSetup setup, IReadOnlyList<string> habits)
    {
        var (buried, errors, results) = (0, new ConcurrentDictionary<string, int>(), new List<MatchResult>());
        var began = Stopwatch.GetTimestamp();
        var threads = Enumerable.Range(0, Games).Select(i => new Thread(() => PlayOneGame(i))).ToList();
        threads.ForEach(thread => thread.Start());
        threads.ForEach(thread => thread.Join());
        var lost = buried + results.Sum(result => result.GlubsLost.Count);
        Console.WriteLine($"{count} matches in {Stopwatch.GetElapsedTime(began).TotalSeconds:0} s, {lost} creatures lost in the ground or out of the arena");
        MatchReport.Print(results);
        foreach (var fate in results.SelectMany(result => result.GlubsLost)) Console.WriteLine($"lost {fate}");
        foreach (var (text, times) in errors) Console.WriteLine($"{times} times: {text}");
        return errors.Count + results.Count(result => !result.HasEnded);

        void PlayOneGame(int index)
        {
            var log = new Log();
            log.Written += Listen;
            var matches = (count - index + Games - 1) / Games;
            var atOnce = setup.Kind is MatchKind.Beginner ? BeginnersMatches : matches;
            for (var played = 0; played < matches; played += atOnce)
            {
                using var game = new Runtime(new() { Seed = (seed + played) * Games + index, Log = log });
                Crowd.Start(game);
                while (!Crowd.HasStarted(game)) game.Frame(Clock.StepSeconds);
                var parsed = habits.SelectMany(Habit.Parse).ToList();
                for (var i = 0; i < Math.Min(atOnce, matches - played); i++)
                {
                    var result = new SimulatedMatch(game, setup, parsed).Play();
                    lock (results) results.Add(setup.Kind == MatchKind.Beginner ? result with { Number = i + 1 } : result);
                }
            }
        }

        void Listen(LogEntry entry)
        {
            if (entry.Text.StartsWith("Buried glub", StringComparison.Ordinal) || entry.Text.StartsWith("Stuck glub", StringComparison.Ordinal))
                Interlocked.Increment(ref buried);
            if (entry.Level == LogLevel.Error) errors.AddOrUpdate(entry.Exception?.ToString() ?? entry.Text, 1, static (_, times) => times + 1);
        }
    }
}
