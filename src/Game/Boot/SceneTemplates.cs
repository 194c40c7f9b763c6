/*
 * Ties the names in GameScenes to the methods that build the scenes. TumblooGame.Start calls it
 * before it loads the boot scene, which is found by its name here.
 */
namespace Tumbloo;

/// <summary>What each scene is made of.</summary>
static class SceneTemplates
{
    public static void AddTo(SceneSet scenes)
    {
        scenes.Register(GameScenes.Boot, BootScene.Build);
        // A passage, unlike the rest: it is open only while a stored routine prepares the scene
        // that follows. A new scene needs a line of its own in this list.
        scenes.RegisterPassage(GameScenes.Loading, LoadingScene.Build);
        scenes.Register(GameScenes.StageSelect, StageSelectScene.Build);
        scenes.Register(GameScenes.MatchMaking, MatchMakingScene.Build);
        scenes.Register(GameScenes.GlubSelection, GlubSelectionScene.Build);
        scenes.Register(GameScenes.GlubInfo, GlubInfoScene.Build);
        scenes.Register(GameScenes.Gameplay, GameplayScene.Build);
        scenes.Register(GameScenes.Result, ResultScene.Build);
        scenes.Register(GameScenes.GlubPass, GlubPassScene.Build);
        scenes.Register(GameScenes.Shop, ShopScene.Build);
        scenes.Register(GameScenes.Gacha, GachaScene.Build);
        scenes.Register(GameScenes.Sandbox, SandboxScene.Build);
        scenes.Register(GameScenes.Marketing, MarketingScene.Build);
    }
}
