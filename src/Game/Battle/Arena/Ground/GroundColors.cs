namespace Tumbloo;

/// <summary>The colours of an arena's ground, and what covers it.</summary>
public sealed class GroundColors
{
    public GroundEdge edge;
    public string grassLight = "#b6ec54";
    public string grassDark = "#57ad34";
    public string grassEdge = "#e3fb9a";
    public string soilTop = "#8f5c36";
    public string soilMiddle = "#714529";
    public string soilBottom = "#4a2d22";

    /// <summary>Pictures of what lies deep in the soil.</summary>
    public List<string> buried = [];
}

/// <summary>What lies on the soil, in the colours of the grass.</summary>
public enum GroundEdge
{
    Grass,
    Sand,
    Snow,
    Rock,
}
