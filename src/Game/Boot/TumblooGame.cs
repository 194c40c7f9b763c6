/*
 * Fills the runtime with everything that later code looks up by path, type or name, and then opens
 * the boot scene. Looks, templates, clients and scenes are all registered before that, and a new
 * kind of template belongs above the last line too.
 */
using KModules.ShopCore;

namespace Tumbloo;

/// <summary>Where the game begins: names everything that can be shown, then opens the first scene.</summary>
public static class TumblooGame
{
    public static void Start(Runtime game)
    {
        game.Interface.Theme = Looks.Theme;
        TextIcons.AddTo(game.TextPictures);
        ArtefactVisualSettings.AddTo(game.TextPictures);
        ButtonFeedback.Connect(game);
        Refusal.Connect(game);
        PhysicsLayers.Arrange(game.Physics.Layers);
        GlubTemplates.AddTo(game.Resources);
        WorldTemplates.AddTo(game.Resources);
        BattleEffects.AddTo(game.Resources);
        Popup.AddTo(game.Resources);
        LeaderboardInfoPopup.AddTo(game.Resources);
        WidgetTemplates.AddTo(game.Resources);
        CardTemplates.AddTo(game.Resources);
        ShopTemplates.AddTo(game.Resources);
        Tutorial.TutorialTemplates.AddTo(game.Resources);
        game.Resources.AddTemplate(AI.DefaultAIAgent.Path, AI.DefaultAIAgent.Build);
        // BootScene.Build looks this client up and counts on finding it, so it must be set before
        // the scene is loaded.
        game.Managers.Set<IBackendClient>(
            BackendSettings.Current.address == "" ? LastingObject.Add(new EmbeddedBackend()) : new HttpBackend(AppConfig.ServerAddress));
        // No platform sells here: nothing costs real money.
        game.Managers.Set<IStoreClient>(LastingObject.Add(new PracticeStore()));
        // Has to come before Load, which asks for the boot scene by its name.
        SceneTemplates.AddTo(game.Scenes);
        game.Scenes.Load(GameScenes.Boot);
    }
}
