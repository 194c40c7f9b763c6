namespace Tumbloo.Tests.Screens;

/// <summary>The whole game as a player finds it who has a name, but has played nothing yet.</summary>
public static class StartedGame
{
    public static TestGame AtMainMenu()
    {
        var game = new TestGame();
        game.Runtime.Preferences.WriteText(PreferenceKeys.PreferencesVersion, AppConfig.CurrentPreferencesVersion);
        game.Runtime.Preferences.WriteText(PreferenceKeys.PlayerNickname, "Mia");
        TumblooGame.Start(game.Runtime);
        game.PlayUntil(() => game.Runtime.Scenes.Active.Name == GameScenes.StageSelect);
        return game;
    }
}
