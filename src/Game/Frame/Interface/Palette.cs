/*
 * Holds the game's shared colours as fixed values, each parsed from a hex text of red, green and
 * blue when the class is initialised and not replaced afterwards. Code that needs another opacity
 * derives a new colour from one of these.
 */
namespace Tumbloo;

/// <summary>The colours that every screen is made of.</summary>
public static class Palette
{
    /// <summary>The dark blue of bars and of outlines around white letters.</summary>
    public static readonly Color Ink = Color.Parse("#1d3148");
    /// <summary>
    /// Darker than Ink in all three channels: 22, 40, 61 against 29, 49, 72.
    /// </summary>
    public static readonly Color Night = Color.Parse("#16283d");
    /// <summary>
    /// From here to SkyBottom each channel rises, red for example from 42 over 73 to 143, so
    /// reordering the three would turn the shading around.
    /// </summary>
    public static readonly Color SkyTop = Color.Parse("#2a6fd6");
    public static readonly Color SkyMiddle = Color.Parse("#49b4f0");
    public static readonly Color SkyBottom = Color.Parse("#8fe0f5");
    public static readonly Color Cream = Color.Parse("#fdf6e6");
    public static readonly Color CreamEdge = Color.Parse("#d9b978");
    public static readonly Color Brown = Color.Parse("#5a3d22");
    public static readonly Color DarkBrown = Color.Parse("#3b2a1c");
    public static readonly Color Stone = Color.Parse("#c9d3dc");
    public static readonly Color StoneEdge = Color.Parse("#94a5b5");
    public static readonly Color Green = Color.Parse("#59c22b");
    public static readonly Color Red = Color.Parse("#f0453a");
    public static readonly Color Orange = Color.Parse("#f2883a");
    public static readonly Color Gold = Color.Parse("#f7a51c");
    public static readonly Color Blue = Color.Parse("#2b8fe6");
    public static readonly Color Violet = Color.Parse("#7a5cf0");
    public static readonly Color Teal = Color.Parse("#2fa7a0");
    public static readonly Color Pink = Color.Parse("#ea4c92");
    public static readonly Color Grey = Color.Parse("#98a6b3");
}
