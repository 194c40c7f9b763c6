using Engine;

namespace Tumbloo.Bench;

/// <summary>Fills the arena with as many creatures as a long match has.</summary>
static class Crowd
{
    public const int Size = 150;

    /// <summary>How long they need to fall down and settle.</summary>
    public const double SettlingSeconds = 10;

    /// <summary>Starts the game like somebody who has played before: nobody is there to type a name.</summary>
    public static void Start(Runtime game)
    {
        GiveName(game.Preferences);
        TumblooGame.Start(game);
    }

    public static void GiveName(Preferences preferences)
    {
        preferences.WriteText(PreferenceKeys.PreferencesVersion, AppConfig.CurrentPreferencesVersion);
        preferences.WriteText(PreferenceKeys.PlayerNickname, "Crowd");
    }

    public static bool IsArenaOpen(Runtime game) => game.Scenes.Active.Name == GameScenes.StageSelect;

    public static void Gather(Runtime game)
    {
        var player = game.Scenes.FindFirst<PlayerManager>()!;
        var missing = Size - player.GetAliveGlubs.Count;
        for (var i = 0; i < missing; i++) player.SpawnNewGlub(new(-20 + 40f * i / missing, 5 + i % 4 * 1.5f));
    }
}
