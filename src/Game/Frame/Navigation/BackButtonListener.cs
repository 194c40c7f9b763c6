namespace Tumbloo;

/// <summary>Gives the back key (Escape) to the topmost thing that can be left.</summary>
public sealed class BackButtonListener : Component
{
    readonly List<BackButton> m_buttons = [];
    bool m_isApplicationQuitting;

    /// <summary>The key was pressed, and nothing on the screen can be left.</summary>
    public event Action? NothingToLeave;

    public static BackButtonListener m_singleton =>
        Runtime.Current.Managers.Find<BackButtonListener>() ?? LastingObject.Add(new BackButtonListener(), nameof(BackButtonListener));

    /// <summary>Makes sure that somebody listens.</summary>
    public static void Init() => _ = m_singleton;

    public static void Push(BackButton button)
    {
        if (!m_singleton.m_isApplicationQuitting) m_singleton.m_buttons.Add(button);
    }

    public static void Remove(BackButton button)
    {
        if (!m_singleton.m_isApplicationQuitting) m_singleton.m_buttons.Remove(button);
    }

    protected override void Frame(float seconds)
    {
        // A control may have used the key for itself.
        if (!Game.Input.WentDown(Key.Escape) || Game.Interface.Took(Key.Escape)) return;
        if (m_buttons.Count > 0)
        {
            var top = m_buttons[^1];
            // The press may have opened or closed others: only this one leaves.
            if (top.Press()) m_buttons.Remove(top);
        }
        else
        {
            NothingToLeave?.Invoke();
        }
    }

    protected override void OnQuit() => m_isApplicationQuitting = true;
}
