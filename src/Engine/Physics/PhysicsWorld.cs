using System.Numerics;

namespace Engine;

/// <summary>Bodies, colliders and gravity of the running game.</summary>
public sealed class PhysicsWorld
{
    public Vector2 Gravity { get; set; } = new(0, -9.81f);

    internal void Step(float seconds) { }

    /// <summary>Tells both sides of every touch that began or ended in the last step.</summary>
    internal void DeliverTouches() { }
}
