namespace Tumbloo;

/// <summary>Where the game begins: names everything that can be shown, then opens the first scene.</summary>
public static class TumblooGame
{
    public static void Start(Runtime game)
    {
        game.Interface.Theme = Looks.Theme;
        TextIcons.AddTo(game.TextPictures);
        ArtefactVisualSettings.AddTo(game.TextPictures);
        ButtonSounds.Connect(game);
        PhysicsLayers.Arrange(game.Physics.Layers);
        GlubTemplates.AddTo(game.Resources);
        WorldTemplates.AddTo(game.Resources);
        BattleEffects.AddTo(game.Resources);
        Popup.AddTo(game.Resources);
        WidgetTemplates.AddTo(game.Resources);
        CardTemplates.AddTo(game.Resources);
        game.Resources.AddTemplate(AI.DefaultAIAgent.Path, AI.DefaultAIAgent.Build);
        // No server runs yet: the game answers itself.
        game.Managers.Set<IBackendClient>(LastingObject.Add(new EmbeddedBackend()));
        GameScenes.AddTo(game.Scenes);
        game.Scenes.Load(GameScenes.Boot);
    }
}
