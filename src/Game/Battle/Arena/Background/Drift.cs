using System.Numerics;

namespace Tumbloo;

/// <summary>Carries a cloud along; what leaves on one side comes back on the other.</summary>
public sealed class Drift : Component
{
    public float Speed { get; init; } = 0.1f;

    /// <summary>How far from the middle it turns up again on the other side.</summary>
    public float Range { get; init; } = 24;

    protected override void Frame(float seconds)
    {
        Object.LocalPosition += new Vector2(Speed * seconds, 0);
        if (Object.LocalPosition.X > Range) Object.LocalPosition -= new Vector2(2 * Range, 0);
    }
}
