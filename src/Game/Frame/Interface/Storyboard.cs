namespace Tumbloo;

/// <summary>Lets a clip be written like a storyboard: what begins when, for whatever stands on the stage.</summary>
static class Storyboard
{
    /// <param name="at">When the curve begins; before that its first value holds.</param>
    public static Clip From(this Clip clip, float at, Curve curve, Action<float> set) =>
        clip.Change<object>(new Curve([.. curve.Keys.Select(key => key with { Time = key.Time + at })]), (_, value) => set(value));

    /// <summary>For sounds and sparks: left out when the player skips the clip.</summary>
    public static Clip Once(this Clip clip, float at, Action call) => clip.At<object>(at, _ => call());

    /// <summary>Swells from nothing, a little too far, and back.</summary>
    public static Curve Pop(float seconds = 0.25f) => new(new(0, 0, 0, 2.2f / seconds), new(0.6f * seconds, 1.1f), new(seconds, 1));
}
