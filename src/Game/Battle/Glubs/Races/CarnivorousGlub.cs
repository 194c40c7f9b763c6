/*
 * Takes the health gain from the meal first, then lets the base class consume the other.
 */
namespace Tumbloo;

/// <summary>Gains health from every meal.</summary>
public sealed class CarnivorousGlub : Glub
{
    public required CarnivorousGlubSettings Settings { get; init; }

    public override void ConsumeOtherGlub(Glub other)
    {
        IncreaseHealthOnEat(Settings, other);
        base.ConsumeOtherGlub(other);
    }
}
