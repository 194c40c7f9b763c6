/*
 * Reads an arena's palette.json into these fields through the shared resources. A field the file
 * leaves out keeps its value below.
 */
using Engine;

namespace Tumbloo;

/// <summary>The colours of a world's ground and plants, from its palette.json.</summary>
public sealed class GroundColors
{
    public string grassLight = "#b6ec54";
    public string grassDark = "#57ad34";
    public string grassEdge = "#e3fb9a";
    public string soilTop = "#8f5c36";
    public string soilMiddle = "#714529";
    public string soilBottom = "#4a2d22";
    public string leaf = "#7fdc4a";
    public string skyTop = "#3fb8f0";
    public string skyBottom = "#c9f1fb";

    /// <summary>
    /// When Get returns null, a new object with the nine default colours stands in for the palette.
    /// </summary>
    public static GroundColors Of(string arena) =>
        Runtime.Current.Resources.Get($"Art/Arenas/{arena}/palette.json", static file => Json.Plain.Read<GroundColors>(File.ReadAllText(file))!) ?? new();
}
