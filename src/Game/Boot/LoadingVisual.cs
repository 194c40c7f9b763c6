/*
 * Builds the canvas that BootScene and LoadingScene each add their own component to. Build also
 * hands out the LoadingScreenTransition that controls its parts, which both scenes pass on to that
 * component.
 */
namespace Tumbloo;

/// <summary>The sky with the game's name that boot and loading share.</summary>
static class LoadingVisual
{
    const float GlubSize = 190;

    /// <summary>
    /// Makes a new image at each call: the boot scene holds one from Build and a second one for its
    /// splash.
    /// </summary>
    public static Image Logo() => new() { Picture = Picture.At("Art/Interface/Logo.svg"), Offset = new(0, 90) };

    public static Canvas Build(out LoadingScreenTransition transition)
    {
        var logo = Logo();
        var glub = HoppingGlub();
        var marks = new Row { Spacing = 8, Place = Places.LowerLeft, Offset = new(30, 30) };
        // UseVisualDebug isn't set, so Init hides the row of marks and trace points go to the log
        // only.
        transition = new LoadingScreenTransition
        {
            SplashSprite = logo.Picture,
            LoadingImage = logo,
            GlubAnimationObj = glub,
            VisualDebugContainer = marks,
        };
        return new Canvas
        {
            Name = "LoadingScreen",
            Plate = new() { Top = Palette.SkyTop, Bottom = Palette.SkyBottom, Corner = 0 },
            Children = { logo, glub, marks },
            Components = { transition },
        };
    }

    static Control HoppingGlub()
    {
        var (look, face, visual) = GlubLook.Build(GlubRaceID.Origin);
        visual.colorPreset = GlubColorPreset.Origin;
        look.LocalScale = new(GlubSize);
        look.LocalPosition = new(0, GlubSize / 2);
        // The outer control keeps the place and the offset of 50, while Hopping sits on the inner
        // one.
        return new Control
        {
            Name = "HoppingGlub",
            Place = Places.Bottom,
            Offset = new(0, 50),
            Children = { new Control { Place = Places.Bottom, Components = { face, new Hopping() }, Children = { look } } },
        };
    }
}
