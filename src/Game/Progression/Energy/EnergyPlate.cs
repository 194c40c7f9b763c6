using System.Globalization;
using Engine;
using KEventManager;
using Tumbloo.GameEvents;

namespace Tumbloo;

/// <summary>Shows the energy, and while some is missing the time to the next point.</summary>
public sealed class EnergyPlate : Component
{
    public required Label Amount { get; init; }
    public required Label Countdown { get; init; }

    protected override void OnEnabled()
    {
        EventManager.Instance.AddListener<EnergyChanged>(OnEnergyChanged);
        EventManager.Instance.AddListener<TimerSecondsChanged>(OnTimerTicked);
        Show();
    }

    protected override void OnDisabled()
    {
        EventManager.Instance.RemoveListener<EnergyChanged>(OnEnergyChanged);
        EventManager.Instance.RemoveListener<TimerSecondsChanged>(OnTimerTicked);
    }

    void OnEnergyChanged(EnergyChanged _) => Show();

    void OnTimerTicked(TimerSecondsChanged ticked)
    {
        if (ticked.timerId == TimerId.Energy) ShowCountdown();
    }

    void Show()
    {
        var energy = EnergyManager.Instance;
        Amount.Text = string.Create(CultureInfo.InvariantCulture, $"{energy.currentEnergy}/{energy.maxEnergy}");
        Countdown.Active = !energy.IsFull();
        ShowCountdown();
    }

    void ShowCountdown() => Countdown.Text = CountdownText.Of(EnergyManager.Instance.ReplenishSeconds(), withIcon: false);
}
