using System.Numerics;

namespace Tumbloo;

/// <summary>The voices of creatures, and what is heard around them.</summary>
public static class GlubSounds
{
    public static SoundClip? Chirp() => Clip($"Chirp{Runtime.Current.Managers.Get<EffectDice>().Random.Range(1, 5)}");

    /// <summary>Somewhere in the arena, never twice in quite the same way.</summary>
    public static void Play(string name, Vector2 position, float pitch = 1) =>
        SoundManager.Instance.PlaySfx(new(Clip(name), pitch * Runtime.Current.Managers.Get<EffectDice>().Random.Range(0.9f, 1.15f), position, 1));

    public static SoundClip? Clip(string name) => Runtime.Current.Resources.Get($"Sounds/{name}.ogg", SoundClip.Read);
}
