/*
 * Keeps a button's caption current and handles its click. The setters store what Refresh and the
 * click handler read later, so a page may chain them in whatever order it likes. Refresh writes
 * the caption at the start and each frame, falling back to the fixed title when the getter is
 * missing or returns null.
 */
namespace UDM.UI;

public sealed class DefaultButton : Component, IButton
{
    string m_title = "";
    Func<string?>? m_titleGetter;
    Action? m_onClick;
    Action? m_onCloseDebugMenu;
    bool m_closeDebugMenu;

    public DefaultButton Title(string title)
    {
        m_title = title;
        return this;
    }

    public DefaultButton Title(Func<string?> getter)
    {
        m_titleGetter = getter;
        return this;
    }

    public IButton OnClick(Action clicked)
    {
        m_onClick = clicked;
        return this;
    }

    public DefaultButton SetHideMenuOnClickAction(Action hide)
    {
        m_onCloseDebugMenu = hide;
        return this;
    }

    public IButton HideMenuOnClick()
    {
        m_closeDebugMenu = true;
        return this;
    }

    protected override void Created() => ((Button)Object).Clicked += OnButtonClicked;

    protected override void Started() => Refresh();

    protected override void Frame(float seconds) => Refresh();

    void Refresh() => ((TextButton)Object).Text = m_titleGetter?.Invoke() ?? m_title;

    void OnButtonClicked()
    {
        // The page's own action runs before the menu hides. Hiding needs both the wish from
        // HideMenuOnClick and an action given to SetHideMenuOnClickAction.
        m_onClick?.Invoke();
        if (m_closeDebugMenu) m_onCloseDebugMenu?.Invoke();
    }
}
