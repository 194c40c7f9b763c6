/*
 * Measures what the game's logic costs in time and memory when nothing is drawn. Measure takes a
 * seeded game to the arena, gathers a crowd there and lets it settle before the counters start, so
 * loading and gathering stay out of the figures it prints.
 */
using System.Diagnostics;
using Engine;

namespace Tumbloo.Bench;

/// <summary>Plays as fast as the processor can.</summary>
static class WithoutWindow
{
    const double Seconds = 30;

    public static void Measure()
    {
        using var game = new Runtime(new() { Seed = 1 });
        Crowd.Start(game);
        while (!Crowd.GoToArena(game)) game.Frame(Clock.StepSeconds);
        Play(game, 1);
        Crowd.Gather(game);
        Play(game, Crowd.SettlingSeconds);

        var (steps, logic) = (new Samples(), new Samples());
        // Counts this thread only; what other threads allocate is not in the figure.
        var allocated = GC.GetAllocatedBytesForCurrentThread();
        var began = Stopwatch.GetTimestamp();
        // Counts game time, not real time: if these 30 seconds are played in 2, the last line
        // prints 15.
        for (var left = Seconds; left > 0; left -= Clock.StepSeconds)
        {
            game.Frame(Clock.StepSeconds);
            steps.Add(game.Times.Step);
            logic.Add(game.Times.Logic);
        }

        var took = Stopwatch.GetElapsedTime(began).TotalSeconds;
        var bytes = GC.GetAllocatedBytesForCurrentThread() - allocated;
        steps.Print("physics step");
        logic.Print("rest of a frame's logic");
        Console.WriteLine($"allocated                   {bytes / Seconds / 1024,8:0} KB for each second of play");
        Console.WriteLine($"without a window            {Seconds / took,8:0} times faster than real time");
    }

    static void Play(Runtime game, double seconds)
    {
        for (; seconds > 0; seconds -= Clock.StepSeconds) game.Frame(Clock.StepSeconds);
    }
}
