/*
 * Loads a rule from JSON and hands its condition and actions to an inner Rule, which does the
 * triggering and counting. Validation reads the stored fields, and the inner rule is built anew
 * from them after each load. A missing condition or a null action is passed on as it is, so
 * IsValid is the place to find out about them.
 */
using System.Text.Json.Serialization;
using KModules.EditorGoodies;

namespace KModules.RuleSystem;

/// <summary>A rule that is data. It counts from 0 each time it is loaded.</summary>
public abstract class AScriptableRule<TCondition, TAction> : IRule<TCondition, TAction>, IValidatable, IJsonOnDeserialized
    where TCondition : class, ICondition, IValidatable where TAction : class, IAction, IValidatable
{
    [JsonInclude] TCondition? m_condition = null;
    [JsonInclude] TAction?[]? m_actions = null;
    Rule<TCondition, TAction> m_rule = new();

    /// <summary>Reads the stored one; a new one counts for this run only.</summary>
    [JsonIgnore]
    public TCondition condition
    {
        get => m_condition!;
        set => m_rule.condition = value;
    }

    [JsonIgnore]
    public List<TAction> actions
    {
        // Unlike condition, this reads from the inner rule, while IsValid keeps to the loaded
        // m_actions.
        get => m_rule.actions;
        set => m_rule.actions = value;
    }

    [JsonIgnore] public bool canBeTriggered => m_rule.canBeTriggered;
    [JsonIgnore] public int timesTriggered => m_rule.timesTriggered;

    public bool TryTrigger() => m_rule.TryTrigger();

    public Task<bool> TryTriggerAsync() => m_rule.TryTriggerAsync();

    public bool IsValid(out List<string> errors)
    {
        errors = [];
        if (m_condition == null) errors.Add("Condition is null");
        else if (!m_condition.IsValid(out _)) errors.Add("Condition has errors");
        if (m_actions == null) errors.Add("Actions is null");
        else if (m_actions.Length == 0) errors.Add("At least 1 action is required");
        // When m_actions is null, comparing with a null length is false, so the loop is skipped
        // and the message above stands alone.
        for (var i = 0; i < m_actions?.Length; i++)
        {
            if (m_actions[i] is not { } action) errors.Add($"Action at position {i} is null");
            else if (!action.IsValid(out _)) errors.Add($"Action at position {i} has some errors");
        }

        return errors.Count == 0;
    }

    /// <summary>
    /// Missing actions become an empty list for the inner rule; IsValid can still tell the two
    /// cases apart because it looks at m_actions.
    /// </summary>
    void IJsonOnDeserialized.OnDeserialized() => m_rule = new() { condition = m_condition!, actions = m_actions == null ? [] : new(m_actions!) };
}

public sealed class ScriptableRule : AScriptableRule<AScriptableCondition, AScriptableAction>;
