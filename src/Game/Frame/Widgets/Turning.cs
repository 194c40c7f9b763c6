/*
 * Adds speed times unscaled frame time to the local rotation each frame, wrapping at 360 degrees.
 */
using Engine;

namespace Tumbloo;

/// <summary>Turns its object for ever.</summary>
public sealed class Turning : Component
{
    public float DegreesPerSecond { get; init; } = 20;

    protected override void Frame(float seconds) => Object.LocalRotation = (Object.LocalRotation + DegreesPerSecond * Game.Clock.UnscaledFrameSeconds) % 360;
}
