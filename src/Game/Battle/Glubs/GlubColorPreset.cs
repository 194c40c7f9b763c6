namespace Tumbloo;

/// <summary>The colours that tell one participant's creatures from another's.</summary>
public sealed record GlubColorPreset(Color bodyColor, Color eyeColor, Color irisColor)
{
    /// <summary>The player's own green.</summary>
    public static GlubColorPreset Origin { get; } = new(Color.Parse("#5dd03f"), Color.White, Color.Parse("#2f86e6"));
}
