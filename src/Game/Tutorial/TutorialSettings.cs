using KModules.Logger;
using Tumbloo.Tutorial;

namespace Tumbloo;

/// <summary>One stage of the tutorial: where it plays and what it gives.</summary>
public sealed class TutorialSettings
{
    const string s_arenaTemplatePath = "Arenas/Tutorial/";

    /// <summary>The path of the template that leads through the stage.</summary>
    public string tutorialProcessor = "";

    /// <summary>For stages that are matches.</summary>
    public string arenaName = "";
    public MatchSettings? matchSettings;
    public ProcessorType processorType;

    /// <summary>After the match the game boots again, instead of showing the result.</summary>
    public bool ignoreResultScreen;
    public int forcedTrophiesWon;
    public int forcedSoftCurrencyWon;

    /// <summary>The time for each step of the script, by the names that it asks for.</summary>
    public List<StepDelayData> stepDelays = [];

    public bool IsStageSelectionTutorial => processorType == ProcessorType.StageSelectionScreen;
    public bool IsGlubSelectionTutorial => processorType == ProcessorType.GlubSelectionScreen;
    public bool IsGameplayTutorial => processorType == ProcessorType.Gameplay;
    public bool IsShopTutorial => processorType == ProcessorType.ShopScreen;
    public bool IsGlubPassTutorial => processorType == ProcessorType.GlubPassScreen;
    public bool IsGlubInfoTutorial => processorType == ProcessorType.GlubInfoScreen;

    public Func<SceneObject>? GetArenaAsset()
    {
        var path = s_arenaTemplatePath + arenaName;
        var arena = Runtime.Current.Resources.Template(path);
        if (arena == null) KDebug.Log("Wrong arena path, returning null: " + path);
        return arena;
    }

    /// <summary>Starts the script of the stage; none without one.</summary>
    /// <param name="prepare">Hands the script what it needs before it begins.</param>
    public SceneObject? Begin(SceneObject? parent = null, Action<SceneObject>? prepare = null)
    {
        if (Runtime.Current.Resources.Template(tutorialProcessor) is not { } template) return null;
        var script = Runtime.Current.Scenes.Add(template(), parent);
        prepare?.Invoke(script);
        script.Get<BaseTutorialProcessor>().Init();
        return script;
    }

    /// <summary>The screen that a stage plays on.</summary>
    public enum ProcessorType
    {
        StageSelectionScreen = 0,
        Gameplay = 1,
        GlubSelectionScreen = 2,
        ShopScreen = 3,
        GlubPassScreen = 4,
        GlubInfoScreen = 5,
    }
}
