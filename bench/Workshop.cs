using Engine;
using Tumbloo.Desktop;

namespace Tumbloo.Bench;

/// <summary>The game for those who build it: in a window, with the debug menu, and never on what somebody really plays.</summary>
static class Workshop
{
    public static void Open()
    {
        var folder = Path.Combine(Path.GetTempPath(), "tumbloo-workshop");
        // Several buttons answer in the log only.
        var log = new Log();
        _ = new LogPrinter(log, Console.Out);
        DesktopGame.Run(new() { DataFolder = Directory.CreateDirectory(folder).FullName }, log, TumblooGame.Start, (game, _) =>
        {
            // As soon as the game has begun, be it with a lesson.
            if (game.Scenes.Active.Name is not (GameScenes.Boot or GameScenes.Loading)) BootGame.CreateDebugMenu();
        });
    }
}
