using Engine;
using KEventManager;
using Tumbloo.GameEvents;

namespace Tumbloo;

/// <summary>Shows all trophies of the player, always up to date.</summary>
public sealed class TrophiesCounter : Component
{
    public required Label CounterText { get; init; }

    protected override void Created() => Show();

    protected override void OnEnabled() => EventManager.Instance.AddListener<MastryPointsChanged>(OnChanged);

    protected override void OnDisabled() => EventManager.Instance.RemoveListener<MastryPointsChanged>(OnChanged);

    void OnChanged(MastryPointsChanged _) => Show();

    void Show() => CounterText.Text = $"<sprite=2> {MasteryManager.GetTotalMasteryPoints()}";
}
