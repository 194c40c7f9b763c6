namespace Tumbloo;

/// <summary>What gluttons make of plants, by the area that a plant covers.</summary>
public sealed class GluttonGlubSettings
{
    /// <summary>How many sizes it grows.</summary>
    public Curve eatGrowFactor = new();

    /// <summary>How many offspring it gets.</summary>
    public Curve eatOffspringFactor = new();

    /// <summary>The more, the smaller it may be to eat a plant whole; 0 for never.</summary>
    public float grassDividerToEat = 25;
}
