using Engine;
using Tumbloo.Desktop;
using UDM;

namespace Tumbloo.Bench;

/// <summary>The game for those who build it: in a window, with the debug menu, and never on what somebody really plays.</summary>
static class Workshop
{
    public static void Open()
    {
        var folder = Path.Combine(Path.GetTempPath(), "tumbloo-workshop");
        DesktopGame.Run(new() { DataFolder = Directory.CreateDirectory(folder).FullName }, new Log(), TumblooGame.Start, (game, _) =>
        {
            if (game.Managers.Find<DebugMenuController>() == null && game.Scenes.Active.Name == GameScenes.StageSelect) BootGame.CreateDebugMenu();
        });
    }
}
