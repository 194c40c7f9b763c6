namespace KModules.Localization;

/// <summary>What <see cref="Localization"/> remembers of one running game.</summary>
sealed class LocalizationState
{
    public readonly FileController m_fileController = new();
    public readonly List<Language> m_languages = [];
    public LocalizationSettings m_settings = new();
    public Translator m_translator = new();
    public Action? onLanguageChanged;
}
