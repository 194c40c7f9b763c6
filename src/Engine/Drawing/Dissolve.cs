using SkiaSharp;

namespace Engine;

/// <summary>Lets the last picture of a scene fade out over the scene that took its place.</summary>
sealed class Dissolve : IDisposable
{
    const float Seconds = 0.2f;

    // Before a scene that is only passed through, which would flash up otherwise.
    const float Patience = 0.35f;

    // The first frames of a scene can take long, and would leave nothing to see of it.
    const float LongestStep = 0.03f;

    readonly SKPaint m_paint = new();
    SKImage? m_last;
    float m_left;

    /// <param name="canvas">What was drawn in this frame; none if nothing was.</param>
    /// <param name="isPassage">The last picture stays for a while: mostly the scene after the new one comes sooner.</param>
    public void Begin(SKCanvas? canvas, bool isPassage)
    {
        // While it is still whole, nothing else was seen.
        if (m_last == null || m_left < Seconds)
        {
            m_last?.Dispose();
            m_last = canvas?.Surface?.Snapshot();
        }

        m_left = isPassage ? Seconds + Patience : Seconds;
    }

    public void Paint(SKCanvas canvas, float seconds)
    {
        if (m_last == null) return;
        m_paint.ColorF = new(1, 1, 1, Math.Min(1, m_left / Seconds));
        var window = canvas.DeviceClipBounds;
        canvas.DrawImage(m_last, SKRect.Create(window.Width, window.Height), new SKSamplingOptions(SKFilterMode.Linear), m_paint);
        m_left -= Math.Min(seconds, LongestStep);
        if (m_left > 0) return;
        m_last.Dispose();
        m_last = null;
    }

    public void Dispose()
    {
        m_last?.Dispose();
        m_paint.Dispose();
    }
}
