namespace Tumbloo;

/// <summary>Can be made transparent together with all others of its kind, for pictures of the game without its interface. It still takes input.</summary>
public sealed class InvisibleUI : Component
{
    public static bool IsInvisible() => Runtime.Current.Managers.Find<Hidden>() != null;

    public static void ToggleInvisible() => SetInvisible(!IsInvisible());

    public static void SetInvisible(bool isInvisible)
    {
        if (isInvisible) Runtime.Current.Managers.Set(new Hidden());
        else Runtime.Current.Managers.Remove<Hidden>();
        if (isInvisible) MarkScreens();
        foreach (var element in Runtime.Current.Scenes.All<InvisibleUI>().ToList()) element.SetElementInvisible(isInvisible);
    }

    /// <summary>Screens don't carry the component themselves, or every game would pay for it.</summary>
    public static void MarkScreens()
    {
        foreach (var canvas in Runtime.Current.Scenes.All<Canvas>().ToList())
        {
            // The sky behind a menu's screen stays.
            Control? seen = canvas is MenuScreen menu ? menu.Content : canvas.Name is "Hud" or "PopupCanvas" ? canvas : null;
            if (seen != null && seen.Find<InvisibleUI>() == null) seen.Components.Add(new InvisibleUI());
        }
    }

    public void SetElementInvisible(bool invisible) => Object.Shade = Object.Shade.WithAlpha(invisible ? 0 : 1);

    protected override void Created()
    {
        if (IsInvisible()) SetElementInvisible(true);
    }

    /// <summary>Is there while interfaces are transparent.</summary>
    sealed class Hidden;
}
