/*
 * Copies the five colours of a style onto the matching layer controls, whenever the base class is
 * given a style or asked to apply it again.
 */
namespace KModules.Stylizer;

/// <summary>Colours the five layers of a main-menu button.</summary>
public sealed class MainMenuButtonStylizer : AStylizer<MainMenuButtonStyle>
{
    public required Control topImage { get; init; }
    public required Control bottomImage { get; init; }
    public required Control bodyImage { get; init; }
    public required Control highligtImage { get; init; }
    public required Control lineActiveImage { get; init; }

    /// <summary>
    /// The base never passes null here, and raises OnStyleChanged only after this returns.
    /// </summary>
    protected override void ApplyStyle(MainMenuButtonStyle style)
    {
        topImage.Shade = style.top;
        bottomImage.Shade = style.bottom;
        bodyImage.Shade = style.body;
        highligtImage.Shade = style.highlight;
        lineActiveImage.Shade = style.lineActive;
    }
}
