using Engine;

namespace Tumbloo;

/// <summary>Lets the back key press a button while this is enabled; the one enabled last gets the key.</summary>
public sealed class BackButton : Component
{
    /// <summary>Whether a press takes it out of the key's way.</summary>
    public bool RemoveOnPress { get; init; } = true;

    public required IReadOnlyList<Button> Buttons { get; init; }

    /// <summary>True when a button was there to press and this is done.</summary>
    public bool Press()
    {
        var pressed = false;
        foreach (var button in Buttons)
        {
            if (!button.TakesInput) continue;
            button.Click();
            pressed = true;
        }

        return pressed && RemoveOnPress;
    }

    protected override void OnEnabled() => BackButtonListener.Singleton.Push(this);
    protected override void OnDisabled() => BackButtonListener.Singleton.Remove(this);
}
