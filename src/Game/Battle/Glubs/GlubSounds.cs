using Engine;

namespace Tumbloo;

/// <summary>The voices of creatures.</summary>
public static class GlubSounds
{
    public static SoundClip? Chirp() => Clip($"Chirp{Runtime.Current.Managers.Get<EffectDice>().Random.Range(1, 5)}");

    public static SoundClip? Clip(string name) => Runtime.Current.Resources.Get($"Sounds/{name}.ogg", SoundClip.Read);
}
