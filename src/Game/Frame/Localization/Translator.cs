/*
 * Maps identifiers to Translation objects that all draw on one VariablesManager. Learn creates or
 * updates an entry, Translate reads it, and SetVariable changes a value that then flows into each
 * text showing it. Unknown identifiers are answered with themselves, so a missing text shows up as
 * its identifier instead of failing. The cached identifier array lasts until the set of keys
 * changes.
 */
namespace KModules.Localization;

/// <summary>Knows the texts of one language by their identifiers.</summary>
public sealed class Translator(Language? language = null)
{
    readonly Dictionary<string, Translation> m_knowledge = [];
    readonly VariablesManager m_variablesManager = new();
    string[]? m_cachedKnownIdentifiers;

    public Language language { get; set; } = language ?? new("None");

    /// <summary>
    /// Callers share one array until a key is added or removed, so they must not write to it.
    /// </summary>
    public string[] knownIdentifiers => m_cachedKnownIdentifiers ??= [.. m_knowledge.Keys];

    public void Learn(string? identifier, string? meaning) => Learn(identifier, meaning, meaning);

    /// <summary>A known identifier takes the new meaning and keeps its source.</summary>
    public void Learn(string? identifier, string? source, string? meaning)
    {
        // A null meaning leaves a known text as it was.
        if (identifier == null || meaning == null) return;
        if (!m_knowledge.TryGetValue(identifier, out var translation))
        {
            m_knowledge[identifier] = translation = new(identifier, source ?? identifier, m_variablesManager);
            // Only a new key makes the list stale; a new meaning for a known one doesn't.
            m_cachedKnownIdentifiers = null;
        }

        // Updating the existing object, instead of replacing it, keeps its listeners and tells
        // them of the new text.
        translation.ChangeMeaning(meaning);
    }

    /// <summary>The text, or the identifier itself when it is unknown.</summary>
    public string Translate(string identifier) => KnowsIdentifier(identifier, out var known) ? known.GetMeaning() : identifier;

    public string GetSource(string identifier) => KnowsIdentifier(identifier, out var known) ? known.source : identifier;

    /// <summary>
    /// Evaluated while it is enumerated; learning a new identifier meanwhile makes the enumeration
    /// throw.
    /// </summary>
    public IEnumerable<string> GetAllTranslations() => m_knowledge.Values.Select(translation => translation.GetMeaning());

    public bool KnowsIdentifier(string identifier) => m_knowledge.ContainsKey(identifier);

    public bool KnowsIdentifier(string identifier, [System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out Translation? translation) =>
        m_knowledge.TryGetValue(identifier, out translation);

    public void Forget(string identifier)
    {
        if (m_knowledge.Remove(identifier)) m_cachedKnownIdentifiers = null;
    }

    public void ForgetEverything()
    {
        m_knowledge.Clear();
        m_cachedKnownIdentifiers = null;
    }

    public void SetVariable(string? bareName, string? value)
    {
        // The variable is made even if no text names it yet, so the order doesn't matter: set
        // STREAK_PRICE to "5", then learn "%STREAK_PRICE% gems", and it reads "5 gems".
        if (bareName != null && value != null) m_variablesManager.Get(bareName).value = value;
    }

    /// <summary>Calls back at once, and again whenever the text changes.</summary>
    public void StartListeningForChanges(string identifier, Action<string> callback)
    {
        // An unknown identifier becomes its own text for now, so that the callback has something
        // to hang on and hears of it when the real meaning is learned.
        if (!KnowsIdentifier(identifier)) Learn(identifier, identifier);
        m_knowledge[identifier].StartListening(callback);
    }

    public void StopListeningForChanges(string identifier, Action<string> callback)
    {
        if (KnowsIdentifier(identifier, out var known)) known.StopListening(callback);
    }
}
