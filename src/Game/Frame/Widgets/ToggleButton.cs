namespace Tumbloo;

/// <summary>A button that is on or off and looks like it.</summary>
public sealed class ToggleButton : Component
{
    Action? m_onToggle;

    public Button? Button { get; init; }

    /// <summary>Only there while it is on.</summary>
    public Control? ActiveState { get; init; }

    /// <summary>Only there while it is off.</summary>
    public Control? InactiveState { get; init; }

    public ButtonLook? ActiveVisual { get; init; }
    public ButtonLook? InactiveVisual { get; init; }

    public bool IsOn { get; private set; }

    /// <summary>The callback, which replaces an earlier one, hears only of later changes by <see cref="Toggle"/>.</summary>
    public void Init(bool on, Action? callback)
    {
        Set(on);
        m_onToggle = callback;
    }

    public void Set(bool on)
    {
        IsOn = on;
        ActiveState?.Active = on;
        InactiveState?.Active = !on;
        Button?.Look = on ? ActiveVisual : InactiveVisual;
    }

    public void Toggle()
    {
        Set(!IsOn);
        m_onToggle?.Invoke();
    }

    /// <summary>For the button's click.</summary>
    public void OnButton() => Toggle();
}
