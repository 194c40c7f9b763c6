namespace Tumbloo;

/// <summary>Gains health from every meal.</summary>
public sealed class CarnivorousGlub : Glub
{
    public required CarnivorousGlubSettings Settings { get; init; }

    public override void ConsumeOtherGlub(Glub other)
    {
        if (other.isBeingDestroyed) return;
        if (playerInfo is { hasCarnivorousBonus: true, carnivorousSettings: { } bonus }) IncreaseHealthOnEat(bonus, other);
        var index = other.playerIndex;
        CatchInfection(index);
        IncreaseHealthOnEat(Settings, other);
        other.Kill();
        playerManager.OnGlubConsumed(index);
        CalculateShrinkOnConsume(other);
    }
}
