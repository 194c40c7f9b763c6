namespace Tumbloo;

/// <summary>Shows the energy that the player has, always up to date.</summary>
public sealed class EnergyPlate : Component
{
    public required CountingNumber Amount { get; init; }

    /// <summary>Shown while some is missing.</summary>
    public required Control Countdown { get; init; }

    protected override void OnEnabled()
    {
        this.Listen<EnergyChanged>(OnEnergyChanged);
        Amount.Suffix = $"/{EnergyManager.Instance.maxEnergy}";
        Amount.Set(EnergyManager.Instance.currentEnergy);
        ShowCountdown();
    }

    void OnEnergyChanged(EnergyChanged changed)
    {
        Amount.CountTo(changed.newValue);
        ShowCountdown();
    }

    void ShowCountdown() => Countdown.Active = !EnergyManager.Instance.IsFull();
}
