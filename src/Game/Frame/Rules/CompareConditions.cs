/*
 * Answers a comparison as a condition: each check reads the current value anew, compares it with
 * the target and judges the sign of the result by the chosen method.
 */
namespace KModules.RuleSystem;

/// <summary>Compares by the value's own order, the current one first.</summary>
public abstract class ACompareCondition<TValue> : ICompareCondition<TValue> where TValue : IComparable<TValue>
{
    public virtual ECompareMethod compareMethod { get; set; }
    public virtual TValue targetValue { get; set; } = default!;

    public abstract TValue GetCurrentValue();

    public bool IsSatisfied()
    {
        // A current value of 3 against a target of 5 gives a negative order, which satisfies
        // LESS_THAN, LESS_THAN_OR_EQUAL_TO and NOT_EQUAL_TO.
        var order = GetCurrentValue().CompareTo(targetValue);
        return compareMethod switch
        {
            ECompareMethod.EQUAL_TO => order == 0,
            ECompareMethod.NOT_EQUAL_TO => order != 0,
            ECompareMethod.GREATER_THAN => order > 0,
            ECompareMethod.LESS_THAN => order < 0,
            ECompareMethod.GREATER_THAN_OR_EQUAL_TO => order >= 0,
            ECompareMethod.LESS_THAN_OR_EQUAL_TO => order <= 0,
            _ => false,
        };
    }
}

public sealed class SimpleCompareCondition<TValue> : ACompareCondition<TValue> where TValue : IComparable<TValue>
{
    public Func<TValue>? currentValueGetter;

    /// <summary>
    /// Must be set before the first check, or this throws.
    /// </summary>
    public override TValue GetCurrentValue() => currentValueGetter!();
}
