/*
 * Holds one text with %NAME% placeholders and gives it out with the variables' current values
 * filled in. ChangeMeaning stores the raw text, subscribes to each variable found in it and
 * refreshes. From then on a changed variable calls Refresh, which drops the cached result and
 * hands the new one to the listeners. Variables come from the shared VariablesManager, so one
 * change can reach many texts.
 */
using System.Text;

namespace KModules.Localization;

/// <summary>One text in the current language, kept up to date with the variables it shows.</summary>
public sealed class Translation(string identifier, string source, VariablesManager variables)
{
    // In order of appearance.
    readonly List<Variable> m_variables = [];
    string m_pseudoMeaning = identifier;
    string? m_cachedMeaning;
    event Action<string>? m_onChange;

    public string identifier { get; } = identifier;

    public string source { get; } = source;

    public string GetMeaning() => m_cachedMeaning ??= FillIn();

    /// <param name="text">With placeholders in place of the variables.</param>
    public void ChangeMeaning(string text)
    {
        // Without this, variables of the old text would go on refreshing this one, and a variable
        // in both texts would refresh it twice.
        foreach (var variable in m_variables) variable.onChange -= Refresh;
        m_variables.Clear();
        m_pseudoMeaning = text;
        FindVariables();
        Refresh();
    }

    public void StartListening(Action<string> callback)
    {
        m_onChange += callback;
        callback(GetMeaning());
    }

    public void StopListening(Action<string> callback) => m_onChange -= callback;

    void Refresh()
    {
        m_cachedMeaning = null;
        // With no listeners the argument isn't evaluated either, so the text is filled in only
        // when next asked for.
        m_onChange?.Invoke(GetMeaning());
    }

    string FillIn()
    {
        var text = m_pseudoMeaning;
        // Replaces one variable after another: "Win %MATCH_REWARD%" with the value "50" becomes
        // "Win 50".
        foreach (var variable in m_variables) text = text.Replace(variable.name, variable.value);
        return text;
    }

    void FindVariables()
    {
        if (!m_pseudoMeaning.Contains('%')) return;
        var name = new StringBuilder();
        var inside = false;
        var previous = ' ';
        // Each percent sign opens or closes a name, unless a backslash stands before it. In "%A%
        // of %B%" the first pair yields A, " of " is skipped, and the second yields B.
        foreach (var sign in m_pseudoMeaning)
        {
            if (sign != '%')
            {
                if (inside) name.Append(sign);
            }
            else if (previous != '\\')
            {
                if (inside) Use(variables.Get(name.ToString()));
                name.Clear();
                inside = !inside;
            }

            previous = sign;
        }
    }

    void Use(Variable variable)
    {
        // A variable shown twice is subscribed to once; Replace fills in both places anyway.
        if (m_variables.Contains(variable)) return;
        m_variables.Add(variable);
        variable.onChange += Refresh;
    }
}
