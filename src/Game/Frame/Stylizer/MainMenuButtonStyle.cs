using Tumbloo;

namespace KModules.Stylizer;

/// <summary>The colours of a main-menu button.</summary>
public sealed record MainMenuButtonStyle(Color top, Color bottom, Color body, Color highlight, Color lineActive) : AStyle
{
    /// <summary>Cream: it leaves the colours to its sign.</summary>
    public static readonly MainMenuButtonStyle Quiet = new(Palette.Cream, Looks.Quiet.Plate.Lip, Palette.Cream, Color.Clear, Color.Clear);

    /// <summary>Light above, a dark lip below, and no line.</summary>
    public static MainMenuButtonStyle Calm(Color color) =>
        new(Color.Blend(color, Color.White, 0.35f), Color.Blend(color, Color.Black, 0.42f), color, Color.White.WithAlpha(0.2f), Color.Clear);

    /// <summary>Brighter, with a golden line around it: there is something to collect.</summary>
    public static MainMenuButtonStyle Calling(Color color) =>
        Calm(Color.Blend(color, Color.White, 0.12f)) with { highlight = Color.White.WithAlpha(0.4f), lineActive = Color.Parse("#ffe27a") };
}

/// <summary>Colours the five layers of a main-menu button.</summary>
public sealed class MainMenuButtonStylizer : AStylizer<MainMenuButtonStyle>
{
    public required Control topImage { get; init; }
    public required Control bottomImage { get; init; }
    public required Control bodyImage { get; init; }
    public required Control highligtImage { get; init; }
    public required Control lineActiveImage { get; init; }

    protected override void ApplyStyle(MainMenuButtonStyle style)
    {
        topImage.Shade = style.top;
        bottomImage.Shade = style.bottom;
        bodyImage.Shade = style.body;
        highligtImage.Shade = style.highlight;
        lineActiveImage.Shade = style.lineActive;
    }
}
