using System.Diagnostics;
using static SDL.SDL3;

namespace Tumbloo.Desktop;

/// <summary>Measures frames, and sleeps where the display does not hold them back.</summary>
sealed class FramePacer(double shortestFrame)
{
    long m_last = Stopwatch.GetTimestamp();

    /// <summary>Waits until the next frame is due; gives the seconds since the last one.</summary>
    public double NextFrame()
    {
        var early = shortestFrame - Stopwatch.GetElapsedTime(m_last).TotalSeconds;
        if (early > 0) SDL_DelayNS((ulong)(early * 1e9));
        var now = Stopwatch.GetTimestamp();
        var seconds = Stopwatch.GetElapsedTime(m_last, now).TotalSeconds;
        m_last = now;
        return seconds;
    }

    /// <summary>Time that passed while nothing was shown doesn't count.</summary>
    public void Forget() => m_last = Stopwatch.GetTimestamp();
}
