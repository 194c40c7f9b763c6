namespace Tumbloo;

/// <summary>Makes the pictures of races that menus show.</summary>
public static class GlubFactory
{
    /// <summary>As large as its parent; none for a race without a picture.</summary>
    /// <param name="colorPreset">The player's own colours unless given.</param>
    public static GlubIcon? CreateUIGlub(GlubRaceID race, Control parent, GlubColorPreset? colorPreset = null)
    {
        if (MetagameInfo.Instance.GlubsData.GetUiTemplate(race) is not { } template) return null;
        var picture = template();
        var icon = picture.Get<GlubIcon>();
        icon.SetupColor(colorPreset ?? GlubLoadingInfo.GetHumanColorPreset(race));
        Runtime.Current.Scenes.Add(picture, parent);
        return icon;
    }
}
