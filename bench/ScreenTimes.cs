using System.Diagnostics;
using Engine;
using Tumbloo.Desktop;

namespace Tumbloo.Bench;

/// <summary>Opens a screen from the main menu in a real window: how long that takes, and how fast it runs then.</summary>
static class ScreenTimes
{
    const double Seconds = 6;

    /// <param name="gifts">What the player has: see <see cref="Walk"/>.</param>
    public static void Measure(string scene, string[] gifts)
    {
        var (frames, opening) = (new Samples(), 0.0);
        var (menuAt, askedAt, shownAt, isThere) = (0.0, 0L, 0.0, false);
        var folder = Directory.CreateTempSubdirectory("tumbloo").FullName;
        DesktopGame.Run(new() { DataFolder = folder, Unpaced = true }, new(), Crowd.Start, (game, seconds) =>
        {
            var now = game.Clock.UnscaledTime;
            if (menuAt == 0)
            {
                if (!Crowd.HasStarted(game)) return;
                menuAt = now;
                foreach (var gift in gifts) Walk.Give(gift);
            }
            else if (askedAt == 0)
            {
                if (now < menuAt + 1) return;
                askedAt = Stopwatch.GetTimestamp();
                game.Scenes.LoadSoon(scene);
            }
            else if (shownAt == 0)
            {
                // Scenes come at the end of a frame: the next one shows them.
                if (isThere) (opening, shownAt) = (Stopwatch.GetElapsedTime(askedAt).TotalMilliseconds, now);
                isThere = game.Scenes.Active.Name == scene;
            }
            else
            {
                frames.Add(seconds * 1000);
                if (now > shownAt + Seconds) game.Quit();
            }
        });
        Directory.Delete(folder, recursive: true);
        Console.WriteLine($"{scene + " opened in",-28}{opening,8:0} ms");
        frames.Print("frame in the window");
    }
}
