using NVorbis;

namespace Engine;

/// <summary>A sound in memory, as 16-bit samples; long ones are still being decoded while they already play.</summary>
public sealed class SoundClip
{
    // Longer clips are music: nobody should wait for all of it.
    const double LongestReadAtOnce = 10;

    readonly short[] m_samples;
    volatile int m_readyFrames;
    volatile int m_frameCount;
    volatile Exception? m_failure;

    /// <summary>Samples from -1 to 1; those of two channels take turns.</summary>
    public SoundClip(ReadOnlySpan<float> samples, int channels = 1, int rate = SoundMixer.Rate)
        : this(samples.Length / channels, channels, rate)
    {
        Store(samples[..m_samples.Length]);
    }

    SoundClip(long frameCount, int channels, int rate)
    {
        if (channels is not (1 or 2)) throw new InvalidDataException($"A sound has one or two channels, not {channels}.");
        if (rate <= 0 || frameCount <= 0) throw new InvalidDataException("The sound is empty.");
        m_samples = new short[checked((int)frameCount * channels)];
        m_frameCount = (int)frameCount;
        Channels = channels;
        Rate = rate;
    }

    public int Channels { get; }

    /// <summary>Frames a second; a frame is one sample for each channel.</summary>
    public int Rate { get; }

    public int FrameCount => m_frameCount;
    public double Seconds => (double)m_frameCount / Rate;

    internal ReadOnlySpan<short> Samples => m_samples;

    /// <summary>How much is decoded so far.</summary>
    internal int ReadyFrames => m_readyFrames;

    /// <summary>Reads an Ogg Vorbis file, on any thread. Fails with an exception if it is missing or broken.</summary>
    public static SoundClip Read(string path)
    {
        var reader = new VorbisReader(new MemoryStream(File.ReadAllBytes(path)));
        try
        {
            var clip = new SoundClip(reader.TotalSamples, reader.Channels, reader.SampleRate);
            if (clip.Seconds > LongestReadAtOnce)
            {
                Task.Run(() => clip.DecodeInBackground(reader));
                return clip;
            }

            clip.Decode(reader);
            reader.Dispose();
            return clip;
        }
        catch
        {
            reader.Dispose();
            throw;
        }
    }

    /// <summary>What went wrong after <see cref="Read"/> had returned; answered once, so that it is reported once.</summary>
    internal Exception? TakeFailure()
    {
        if (m_failure is not { } failure) return null;
        m_failure = null;
        return failure;
    }

    void DecodeInBackground(VorbisReader reader)
    {
        try
        {
            using (reader) Decode(reader);
        }
        catch (Exception e)
        {
            // What came before the damage stays playable.
            m_frameCount = m_readyFrames;
            m_failure = e;
        }
    }

    void Decode(VorbisReader reader)
    {
        var buffer = new float[8192 * Channels];
        while (m_readyFrames < m_frameCount)
        {
            var wanted = Math.Min(buffer.Length, m_samples.Length - m_readyFrames * Channels);
            var count = reader.ReadSamples(buffer, 0, wanted);
            if (count <= 0) throw new InvalidDataException($"The sound ends after {m_readyFrames} of {m_frameCount} frames.");
            Store(buffer.AsSpan(0, count));
        }
    }

    void Store(ReadOnlySpan<float> samples)
    {
        var to = m_readyFrames * Channels;
        foreach (var sample in samples) m_samples[to++] = (short)(Math.Clamp(sample, -1, 1) * short.MaxValue);
        m_readyFrames = to / Channels;
    }
}
