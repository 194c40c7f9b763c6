/*
 * Sets the local position anew each frame from two sines of the game clock, so any earlier
 * position is lost.
 */
using System.Numerics;

namespace Tumbloo;

/// <summary>Rocks a layer of sea or clouds.</summary>
sealed class Swell : Component
{
    public required float Height { get; init; }

    protected override void Frame(float seconds)
    {
        var time = (float)(Game.Clock.Time % 3600);
        Object.LocalPosition = new(4 * Height * MathF.Sin(0.31f * time), Height * MathF.Sin(0.8f * time));
    }
}
