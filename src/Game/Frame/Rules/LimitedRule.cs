/*
 * Wraps a rule and adds only a limit: condition, actions and count stay in the wrapped rule, so
 * runs started directly on that one use up the limit too.
 */
namespace KModules.RuleSystem;

/// <summary>Lets another rule run only so many times; never, unless told how many.</summary>
public class LimitedRule<TCondition, TAction>(Rule<TCondition, TAction> rule) : IRule<TCondition, TAction>
    where TCondition : ICondition where TAction : IAction
{
    public int maxAllowedTriggers;

    public TCondition condition
    {
        get => rule.condition;
        set => rule.condition = value;
    }

    public List<TAction> actions
    {
        get => rule.actions;
        set => rule.actions = value;
    }

    public int timesTriggered => rule.timesTriggered;
    /// <summary>
    /// Once the limit is reached, the condition is no longer asked.
    /// </summary>
    public bool canBeTriggered => timesTriggered < maxAllowedTriggers && rule.canBeTriggered;

    /// <summary>
    /// A successful call asks the condition twice, here and inside the wrapped rule.
    /// </summary>
    public bool TryTrigger() => canBeTriggered && rule.TryTrigger();

    public async Task<bool> TryTriggerAsync() => canBeTriggered && await rule.TryTriggerAsync();
}

public sealed class LimitedRule(Rule rule) : LimitedRule<ICondition, IAction>(rule), IRule;
