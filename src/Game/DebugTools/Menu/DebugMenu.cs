using UDM;
using UDM.UI;

namespace Tumbloo;

/// <summary>Decides whether the game makes its debug menu at the start. No player ever gets it: <c>bench -- workshop</c> does.</summary>
public static class DebugMenu
{
    public static bool IsEnabled() => false;
}

/// <summary>Put on things that only developers need: they are switched off as soon as they exist, unless there is a debug menu.</summary>
public sealed class DebugElement : Component
{
    /// <summary>For an ordinary screen.</summary>
    public static Row Buttons(params IEnumerable<(string Text, Action Pressed)> buttons)
    {
        var row = new Row { Spacing = 8, Components = { new DebugElement() } };
        foreach (var (text, pressed) in buttons)
        {
            var button = new TextButton { Text = text, Look = DefaultContainerRegistry.ButtonLook };
            button.Clicked += pressed;
            row.Children.Add(button);
        }

        return row;
    }

    protected override void Created() => Object.Active = Runtime.Current.Managers.Find<DebugMenuController>() != null;
}
