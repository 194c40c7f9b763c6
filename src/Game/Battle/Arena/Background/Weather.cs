/*
 * Turns a kind, a colour and an amount into a scene object for an arena. Build gives lightning its
 * own component and leaves the rest to BuildParticles, which picks one of three recipes (falling,
 * rising or drifting), lays colour, amount and limits over it and runs it ahead. The fields are
 * read while building, so setting them later does not change what is already built.
 */
namespace Tumbloo;

/// <summary>Something that falls, rises or drifts all over an arena.</summary>
public sealed class Weather
{
    // Wide windows see far past the arena's ends.
    const float Width = 92;

    public WeatherKind kind;
    public Color color = Color.White;

    /// <summary>How much of it: 1 is usual.</summary>
    public float amount = 1;

    /// <summary>
    /// A larger amount shortens the pause: 2 makes it 2 to 5.5 instead of 4 to 11.
    /// </summary>
    public SceneObject Build() => kind == WeatherKind.Lightning
        ? new("Lightning") { Components = { new Lightning { Pause = (4 / amount, 11 / amount), Color = color, Brightness = 0.5f } } }
        : BuildParticles();

    public Particles BuildParticles()
    {
        // The last arm serves Lights, and would also catch Lightning if this were called without
        // Build.
        var weather = kind switch
        {
            WeatherKind.Rain => Falling("Streak", 180, speed: (15, 18), size: (0.5f, 0.9f), seconds: 1.2f, tilt: -12),
            WeatherKind.Snow => Falling("Dot", 41, speed: (0.9f, 1.7f), size: (0.07f, 0.17f), seconds: 11, tilt: 10),
            WeatherKind.Leaves => Falling("Leaf", 5, speed: (0.8f, 1.4f), size: (0.16f, 0.28f), seconds: 12, tilt: 35),
            WeatherKind.Embers => Rising("Dot", 19, speed: (0.7f, 1.8f), size: (0.05f, 0.13f), seconds: 7),
            WeatherKind.Bubbles => Rising("Bubble", 11, speed: (0.8f, 1.5f), size: (0.12f, 0.34f), seconds: 9),
            WeatherKind.Fog => Drifting("Mist", 1.3f, size: (0.9f, 1.7f), seconds: 16, height: 3.5f),
            _ => Drifting("Glow", 17, size: (0.16f, 0.4f), seconds: 5, height: 9),
        };
        weather.Name = $"{kind}";
        weather.StartColor = color;
        weather.Rate *= amount;
        weather.Loops = true;
        // Snow at the usual amount keeps about 41 * 11 = 451 flakes alive, so it meets this limit
        // from an amount of about 1.55.
        weather.MostCount = 700;
        // The weather has been going on for a while when the match begins.
        weather.Play();
        // Skips as long as the longest life, after all settings are made, so that the first
        // particles have had time to spread.
        weather.Skip(weather.Lifetime.Last);
        return weather;
    }

    /// <summary>
    /// Tilt leans the way down: rain with -12 heads for 258 degrees, and its streaks are turned by
    /// the same -12.
    /// </summary>
    static Particles Falling(string picture, float rate, Spread speed, Spread size, float seconds, float tilt) => new()
    {
        Picture = $"Art/Effects/{picture}.svg",
        LocalPosition = new(0, 13),
        Shape = EmissionShape.Edge(Width),
        Direction = 270 + tilt,
        Fan = 8,
        Rate = rate,
        StartSpeed = speed,
        StartSize = size,
        // Streaks follow their way; leaves and flakes turn.
        StartRotation = picture == "Streak" ? tilt : (0, 360),
        Spin = picture == "Streak" ? 0 : (-70, 70),
        Lifetime = seconds,
    };

    static Particles Rising(string picture, float rate, Spread speed, Spread size, float seconds) => new()
    {
        Picture = $"Art/Effects/{picture}.svg",
        LocalPosition = new(0, 1),
        Shape = EmissionShape.Box(Width, 6),
        Direction = 90,
        Fan = 50,
        Rate = rate,
        StartSpeed = speed,
        StartSize = size,
        Lifetime = (seconds * 0.6f, seconds),
        ColorOverLife = FadeInAndOut(),
    };

    /// <summary>
    /// Lying at half the height, the box reaches from the ground up to the height: 0 to 3.5 for
    /// fog.
    /// </summary>
    static Particles Drifting(string picture, float rate, Spread size, float seconds, float height) => new()
    {
        Picture = $"Art/Effects/{picture}.svg",
        LocalPosition = new(0, height / 2),
        Shape = EmissionShape.Box(Width, height),
        Rate = rate,
        StartSpeed = (0.1f, 0.4f),
        StartSize = size,
        Lifetime = seconds,
        ColorOverLife = FadeInAndOut(),
    };

    /// <summary>
    /// Times are shares of a life: fog that lives 16 seconds is fully seen from second 4 to 11.2.
    /// </summary>
    static Gradient FadeInAndOut() => new([], [new(0, 0), new(0.25f, 1), new(0.7f, 1), new(1, 0)]);
}

/// <summary>What the weather is made of.</summary>
public enum WeatherKind
{
    Rain,
    Snow,
    Leaves,
    Embers,
    Bubbles,
    Fog,
    Lights,
    Lightning,
}
