namespace Tumbloo;

/// <summary>The health that a meal gives: some for any, and more for each size of it.</summary>
public sealed class CarnivorousGlubSettings(float baseValue, float glubSizeFactor)
{
    public float baseValue = baseValue;
    public float glubSizeFactor = glubSizeFactor;
}
