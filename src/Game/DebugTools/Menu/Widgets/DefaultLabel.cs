/*
 * Writes a label's text at the start and again each frame, from the getter if it returns something
 * and otherwise from the fixed text, which also stands in for null.
 */
namespace UDM.UI;

public sealed class DefaultLabel : Component, ILabel
{
    string m_initialText = "";
    Func<string?>? m_textGetter;

    public DefaultLabel SetText(string text)
    {
        m_initialText = text;
        return this;
    }

    public DefaultLabel SetText(Func<string?> getter)
    {
        m_textGetter = getter;
        return this;
    }

    protected override void Started() => Refresh();

    protected override void Frame(float seconds) => Refresh();

    void Refresh() => ((Label)Object).Text = m_textGetter?.Invoke() ?? m_initialText;
}
