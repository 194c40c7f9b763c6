namespace KModules.RuleSystem;

/// <summary>Several conditions as one. Nothing is asked once the answer is known.</summary>
public class CompositeCondition<TCondition> : ICompositeCondition<TCondition> where TCondition : ICondition
{
    public List<TCondition> conditions { get; set; } = [];
    public ESatisfiedWhen satisfiedWhen { get; set; }

    public bool IsSatisfied() => satisfiedWhen switch
    {
        ESatisfiedWhen.ANY => Holds(true) || conditions.Count == 0,
        ESatisfiedWhen.ALL => !Holds(false),
        _ => false,
    };

    /// <summary>Whether one of them gives this answer; absent ones give none.</summary>
    bool Holds(bool answer)
    {
        // Asking one may change the list.
        for (var i = 0; i < conditions.Count; i++)
        {
            if (conditions[i] is { } condition && condition.IsSatisfied() == answer) return true;
        }

        return false;
    }
}

public sealed class CompositeCondition : CompositeCondition<ICondition>, ICompositeCondition;
