namespace Tumbloo;

/// <summary>On a button: the back key presses it while it is enabled. Of several, the one enabled last gets the key.</summary>
public sealed class BackButton : Component
{
    /// <summary>Whether a press takes it out of the key's way.</summary>
    public bool RemoveOnPress { get; init; } = true;

    /// <summary>
    /// True when it pressed its button and is done with the key. On anything but a button it answers false
    /// and so keeps the key from what lies below it.
    /// </summary>
    public bool Press()
    {
        if (Object is not Button { Exists: true, Enabled: true, IsActive: true } button) return false;
        button.Click();
        return RemoveOnPress;
    }

    protected override void OnEnabled() => BackButtonListener.Push(this);
    protected override void OnDisabled() => BackButtonListener.Remove(this);
}
