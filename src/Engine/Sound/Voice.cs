namespace Engine;

/// <summary>One playing of a clip. The game's thread sets how it should sound, the mixer's thread moves it on.</summary>
sealed class Voice(SoundClip clip, bool loop)
{
    // The share of the way to the wanted loudness that is made in one frame: about 2 ms, too slow to click.
    const float Glide = 0.01f;
    const double FadeFrames = 0.006 * SoundMixer.Rate;
    const float Inaudible = 0.0005f;

    volatile float m_left;
    volatile float m_right;
    volatile float m_pitch = 1;
    volatile bool m_stopping;
    volatile bool m_ended;

    // Only for the mixer's thread.
    double m_position;
    float m_leftNow;
    float m_rightNow;

    public bool Loops => loop;
    public bool HasEnded => m_ended;

    public float Pitch { set => m_pitch = Math.Clamp(value, 0.05f, 8); }

    public void SetLoudness(float left, float right) => (m_left, m_right) = (left, right);

    /// <summary>Fades out quickly.</summary>
    public void Stop() => m_stopping = true;

    public void End() => m_ended = true;

    /// <summary>Adds its next part to what is heard.</summary>
    public void AddTo(Span<float> stereo)
    {
        var samples = clip.Samples;
        var ready = clip.ReadyFrames;
        var length = clip.FrameCount;
        var channels = clip.Channels;
        var step = (double)m_pitch * clip.Rate / SoundMixer.Rate;
        var (left, right) = m_stopping ? (0, 0) : (m_left, m_right);
        var fadeFrom = loop ? double.MaxValue : length - FadeFrames * step;
        for (var i = 0; i < stereo.Length; i += 2)
        {
            if (m_position >= length)
            {
                if (!loop || length == 0)
                {
                    m_ended = true;
                    return;
                }

                m_position %= length;
            }

            var at = (int)m_position;
            var next = at + 1 < length ? at + 1 : loop ? 0 : at;
            // Not decoded yet: wait in silence.
            if (Math.Max(at, next) >= ready) return;

            if (m_position > fadeFrom) left = right = 0;
            m_leftNow += (left - m_leftNow) * Glide;
            m_rightNow += (right - m_rightNow) * Glide;
            var part = (float)(m_position - at);
            var (a, b) = (at * channels, next * channels);
            stereo[i] += (samples[a] + (samples[b] - samples[a]) * part) * (m_leftNow / short.MaxValue);
            (a, b) = (a + channels - 1, b + channels - 1);
            stereo[i + 1] += (samples[a] + (samples[b] - samples[a]) * part) * (m_rightNow / short.MaxValue);
            m_position += step;
        }

        if (m_stopping && Math.Max(m_leftNow, m_rightNow) < Inaudible) m_ended = true;
    }
}
