/*
 * Feeds the mixed sound of the game to the default playback device through an SDL stream. SDL
 * calls Fill when the stream runs short, outside the game's own flow, and Fill finds its way back
 * to the object through the handle made in the constructor. Without a device the stream stays null
 * and Fill is not called.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Engine;
using SDL;
using static SDL.SDL3;

namespace Tumbloo.Desktop;

/// <summary>Brings what the game plays to the player's ears; without a device the game just plays silently.</summary>
sealed unsafe class SoundDevice : IDisposable
{
    readonly SoundMixer m_mixer;
    readonly float[] m_samples = new float[2048];
    readonly SDL_AudioStream* m_stream;
    GCHandle m_self;

    public SoundDevice(SoundMixer mixer, Log log)
    {
        m_mixer = mixer;
        // Native code can't hold a managed reference, so it gets this handle, which also keeps the
        // object alive until Dispose.
        m_self = GCHandle.Alloc(this);
        var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = SoundMixer.Rate };
        if (SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
            m_stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Fill, GCHandle.ToIntPtr(m_self));
        if (m_stream == null) log.Write($"The game is silent: no sound device ({SDL_GetError()}).");
        else SDL_ResumeAudioStreamDevice(m_stream);
    }

    public void Dispose()
    {
        // Waits for a call in progress, so that none comes after the handle is gone.
        if (m_stream != null) SDL_DestroyAudioStream(m_stream);
        m_self.Free();
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Fill(nint self, SDL_AudioStream* stream, int missingBytes, int allBytes)
    {
        var device = (SoundDevice)GCHandle.FromIntPtr(self).Target!;
        // Counts in samples, not bytes: 20000 bytes are 5000 floats, sent as 2048, 2048 and 904.
        for (var missing = missingBytes / sizeof(float); missing > 0; missing -= device.m_samples.Length)
        {
            var part = device.m_samples.AsSpan(0, Math.Min(missing, device.m_samples.Length));
            device.m_mixer.Fill(part);
            fixed (float* samples = part) SDL_PutAudioStreamData(stream, (nint)samples, part.Length * sizeof(float));
        }
    }
}
