namespace Engine;

/// <summary>Turns the sum of many sounds down, so that it is never louder than the device can play.</summary>
struct Limiter
{
    // Below this nothing is changed.
    const float Knee = 0.7f;
    // Back to normal within about a fifth of a second.
    const float Release = 0.9999f;

    float m_peak;

    public void Apply(Span<float> stereo)
    {
        for (var i = 0; i < stereo.Length; i += 2)
        {
            m_peak = Math.Max(m_peak * Release, Math.Max(Math.Abs(stereo[i]), Math.Abs(stereo[i + 1])));
            if (m_peak <= Knee) continue;
            var over = (m_peak - Knee) / (1 - Knee);
            var gain = (Knee + (1 - Knee) * over / (1 + over)) / m_peak;
            stereo[i] *= gain;
            stereo[i + 1] *= gain;
        }
    }
}
