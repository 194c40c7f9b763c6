using Engine;
using Tumbloo.Desktop;
using UDM;

namespace Tumbloo.Bench;

/// <summary>The game for those who build it: in a window, with the debug menu, and never on what somebody really plays.</summary>
static class Workshop
{
    /// <param name="scene">Opened at once, in the place of the main menu.</param>
    public static void Open(string? scene)
    {
        var folder = Path.Combine(Path.GetTempPath(), "tumbloo-workshop");
        // Several buttons answer in the log only.
        var log = new Log();
        _ = new LogPrinter(log, Console.Out);
        DesktopGame.Run(new() { DataFolder = Directory.CreateDirectory(folder).FullName }, log, TumblooGame.Start, (game, _) =>
        {
            // As soon as the game has begun, be it with a lesson.
            if (game.Managers.Find<DebugMenuController>() != null || game.Scenes.Active.Name is GameScenes.Boot or GameScenes.Loading) return;
            BootGame.CreateDebugMenu();
            if (scene != null) game.Scenes.Load(scene);
        });
    }
}
