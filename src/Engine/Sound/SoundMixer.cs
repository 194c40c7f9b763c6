namespace Engine;

/// <summary>Everything one game plays, mixed for the sound device, or silently on the game's own time if there is none.</summary>
public sealed class SoundMixer
{
    /// <summary>Frames a second of what <see cref="Fill"/> gives.</summary>
    public const int Rate = 48000;

    // More at once is only noise; looping sounds are never refused.
    const int MostVoices = 48;
    // A device that asked for nothing this long is gone or paused.
    const float DevicePatience = 0.5f;

    readonly List<Voice> m_arriving = new(MostVoices);
    readonly List<Voice> m_playing = new(2 * MostVoices);
    readonly Lock m_mixing = new();
    readonly float[] m_unheard = new float[2048];
    Limiter m_limiter;
    volatile int m_fills;
    int m_fillsSeen;
    float m_secondsWithoutDevice = DevicePatience;

    /// <summary>The ears of the positional sounds; without any, all sounds are near.</summary>
    public SoundListener? Listener { get; internal set; }

    /// <summary>The next part of what is heard, left and right taking turns. The sound device calls this on its own thread.</summary>
    public void Fill(Span<float> stereo)
    {
        m_fills++;
        lock (m_mixing) Mix(stereo);
    }

    internal Voice Start(SoundClip clip, float pitch, float left, float right, bool loop)
    {
        var voice = new Voice(clip, loop) { Pitch = pitch };
        voice.SetLoudness(left, right);
        lock (m_arriving) m_arriving.Add(voice);
        return voice;
    }

    /// <summary>Once a frame: if no device listens, sounds still go on and end.</summary>
    internal void Frame(float seconds)
    {
        var fills = m_fills;
        m_secondsWithoutDevice = fills == m_fillsSeen ? m_secondsWithoutDevice + seconds : 0;
        m_fillsSeen = fills;
        if (m_secondsWithoutDevice >= DevicePatience) Silence(seconds);
    }

    void Silence(float seconds)
    {
        lock (m_mixing)
        {
            for (var left = 2 * (int)MathF.Round(seconds * Rate); left > 0; left -= m_unheard.Length)
                Mix(m_unheard.AsSpan(0, Math.Min(left, m_unheard.Length)));
        }
    }

    void Mix(Span<float> stereo)
    {
        stereo.Clear();
        lock (m_arriving)
        {
            foreach (var voice in m_arriving)
            {
                if (m_playing.Count < MostVoices || voice.Loops) m_playing.Add(voice);
                else voice.End();
            }

            m_arriving.Clear();
        }

        for (var i = m_playing.Count - 1; i >= 0; i--)
        {
            m_playing[i].AddTo(stereo);
            if (!m_playing[i].HasEnded) continue;
            m_playing[i] = m_playing[^1];
            m_playing.RemoveAt(m_playing.Count - 1);
        }

        m_limiter.Apply(stereo);
    }
}
