namespace Tumbloo;

/// <summary>How popups come and go: the veil fades, the panel pops up with a little swing.</summary>
public static class PopupMotion
{
    public const string Show = "popupShow";
    public const string Hide = "popupHide";

    /// <summary>A panel over a dark veil that fills the screen, with the motion that all popups share.</summary>
    public static Control OnVeil(SimplePopup popup)
    {
        // Not the veil itself, which must not light up like a button.
        var background = new TouchArea { Anchors = Anchors.Fill, Active = false };
        var veil = new Control
        {
            Name = popup.GetType().Name,
            Anchors = Anchors.Fill,
            Plate = Plate.Flat(Palette.Night.WithAlpha(0.55f), 0),
            Children = { background, popup.Area },
            Components = { popup },
        };
        popup.BackgroundButton = background;
        popup.PopupGroup = veil;
        popup.Animation = veil.Components.Add(new ClipPlayer
        {
            Target = popup,
            PlaysFirst = Show,
            Unscaled = true,
            Clips = { [Show] = ShowClip(), [Hide] = HideClip() },
        });
        return veil;
    }

    static Clip ShowClip() => new Clip()
        .At<SimplePopup>(0, _ => Sound("PopupOpen"))
        .Change<SimplePopup>(Curve.Smooth(0, 1, 0.16f), (popup, value) => popup.PopupGroup!.Shade = Color.White.WithAlpha(value))
        .Change<SimplePopup>(
            new Curve(new(0, 0.7f, 0, 3.5f), new(0.17f, 1.05f), new(0.26f, 1)),
            (popup, value) => popup.Area.LocalScale = new(value))
        .AtEnd<SimplePopup>(popup => popup.OnShowFinished());

    static Clip HideClip() => new Clip()
        .At<SimplePopup>(0, _ => Sound("PopupClose"))
        .Change<SimplePopup>(Curve.Smooth(1, 0, 0.15f), (popup, value) => popup.PopupGroup!.Shade = Color.White.WithAlpha(value))
        .Change<SimplePopup>(Curve.Smooth(1, 0.82f, 0.15f), (popup, value) => popup.Area.LocalScale = new(value))
        .AtEnd<SimplePopup>(popup => popup.OnCloseFinished());

    public static void Sound(string name, float pitch = 1) =>
        SoundManager.Instance.PlaySfx(new(Runtime.Current.Resources.Get($"Sounds/{name}.ogg", SoundClip.Read), pitch));
}
