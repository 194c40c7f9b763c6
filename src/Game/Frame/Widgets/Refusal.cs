namespace Tumbloo;

/// <summary>On a control that is switched off until the player has something: when pressed, it says what is missing.</summary>
/// <param name="reason">Asked at each press; none when somebody else answers.</param>
public sealed class Refusal(Func<string?> reason) : Component
{
    public static void Connect(Runtime runtime) => runtime.Interface.ControlRefused += control =>
    {
        // Anything may be shut for a moment, as on a popup that closes.
        if (control is not { Enabled: true, Interactable: true }) control.Find<Refusal>()?.Answer();
    };

    /// <summary>How everything refuses: it shakes, with a low sound, and the reason rises from it.</summary>
    /// <param name="canvas">Where the reason is seen; that of the control unless given.</param>
    public static void Show(Control control, string reason = "", SceneObject? canvas = null)
    {
        var shake = control.Find<ShakeHUDTransition>() ?? control.Components.Add(new ShakeHUDTransition());
        if (shake.IsShaking) return;
        shake.StartShaking(times: 3);
        PopupMotion.Sound("Error");
        if (reason.Length > 0) FadeOutUI.ShowText(reason, control.WorldArea.Center, UISettings.FontMaterialId.CommonOutlineWhite, 50, canvas ?? control.Canvas);
    }

    /// <param name="what">A number with its sign, as in "&lt;sprite=8&gt; 5".</param>
    public static string Missing(string what) =>
        string.Format(Localization.GetTranslation(Identifiers.TB_STR_STILL_MISSING), what);

    void Answer()
    {
        if (reason() is { } text) Show((Control)Object, text);
    }
}
