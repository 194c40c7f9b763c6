/*
 * Gives every scene a constant name and ties it to the method that builds its objects.
 * LoadingController opens "Loading" and chooses the scene after it by these constants, so a scene
 * has to be registered under the same name by which it is loaded.
 */
namespace Tumbloo;

/// <summary>The scenes by their names, and what each is made of.</summary>
public static class GameScenes
{
    /// <summary>
    /// The texts follow no single pattern: "Loading" and "GlubPass" don't end in "Scene". Use the
    /// constants rather than spelling a name out.
    /// </summary>
    public const string Boot = "BootScene";
    public const string Loading = "Loading";
    public const string StageSelect = "StageSelectScene";
    public const string GlubSelection = "GlubSelectionScene";
    public const string GlubInfo = "GlubInfoScene";
    public const string MatchMaking = "MatchMakingScene";
    public const string Gameplay = "GameplayScene";
    public const string Result = "ResultScene";
    public const string Shop = "ShopScene";
    public const string GlubPass = "GlubPass";
    public const string Gacha = "GachaScene";
    public const string Sandbox = "SandboxScene";
    public const string Marketing = "MarketingScene";

    /// <summary>
    /// Hands the Build methods over without calling them. Loading alone is registered as a passage,
    /// since it stands between two others.
    /// </summary>
    public static void AddTo(SceneSet scenes)
    {
        scenes.Register(Boot, BootScene.Build);
        scenes.RegisterPassage(Loading, LoadingScene.Build);
        scenes.Register(StageSelect, StageSelectScene.Build);
        scenes.Register(MatchMaking, MatchMakingScene.Build);
        scenes.Register(GlubSelection, GlubSelectionScene.Build);
        scenes.Register(GlubInfo, GlubInfoScene.Build);
        scenes.Register(Gameplay, GameplayScene.Build);
        scenes.Register(Result, ResultScene.Build);
        scenes.Register(GlubPass, GlubPassScene.Build);
        scenes.Register(Shop, ShopScene.Build);
        scenes.Register(Gacha, GachaScene.Build);
        scenes.Register(Sandbox, SandboxScene.Build);
        scenes.Register(Marketing, MarketingScene.Build);
    }
}
