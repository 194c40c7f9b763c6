namespace KModules.RuleSystem;

public interface IRule<TCondition, TAction> where TCondition : ICondition where TAction : IAction
{
    TCondition condition { get; set; }
    List<TAction> actions { get; set; }
    bool canBeTriggered { get; }

    /// <summary>How often all its actions were run to their end.</summary>
    int timesTriggered { get; }

    /// <summary>True when the condition held and the actions ran; asynchronous ones may still be at work.</summary>
    bool TryTrigger();

    /// <summary>The same, each action finished before the next one begins.</summary>
    Task<bool> TryTriggerAsync();
}

public interface IRule : IRule<ICondition, IAction>;

/// <summary>Runs its actions in order when its condition holds. Both must be set first.</summary>
public class Rule<TCondition, TAction> : IRule<TCondition, TAction> where TCondition : ICondition where TAction : IAction
{
    public TCondition condition { get; set; } = default!;
    public List<TAction> actions { get; set; } = null!;
    public int timesTriggered { get; private set; }
    public bool canBeTriggered => condition.IsSatisfied();

    public bool TryTrigger()
    {
        if (!canBeTriggered) return false;
        for (var i = 0; i < actions.Count; i++) actions[i]?.Execute();
        timesTriggered++;
        return true;
    }

    public async Task<bool> TryTriggerAsync()
    {
        if (!canBeTriggered) return false;
        for (var i = 0; i < actions.Count; i++)
        {
            if (actions[i] is IAsyncAction slow) await slow.ExecuteAsync();
            else actions[i]?.Execute();
        }

        timesTriggered++;
        return true;
    }
}

public sealed class Rule : Rule<ICondition, IAction>, IRule;
