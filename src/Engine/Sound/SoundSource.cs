namespace Engine;

/// <summary>Plays sounds at the place of its object. They end with it.</summary>
public sealed class SoundSource : Component
{
    readonly List<Voice> m_voices = [];
    Voice? m_main;

    /// <summary>What <see cref="Play"/> plays.</summary>
    public SoundClip? Clip { get; set; }

    public bool Loop { get; set; }

    /// <summary>How fast and high: 2 is an octave up. A sound played once keeps the pitch it began with.</summary>
    public float Pitch { get; set; } = 1;

    /// <summary>Heard at once: a game that is minimised has no next frame.</summary>
    public float Volume
    {
        get;
        set
        {
            field = value;
            RefreshLoudness();
        }
    } = 1;

    /// <summary>From 0, everywhere the same, to 1, heard from where it is.</summary>
    public float SpatialBlend { get; set; }

    public bool IsPlaying
    {
        get
        {
            foreach (var voice in m_voices)
            {
                if (!voice.HasEnded) return true;
            }

            return false;
        }
    }

    /// <summary>Plays its clip from the start.</summary>
    public void Play()
    {
        m_main?.Stop();
        m_main = Start(Clip, Loop);
    }

    /// <summary>Plays over whatever still plays here. A clip that could not be read is silent.</summary>
    public void PlayOnce(SoundClip? clip) => Start(clip, loop: false);

    public void Stop()
    {
        foreach (var voice in m_voices) voice.Stop();
        m_voices.Clear();
        m_main = null;
    }

    protected internal override void LateFrame()
    {
        if (m_voices.Count == 0) return;
        RefreshLoudness();
        for (var i = m_voices.Count - 1; i >= 0; i--)
        {
            if (m_voices[i].HasEnded) m_voices.RemoveAt(i);
        }

        m_main?.Pitch = Pitch;
        if (Clip?.TakeFailure() is { } failure) Game.Report(failure);
    }

    protected internal override void OnDisabled() => Stop();

    Voice? Start(SoundClip? clip, bool loop)
    {
        if (clip == null) return null;
        var (left, right) = Loudness();
        var voice = Game.Sound.Start(clip, Pitch, left, right, loop);
        m_voices.Add(voice);
        return voice;
    }

    void RefreshLoudness()
    {
        if (m_voices.Count == 0) return;
        var (left, right) = Loudness();
        foreach (var voice in m_voices) voice.SetLoudness(left, right);
    }

    (float left, float right) Loudness()
    {
        if (SpatialBlend <= 0 || Game.Sound.Listener is not { } listener) return (Volume, Volume);
        var (left, right) = listener.Hear(Object.Position);
        var blend = Math.Min(SpatialBlend, 1);
        return (Volume * (1 + (left - 1) * blend), Volume * (1 + (right - 1) * blend));
    }
}
