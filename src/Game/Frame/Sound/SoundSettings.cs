/*
 * Keeps the music list and master volumes behind static readers. Load hands the settings read from
 * a file to Managers, and each reader looks them up there anew, so a later Load takes effect at
 * the next call. While none are found, both volumes are 1 and there is no track.
 */
using System.Text.Json.Serialization;

namespace Tumbloo;

/// <summary>The music of each part of the game, and how loud everything is.</summary>
public sealed class SoundSettings
{
    [JsonInclude] List<MusicSettings> m_musicSettings = [];
    [JsonInclude] float m_musicMasterVolume = 1;
    [JsonInclude] float m_soundsMasterVolume = 1;

    static SoundSettings? Current => Runtime.Current.Managers.Find<SoundSettings>();

    /// <summary>Makes the settings at this path the current ones.</summary>
    public static void Load(string path) => Runtime.Current.Managers.Set(SettingsFile.Read<SoundSettings>(path));

    public static float GetMusicMasterVolume() => Current?.m_musicMasterVolume ?? 1;

    public static float GetSoundsMasterVolume() => Current?.m_soundsMasterVolume ?? 1;

    /// <summary>
    /// Null for None even if an entry carries that id; with duplicate ids the first in the list
    /// wins.
    /// </summary>
    public static MusicSettings? GetTrack(MusicId id) =>
        id == MusicId.None ? null : Current?.m_musicSettings.Find(music => music.soundId == id);

    public enum MusicId
    {
        None = 0,
        Menu = 1,
        Gameplay = 2,
    }

    public sealed class MusicSettings
    {
        public MusicId soundId;
        public string file = "";
        public float volume;

        [JsonIgnore] public SoundClip? clip => Runtime.Current.Resources.Get(file, SoundClip.Read);
    }
}
