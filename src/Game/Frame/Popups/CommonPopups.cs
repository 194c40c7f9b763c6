using Engine;

namespace Tumbloo;

/// <summary>The popups that many screens share.</summary>
public static class CommonPopups
{
    const string ExitApp = "Popups/ExitAppPopup";

    public static void AddTo(Resources resources) => resources.AddTemplate(ExitApp, ExitAppPopup);

    public static Func<SceneObject>? GetExitAppPopup() => Runtime.Current.Resources.Template(ExitApp);

    /// <summary>The question before the player leaves the game.</summary>
    static Control ExitAppPopup()
    {
        var stay = new TextButton { Text = "Stay" };
        var leave = new TextButton { Text = "Leave", Look = Looks.Danger };
        var card = new PopupCard
        {
            Children =
            {
                new Label { Text = "Leave the game?", Look = Looks.OnCard with { Size = 60 } },
                new Row { Spacing = 40, Children = { stay, leave } },
            },
        };
        var popup = new ExitAppPopup { Area = card };
        stay.Clicked += popup.ContinueGame;
        leave.Clicked += popup.ForfeitGame;
        var veil = PopupMotion.OnVeil(popup);
        veil.Components.Add(new BackButton { Buttons = [stay] });
        return veil;
    }
}
