namespace Tumbloo;

/// <summary>What the effects of a match are put together from.</summary>
static class EffectParts
{
    public static readonly Gradient FadeAtEnd = new([new(0, Color.White)], [new(0, 1), new(0.55f, 1), new(1, 0)]);
    public static readonly Gradient FadeInAndOut = new([new(0, Color.White)], [new(0, 0), new(0.2f, 1), new(0.65f, 1), new(1, 0)]);

    // Out at once, then slowly smaller.
    public static readonly Curve Puffing = new(new(0, 0.35f, 0, 5), new(0.25f, 1), new(1, 0.45f, -1.2f));
    public static readonly Curve Shrinking = new(new(0, 1), new(0.6f, 1), new(1, 0, -2));
    static readonly Curve s_opening = new(new(0, 0.25f, 0, 2.8f), new(1, 1));
    static readonly Curve s_widening = new(new(0, 0.62f, 0, 1), new(1, 1));
    static readonly Curve s_closing = new(new(0, 1), new(1, 0.2f, -1.6f));

    /// <summary>One picture that opens to its full size while it fades.</summary>
    public static Particles Flash(string picture, float size, float seconds, Color color, float delay = 0) => new(picture)
    {
        Picture = $"Art/Effects/{picture}.svg",
        Duration = delay + 0.05f,
        Bursts = [new(delay, 1)],
        StartSpeed = 0,
        StartSize = size,
        Lifetime = seconds,
        StartColor = color,
        StaysInWorld = false,
        SizeOverLife = s_opening,
        ColorOverLife = FadeAtEnd,
    };

    /// <summary>The same, but it begins around a creature instead of on its face.</summary>
    public static Particles Halo(string picture, float size, float seconds, Color color, float delay = 0)
    {
        var flash = Flash(picture, size, seconds, color, delay);
        flash.SizeOverLife = s_widening;
        return flash;
    }

    /// <summary>The same, but it closes around the middle.</summary>
    public static Particles Closing(string picture, float size, float seconds, Color color)
    {
        var flash = Flash(picture, size, seconds, color);
        flash.SizeOverLife = s_closing;
        flash.ColorOverLife = FadeInAndOut;
        return flash;
    }

    /// <summary>Many small pictures thrown out at once to all sides.</summary>
    public static Particles Scatter(string picture, Spread count, Spread speed, Spread size, Spread seconds, Color color, Color? other = null) => new(picture)
    {
        Picture = $"Art/Effects/{picture}.svg",
        Duration = 0.1f,
        Bursts = [new(0, count)],
        Shape = EmissionShape.Circle(0.35f),
        StartSpeed = speed,
        StartSize = size,
        StartRotation = (0, 360),
        Spin = (-200, 200),
        Lifetime = seconds,
        StartColor = color,
        OtherStartColor = other,
        Drag = 4,
        SizeOverLife = Puffing,
        ColorOverLife = FadeAtEnd,
    };
}
