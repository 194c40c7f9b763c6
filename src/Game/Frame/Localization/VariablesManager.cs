namespace KModules.Localization;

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
