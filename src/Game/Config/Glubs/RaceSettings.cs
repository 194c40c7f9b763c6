namespace Tumbloo;

/// <summary>How balloons puff themselves up.</summary>
public sealed class BalloonGlubSettings
{
    /// <summary>Each size needs so many times the health of the one before.</summary>
    public float sizeHpMultiplier;
    public float initialMaxHP;
}

/// <summary>The health that a meal gives: some for any, and more for each size of it.</summary>
public sealed class CarnivorousGlubSettings
{
    public float baseValue;
    public float glubSizeFactor;
}

/// <summary>What gluttons make of plants, by the area that a plant covers.</summary>
public sealed class GluttonGlubSettings
{
    /// <summary>How many sizes it grows.</summary>
    public Curve eatGrowFactor = new();

    /// <summary>How many offspring it gets.</summary>
    public Curve eatOffspringFactor = new();

    /// <summary>The greater this is, the smaller a glutton can eat a plant whole; 0 lets none do so.</summary>
    public float grassDividerToEat = 25;
}
