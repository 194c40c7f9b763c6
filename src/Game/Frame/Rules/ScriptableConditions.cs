/*
 * Loads conditions from JSON in two stages: the serializer fills private stored fields, then
 * OnAfterDeserialize sets up the runtime state from them. From then on answers and property
 * changes go to that runtime state, while the stored fields keep what was loaded. A compare
 * condition has no inner condition before the second stage, so its members can be used only after
 * loading.
 */
using System.Text.Json.Serialization;
using KModules.EditorGoodies;

namespace KModules.RuleSystem;

/// <summary>A condition that is data: its stored fields are read, then it gets ready in one step.</summary>
// Rules and composites find by these names which kind they hold.
[JsonDerivedType(typeof(ScriptableSimpleCondition), nameof(ScriptableSimpleCondition))]
[JsonDerivedType(typeof(ScriptableCompositeCondition), nameof(ScriptableCompositeCondition))]
public abstract class AScriptableCondition : ICondition, IValidatable, IJsonOnDeserialized
{
    public abstract bool IsSatisfied();

    public virtual bool IsValid(out List<string> errors)
    {
        errors = [];
        return true;
    }

    protected virtual void OnAfterDeserialize() { }

    /// <summary>
    /// System.Text.Json calls this once the members of the object are filled; subclasses hook in
    /// through the virtual method.
    /// </summary>
    void IJsonOnDeserialized.OnDeserialized() => OnAfterDeserialize();
}

public sealed class ScriptableSimpleCondition : AScriptableCondition
{
    /// <summary>The answer now; the stored one stays as it is.</summary>
    [JsonIgnore] public bool isSatisfied;

    [JsonInclude] bool m_isSatisfied = false;

    public override bool IsSatisfied() => isSatisfied;

    /// <summary>
    /// Without this copy a loaded condition would answer false whatever was stored.
    /// </summary>
    protected override void OnAfterDeserialize() => isSatisfied = m_isSatisfied;
}

public abstract class AScriptableCompareCondition<TValue, TCondition> : AScriptableCondition, ICompareCondition<TValue>
    where TValue : IComparable<TValue> where TCondition : ACompareCondition<TValue>
{
    [JsonInclude] ECompareMethod m_compareMethod = default;
    [JsonInclude] TValue m_targetValue = default!;
    /// <summary>
    /// Null until OnAfterDeserialize has run; both properties, GetCurrentValue and IsSatisfied go
    /// through it.
    /// </summary>
    TCondition m_condition = null!;

    [JsonIgnore]
    public ECompareMethod compareMethod
    {
        get => m_condition.compareMethod;
        set => m_condition.compareMethod = value;
    }

    [JsonIgnore]
    public TValue targetValue
    {
        get => m_condition.targetValue;
        set => m_condition.targetValue = value;
    }

    public TValue GetCurrentValue() => m_condition.GetCurrentValue();

    public override bool IsSatisfied() => m_condition.IsSatisfied();

    /// <summary>
    /// Called before the compare method and the target are handed over, so an implementation must
    /// not read either property.
    /// </summary>
    protected abstract TCondition CreateCondition();

    protected override void OnAfterDeserialize()
    {
        // This has to come first, since the setters in the next step write into the new condition.
        m_condition = CreateCondition();
        (compareMethod, targetValue) = (m_compareMethod, m_targetValue);
    }
}

public abstract class AScriptableCompositeCondition<TCondition> : AScriptableCondition, ICompositeCondition<TCondition>
    where TCondition : AScriptableCondition
{
    [JsonInclude] TCondition?[] m_conditions = [];
    [JsonInclude] ESatisfiedWhen m_satisfiedWhen = default;
    CompositeCondition<TCondition> m_composite = new();

    [JsonIgnore]
    public List<TCondition> conditions
    {
        get => m_composite.conditions;
        set => m_composite.conditions = value;
    }

    [JsonIgnore]
    public ESatisfiedWhen satisfiedWhen
    {
        get => m_composite.satisfiedWhen;
        set => m_composite.satisfiedWhen = value;
    }

    public override bool IsSatisfied() => m_composite.IsSatisfied();

    /// <summary>
    /// Checks the stored array, not the live list, so conditions added at run time are not looked
    /// at. An empty array is valid.
    /// </summary>
    public override bool IsValid(out List<string> errors)
    {
        errors = [];
        for (var i = 0; i < m_conditions.Length; i++)
        {
            // A child's own errors are cut down to one line; ask the child for the details. A good
            // condition followed by null gives just "Condition at index 1 is null".
            if (m_conditions[i] is not { } condition) errors.Add($"Condition at index {i} is null");
            else if (!condition.IsValid(out _)) errors.Add($"Condition at index {i} has some errors");
        }

        return errors.Count == 0;
    }

    /// <summary>
    /// The list is a copy, so adding to it or removing from it leaves m_conditions as loaded. Null
    /// entries are copied too, which is why IsValid reports them.
    /// </summary>
    protected override void OnAfterDeserialize() =>
        m_composite = new() { conditions = new(m_conditions!), satisfiedWhen = m_satisfiedWhen };
}

public sealed class ScriptableCompositeCondition : AScriptableCompositeCondition<AScriptableCondition>;
