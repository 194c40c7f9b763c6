namespace Engine;

/// <summary>How heavy letters are, on the scale that font files use.</summary>
public enum FontWeight
{
    Regular = 400,
    SemiBold = 600,
    Bold = 700,
    ExtraBold = 800,
    Black = 900,
}
