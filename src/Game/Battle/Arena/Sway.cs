namespace Tumbloo;

/// <summary>Rocks its object in the wind.</summary>
public sealed class Sway : Component
{
    public float Angle { get; init; } = 3;

    /// <summary>For one way there and back.</summary>
    public float Seconds { get; init; } = 3;

    protected override void Frame(float seconds) =>
        Object.LocalRotation = Angle * MathF.Sin((float)(Game.Clock.Time / Seconds * Math.Tau % Math.Tau) + Object.LocalPosition.X);
}
