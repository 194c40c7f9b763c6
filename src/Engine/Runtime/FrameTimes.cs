using System.Diagnostics;

namespace Engine;

/// <summary>How long the parts of the latest frame kept the processor busy, in milliseconds.</summary>
public sealed class FrameTimes
{
    long m_began;
    long m_stepBegan;
    double m_steps;

    /// <summary>The latest physics step, with all that the game does in it.</summary>
    public double Step { get; private set; }

    /// <summary>Everything but the physics steps and drawing.</summary>
    public double Logic { get; private set; }

    public double Drawing { get; private set; }

    internal void Begin()
    {
        m_began = Stopwatch.GetTimestamp();
        m_steps = 0;
    }

    internal void BeginStep() => m_stepBegan = Stopwatch.GetTimestamp();

    internal void EndStep()
    {
        Step = Stopwatch.GetElapsedTime(m_stepBegan).TotalMilliseconds;
        m_steps += Step;
    }

    internal void EndLogic()
    {
        Logic = Stopwatch.GetElapsedTime(m_began).TotalMilliseconds - m_steps;
        m_began = Stopwatch.GetTimestamp();
    }

    internal void EndDrawing() => Drawing = Stopwatch.GetElapsedTime(m_began).TotalMilliseconds;
}
