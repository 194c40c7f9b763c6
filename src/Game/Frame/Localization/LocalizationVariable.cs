namespace KModules.Localization;

/// <summary>A named place in texts that a screen fills; see <see cref="VariableNames"/>.</summary>
public sealed class LocalizationVariable(string name)
{
    string? m_value;

    /// <summary>Without the percent signs around it.</summary>
    public string name { get; } = name;

    /// <summary>Setting it changes every text that shows it.</summary>
    public string value
    {
        get => m_value ?? name;
        set
        {
            m_value = value;
            if (Runtime.CurrentOrNone != null) Localization.SetVariable(name, value);
        }
    }
}
