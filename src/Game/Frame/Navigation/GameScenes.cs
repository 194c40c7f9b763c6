/*
 * Keeps the scene names in one place, so that code refers to a constant instead of repeating a
 * string. The values don't follow one pattern: Loading and GlubPass lack the "Scene" ending that
 * the others have, so none can be built from its constant's name.
 */
namespace Tumbloo;

/// <summary>The scenes by their names.</summary>
public static class GameScenes
{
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
}
