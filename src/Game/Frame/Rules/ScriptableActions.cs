/*
 * Gives rules actions that can be loaded from JSON, where a type discriminator picks the concrete
 * class. The delegate is not part of that data, so code has to assign it after loading; until
 * then, running the action only logs an error with its name.
 */
using System.Text.Json.Serialization;
using KModules.EditorGoodies;

namespace KModules.RuleSystem;

/// <summary>An action that is data.</summary>
[JsonDerivedType(typeof(ScriptableSimpleAction), nameof(ScriptableSimpleAction))]
[JsonDerivedType(typeof(ScriptableSimpleAsyncAction), nameof(ScriptableSimpleAsyncAction))]
public abstract class AScriptableAction : IAction, IValidatable
{
    /// <summary>Names it in error messages.</summary>
    public string name = "";

    public abstract void Execute();

    public virtual bool IsValid(out List<string> errors)
    {
        errors = [];
        return true;
    }
}

public abstract class AScriptableAsyncAction : AScriptableAction, IAsyncAction
{
    /// <summary>
    /// Returns as soon as ExecuteAsync hands back its task. A caller that needs the end or the
    /// failure of the work has to await ExecuteAsync instead.
    /// </summary>
    public override void Execute() => _ = ExecuteAsync();

    public abstract Task ExecuteAsync();
}

public sealed class ScriptableSimpleAction : AScriptableAction
{
    [JsonIgnore] public Action? action;

    public override void Execute()
    {
        if (action != null) action();
        else Runtime.Current.Log.Error($"ScriptableSimpleAction '{name}' has a null action!");
    }
}

public sealed class ScriptableSimpleAsyncAction : AScriptableAsyncAction
{
    [JsonIgnore] public Func<Task>? action;

    public override Task ExecuteAsync()
    {
        if (action != null) return action();
        Runtime.Current.Log.Error($"ScriptableSimpleAsyncAction '{name}' has a null action!");
        // A completed task lets an awaiting caller go on as if the action had run.
        return Task.CompletedTask;
    }
}
