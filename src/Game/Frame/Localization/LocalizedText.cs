namespace KModules.Localization;

/// <summary>Shows one text of the game on a label, always in the current language.</summary>
public sealed class LocalizedText(string identifier = FileController.NO_IDENTIFIER) : Component
{
    string m_identifier = identifier;
    bool m_isListening;

    /// <summary>Shows a text on a label, in place of any other.</summary>
    public static void Show(Label label, string identifier)
    {
        if (label.Find<LocalizedText>() is { } known) known.identifier = identifier;
        else label.Components.Add(new LocalizedText(identifier));
    }

    /// <summary>The label or the button's label that it stands on, unless set.</summary>
    public Label? textComponent { get; set; }

    [LocalizationIdentifier]
    public string identifier
    {
        get => m_identifier;
        set
        {
            var listening = m_isListening;
            StopListening();
            m_identifier = value;
            if (listening) StartListening();
        }
    }

    /// <summary>What is shown; setting it shows a text as it is, until the next change of language.</summary>
    public string text
    {
        get => textComponent?.Text ?? "";
        set
        {
            textComponent?.Text = value;
        }
    }

    protected override void Created() => textComponent ??= Object as Label ?? (Object as TextButton)?.Label;

    protected override void OnEnabled() => StartListening();

    protected override void OnDisabled() => StopListening();

    void StartListening()
    {
        if (m_isListening) return;
        m_isListening = true;
        Localization.StartListeningForChanges(m_identifier, Renew);
    }

    void StopListening()
    {
        if (!m_isListening) return;
        m_isListening = false;
        Localization.StopListeningForChanges(m_identifier, Renew);
    }

    void Renew(string translation)
    {
        text = translation;
        if (translation != m_identifier || Localization.language.name == FileController.IDENTIFIERS_FILE_NAME) return;
        LocalizationDebug.LogError($"No translation found for identifier \"{m_identifier}\"\n{nameof(LocalizedText)} on {Object.Name} in {Object.Scene?.Name}",
            this);
    }
}
