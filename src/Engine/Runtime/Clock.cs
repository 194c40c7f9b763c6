using System.Diagnostics;

namespace Engine;

/// <summary>The game's time: how long a frame took, how long the game runs, and what the wall clock says.</summary>
public sealed class Clock
{
    /// <summary>The length of one physics step; launch speeds and forces are tuned to it.</summary>
    public const double StepSeconds = 0.02;

    // A frame that took longer than this is treated as a stall: the game goes on instead of catching up.
    const double LongestFrame = 0.25;

    readonly Func<DateTimeOffset> m_wallClock;
    readonly Func<TimeSpan> m_steadyClock;
    double m_backlog;

    public Clock(Func<DateTimeOffset>? wallClock = null, Func<TimeSpan>? steadyClock = null)
    {
        var started = Stopwatch.GetTimestamp();
        m_steadyClock = steadyClock ?? (() => Stopwatch.GetElapsedTime(started));
#pragma warning disable RS0030 // The one place that asks the system.
        m_wallClock = wallClock ?? (() => DateTimeOffset.Now);
#pragma warning restore RS0030
    }

    /// <summary>Seconds of game time since the start; stands still at scale 0.</summary>
    public double Time { get; private set; }

    /// <summary>Seconds since the start, whatever the scale.</summary>
    public double UnscaledTime { get; private set; }

    public float FrameSeconds { get; private set; }
    public float UnscaledFrameSeconds { get; private set; }
    public long FrameCount { get; private set; }

    /// <summary>How fast game time runs: 1 is normal, 0 stands still.</summary>
    public double Scale { get; set; } = 1;

    /// <summary>How far drawing is between the last two physics steps, from 0 to 1.</summary>
    public float Blend { get; private set; } = 1;

    /// <summary>Since the start, on a clock that nobody can set; stalls and pauses count.</summary>
    public TimeSpan RealTime => m_steadyClock();

    public DateTimeOffset LocalNow => m_wallClock();
    public DateTimeOffset UtcNow => m_wallClock().ToUniversalTime();

    internal void BeginFrame(double seconds)
    {
        var unscaled = Math.Clamp(seconds, 0, LongestFrame);
        var scaled = unscaled * Math.Max(0, Scale);
        FrameCount++;
        UnscaledTime += unscaled;
        Time += scaled;
        UnscaledFrameSeconds = (float)unscaled;
        FrameSeconds = (float)scaled;
        m_backlog += scaled;
    }

    internal bool TakeStep()
    {
        // Sums of frame lengths are a hair short of whole steps.
        if (m_backlog < StepSeconds - 1e-9)
        {
            Blend = (float)Math.Clamp(m_backlog / StepSeconds, 0, 1);
            return false;
        }

        m_backlog -= StepSeconds;
        return true;
    }
}
