namespace Tumbloo;

/// <summary>Shows two texts of the game in one label. It does not follow later changes.</summary>
public sealed class ConcatenatedTranslatedTexts : Component
{
    public Label? m_textComponent;
    [LocalizationIdentifier] public string m_identifier_text_1 = FileController.NO_IDENTIFIER;
    [LocalizationIdentifier] public string m_identifier_text_2 = FileController.NO_IDENTIFIER;
    public string m_inbetween_text = "";

    protected override void OnEnabled() => Show();

    protected override void Started() => Show();

    void Show()
    {
        if (m_textComponent == null) return;
        m_textComponent.Text = Localization.GetTranslation(m_identifier_text_1) + m_inbetween_text + Localization.GetTranslation(m_identifier_text_2);
    }
}
