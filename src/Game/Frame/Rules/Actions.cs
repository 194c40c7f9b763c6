/*
 * Steps for a rule to run, wrapped around delegates that may be left unset; the asynchronous kind
 * can also be awaited.
 */
namespace KModules.RuleSystem;

public interface IAction
{
    void Execute();
}

public interface IAsyncAction : IAction
{
    /// <summary>Completes when the action has finished.</summary>
    Task ExecuteAsync();
}

public sealed class SimpleAction : IAction
{
    public Action? action;

    public void Execute() => action?.Invoke();
}

public sealed class SimpleAsyncAction : IAsyncAction
{
    public Func<Task>? action;

    /// <summary>
    /// Drops the task, so the caller neither waits nor sees a later failure.
    /// </summary>
    public void Execute() => _ = action?.Invoke();

    /// <summary>
    /// Without a delegate there is no task to await, so a completed one is returned.
    /// </summary>
    public Task ExecuteAsync() => action?.Invoke() ?? Task.CompletedTask;
}

/// <summary>Only remembers that it was run.</summary>
public sealed class DummyAction : IAction
{
    public bool hasBeenExecuted { get; private set; }

    public void Execute() => hasBeenExecuted = true;
}
