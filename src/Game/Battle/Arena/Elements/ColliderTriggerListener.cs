namespace Tumbloo;

/// <summary>Tells an element who enters and leaves its area, which may lie on another object.</summary>
public sealed class ColliderTriggerListener : Component
{
    public Action<Touch>? TriggerEnterAction { get; set; }
    public Action<Touch>? TriggerExitAction { get; set; }

    protected override void SensorEntered(Touch touch) => TriggerEnterAction?.Invoke(touch);

    protected override void SensorLeft(Touch touch) => TriggerExitAction?.Invoke(touch);
}
