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
        var (buried, errors, began, log) = (0, new ConcurrentDictionary<string, int>(), Stopwatch.GetTimestamp(), new Log());
        log.Written += Listen;
        var atOnce = setup.Kind is MatchKind.Beginner ? BeginnersMatches : int.MaxValue;
        var results = Each(count, seed, log, (game, number) =>
        {
            var result = new SimulatedMatch(game, setup, [.. habits.SelectMany(Habit.Parse)]).Play();
            return setup.Kind == MatchKind.Beginner ? result with { Number = number } : result;
        }, atOnce);
        var lost = buried + results.Sum(result => result.GlubsLost.Count);
        Console.WriteLine($"{count} matches in {Stopwatch.GetElapsedTime(began).TotalSeconds:0} s, {lost} creatures lost in the ground or out of the arena");
        MatchReport.Print(results);
        foreach (var fate in results.SelectMany(result => result.GlubsLost)) Console.WriteLine($"lost {fate}");
        foreach (var (text, times) in errors) Console.WriteLine($"{times} times: {text}");
        return errors.Count + results.Count(result => !result.HasEnded);

        void Listen(LogEntry entry)
        {
            if (entry.Text.StartsWith("Buried glub", StringComparison.Ordinal) || entry.Text.StartsWith("Stuck glub", StringComparison.Ordinal))
                Interlocked.Increment(ref buried);
            if (entry.Level == LogLevel.Error) errors.AddOrUpdate(entry.Exception?.ToString() ?? entry.Text, 1, static (_, times) => times + 1);
        }
    }

    /// <param name="play">Is told which match it is in the life of its player, from 1.</param>
    /// <param name="atOnce">After so many a new player begins.</param>
    public static List<T> Each<T>(int count, int seed, Log log, Func<Runtime, int, T> play, int atOnce = int.MaxValue)
    {
        var results = new List<T>();
        var threads = Enumerable.Range(0, Games).Select(i => new Thread(() => PlayOneGame(i))).ToList();
        threads.ForEach(thread => thread.Start());
        threads.ForEach(thread => thread.Join());
        return results;

        void PlayOneGame(int index)
        {
            var matches = (count - index + Games - 1) / Games;
            for (var played = 0; played < matches; played += atOnce)
            {
                using var game = new Runtime(new() { Seed = (seed + played) * Games + index, Log = log });
                Crowd.Start(game);
                while (!Crowd.HasStarted(game)) game.Frame(Clock.StepSeconds);
                for (var number = 1; number <= Math.Min(atOnce, matches - played); number++)
                {
                    var result = play(game, number);
                    lock (results) results.Add(result);
                }
            }
        }
    }
}
