using System.Numerics;

namespace Tumbloo;

/// <summary>Lets a control float slowly from side to side; by the clock, so that it goes on from one screen to the next.</summary>
public sealed class Swaying : Component
{
    Vector2 m_middle;

    public float Way { get; init; } = 40;
    public float Seconds { get; init; } = 30;

    protected override void Created() => m_middle = ((Control)Object).Offset;

    protected override void Frame(float seconds) =>
        ((Control)Object).Offset = m_middle + new Vector2(MathF.Sin((float)(Game.Clock.UnscaledTime / Seconds % 1) * MathF.Tau) * Way, 0);
}
