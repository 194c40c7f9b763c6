namespace Tumbloo;

/// <summary>Starts the music of its scene; if that plays already, it goes on.</summary>
public sealed class MusicPlayer(SoundSettings.MusicId musicId) : Component
{
    protected override void Started() => Play(musicId);

    public static void Play(SoundSettings.MusicId musicId)
    {
        if (SoundSettings.GetTrack(musicId) is { } track)
            SoundManager.Instance.PlayMusic(new(track.clip, track.soundId.ToString(), track.volume));
    }
}
