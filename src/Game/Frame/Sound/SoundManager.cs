using System.Numerics;

namespace Tumbloo;

/// <summary>Every sound of the game: one listener, a small ring of effect sources and one for the music.</summary>
public sealed class SoundManager : Component
{
    const int m_sfxListAmount = 5;

    readonly List<SoundSource> m_sfxSources = [];
    readonly List<SfxData> m_queuedSfxData = [];
    SoundSource m_musicSource = null!;
    SoundListener m_audioListener = null!;
    MusicData? m_queuedMusicData;
    string m_lastPlayedMusicId = "";
    float m_lastSetMusicVolume = 1;
    bool m_forceMute;
    int m_sfxCurrentIdx;

    /// <summary>Made on first use; outlives every scene.</summary>
    public static SoundManager Instance =>
        Runtime.Current.Managers.Find<SoundManager>() is { Exists: true } found ? found : LastingObject.Add(new SoundManager(), nameof(SoundManager));

    /// <summary>Played in the next frame; dropped while the player wants no sounds.</summary>
    public void PlaySfx(SfxData data)
    {
        if (SettingsDataManager.Instance.IsSoundOn) m_queuedSfxData.Add(data);
    }

    /// <summary>Played in the next frame, unless it plays already; none ends the music at once.</summary>
    public void PlayMusic(MusicData? data)
    {
        m_queuedMusicData = data;
        if (data?.clip == null) StopMusic();
    }

    public void StopMusic()
    {
        m_musicSource.Stop();
        // Otherwise the same track could never begin again.
        m_lastPlayedMusicId = "";
    }

    public void SetListenerPosition(Vector2 position) => m_audioListener.Object.Position = position;

    /// <summary>To be called when the player's settings changed.</summary>
    public void UpdateMusicVolume() => m_musicSource.Volume =
        m_forceMute || !SettingsDataManager.Instance.IsMusicOn ? 0 : SoundSettings.GetMusicMasterVolume() * m_lastSetMusicVolume;

    /// <summary>To be called when the player's settings changed.</summary>
    public void UpdateSoundVolume()
    {
        var volume = m_forceMute || !SettingsDataManager.Instance.IsSoundOn ? 0 : SoundSettings.GetSoundsMasterVolume();
        foreach (var source in m_sfxSources) source.Volume = volume;
    }

    protected override void Created()
    {
        m_audioListener = new SoundListener();
        m_musicSource = new SoundSource { Loop = true };
        var sources = new SceneObject("SfxSources");
        for (var i = 0; i < m_sfxListAmount; i++)
        {
            var source = new SoundSource();
            sources.Children.Add(new SceneObject($"Source_{i}") { Components = { source } });
            m_sfxSources.Add(source);
        }

        Object.Children.Add(new SceneObject("AudioListener") { Components = { m_audioListener } });
        Object.Children.Add(sources);
        Object.Children.Add(new SceneObject("MusicSource") { Components = { m_musicSource } });
        UpdateMusicVolume();
        UpdateSoundVolume();
    }

    protected override void Frame(float seconds)
    {
        foreach (var data in m_queuedSfxData) Play(data);
        m_queuedSfxData.Clear();
        if (m_queuedMusicData is not { clip: not null } music) return;
        m_queuedMusicData = null;
        if (music.soundId == m_lastPlayedMusicId) return;
        m_musicSource.Clip = music.clip;
        m_lastSetMusicVolume = music.volume;
        m_lastPlayedMusicId = music.soundId;
        UpdateMusicVolume();
        m_musicSource.Play();
    }

    protected override void OnFocusChanged(bool focused)
    {
        m_forceMute = !focused;
        UpdateMusicVolume();
        UpdateSoundVolume();
    }

    void Play(SfxData data)
    {
        var source = m_sfxSources[m_sfxCurrentIdx];
        m_sfxCurrentIdx = (m_sfxCurrentIdx + 1) % m_sfxSources.Count;
        source.Object.Position = data.position;
        source.Pitch = data.pitch;
        source.SpatialBlend = data.spatialBlend;
        source.PlayOnce(data.clip);
    }

    /// <summary>One effect; a spatial blend of 0 is heard the same everywhere, 1 from its place.</summary>
    public readonly record struct SfxData(SoundClip? clip, float pitch = 1, Vector2 position = default, float spatialBlend = 0);

    public sealed record MusicData(SoundClip? clip, string soundId, float volume);
}
