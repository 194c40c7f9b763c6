using System.Globalization;
using Engine;
using KEventManager;
using Tumbloo.GameEvents;

namespace Tumbloo;

/// <summary>Shows the energy that the player has, always up to date.</summary>
public sealed class EnergyPlate : Component
{
    public required Label Amount { get; init; }

    /// <summary>Shown while some is missing.</summary>
    public required Control Countdown { get; init; }

    protected override void OnEnabled()
    {
        EventManager.Instance.AddListener<EnergyChanged>(OnEnergyChanged);
        Show();
    }

    protected override void OnDisabled() => EventManager.Instance.RemoveListener<EnergyChanged>(OnEnergyChanged);

    void OnEnergyChanged(EnergyChanged _) => Show();

    void Show()
    {
        var energy = EnergyManager.Instance;
        Amount.Text = string.Create(CultureInfo.InvariantCulture, $"{energy.currentEnergy}/{energy.maxEnergy}");
        Countdown.Active = !energy.IsFull();
    }
}
