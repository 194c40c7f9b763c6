namespace Tumbloo;

/// <summary>The health that a meal gives: some for any, and more for each size of it.</summary>
public sealed class CarnivorousGlubSettings
{
    public float baseValue;
    public float glubSizeFactor;
}
