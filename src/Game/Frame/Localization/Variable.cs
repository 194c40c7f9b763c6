namespace KModules.Localization;

/// <summary>A value that the game sets and texts show.</summary>
public sealed class Variable(string bareName)
{
    string m_value = bareName;

    /// <summary>How it stands in a text.</summary>
    public string name { get; } = $"%{bareName}%";

    public event Action? onChange;

    /// <summary>Its bare name until it is set.</summary>
    public string value
    {
        get => m_value;
        set
        {
            if (m_value == value) return;
            m_value = value;
            onChange?.Invoke();
        }
    }
}

/// <summary>The variables that all texts share, made when first named.</summary>
public sealed class VariablesManager
{
    readonly Dictionary<string, Variable> m_variables = [];

    public Variable Get(string bareName)
    {
        if (!m_variables.TryGetValue(bareName, out var variable)) m_variables[bareName] = variable = new(bareName);
        return variable;
    }
}
