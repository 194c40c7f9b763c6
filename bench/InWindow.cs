/*
 * Runs the game in a window without pacing and prints how long its frames and its drawing took.
 * The callback goes through phases that two times keep apart: it tries to enter the arena until
 * that succeeds, waits a second, gathers the crowd, lets it settle, then takes samples until it
 * quits the game. The folder is deleted and the samples are printed after that.
 */
using System.Diagnostics;
using Engine;
using Tumbloo.Desktop;

namespace Tumbloo.Bench;

/// <summary>Shows the same crowd in a real window, as fast as it can be drawn.</summary>
static class InWindow
{
    const double Seconds = 12;

    public static void Measure()
    {
        var (frames, drawing) = (new Samples(), new Samples());
        // Zero means that this phase hasn't been reached yet.
        var (openedAt, gatheredAt) = (0.0, 0.0);
        var folder = Directory.CreateTempSubdirectory("tumbloo").FullName;
        var log = new Log();
        DesktopGame.Run(new() { DataFolder = folder, Unpaced = true }, log, Crowd.Start, (game, seconds) =>
        {
            var now = game.Clock.UnscaledTime;
            if (openedAt == 0)
            {
                if (Crowd.GoToArena(game)) openedAt = now;
            }
            else if (gatheredAt == 0)
            {
                if (now < openedAt + 1) return;
                gatheredAt = now;
                Crowd.Gather(game);
            }
            else if (now > gatheredAt + Crowd.SettlingSeconds)
            {
                frames.Add(seconds * 1000);
                drawing.Add(game.Times.Drawing);
                if (now > gatheredAt + Crowd.SettlingSeconds + Seconds) game.Quit();
            }
        });
        Directory.Delete(folder, recursive: true);
        frames.Print("frame in the window");
        drawing.Print("  of it, our drawing calls");
        Console.WriteLine($"frames each second          {1000 / frames.At(0.5),8:0}");
    }
}
