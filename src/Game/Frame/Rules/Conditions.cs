/*
 * The yes-or-no questions that decide whether a rule may run, from fixed answers and a delegate to
 * comparisons and groups of conditions.
 */
namespace KModules.RuleSystem;

public interface ICondition
{
    bool IsSatisfied();
}

/// <summary>Holds a changing value against a fixed one.</summary>
public interface ICompareCondition<TValue> : ICondition
{
    ECompareMethod compareMethod { get; set; }
    TValue targetValue { get; set; }
    TValue GetCurrentValue();
}

public interface ICompositeCondition<TCondition> : ICondition where TCondition : ICondition
{
    List<TCondition> conditions { get; set; }
    ESatisfiedWhen satisfiedWhen { get; set; }
}

public interface ICompositeCondition : ICompositeCondition<ICondition>;

public enum ECompareMethod
{
    /// <summary>
    /// Being zero, this is what a condition compares by until a method is set.
    /// </summary>
    EQUAL_TO = 0,
    NOT_EQUAL_TO = 1,
    GREATER_THAN = 2,
    LESS_THAN = 3,
    GREATER_THAN_OR_EQUAL_TO = 4,
    LESS_THAN_OR_EQUAL_TO = 5,
}

/// <summary>
/// ANY is the default; a CompositeCondition with an empty list is satisfied in either mode.
/// </summary>
public enum ESatisfiedWhen { ANY = 0, ALL = 1 }

public sealed class TrueCondition : ICondition
{
    public bool IsSatisfied() => true;
}

public sealed class FalseCondition : ICondition
{
    public bool IsSatisfied() => false;
}

public sealed class SimpleCondition : ICondition
{
    public Func<bool>? predicate;

    /// <summary>
    /// Throws while no predicate is set, unlike SimpleAction, which then does nothing.
    /// </summary>
    public bool IsSatisfied() => predicate!();
}
