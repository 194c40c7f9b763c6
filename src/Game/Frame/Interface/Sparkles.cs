using System.Collections.Immutable;
using System.Numerics;

namespace Tumbloo;

/// <summary>Little stars that come and go around something that can be taken. They hang on its rim.</summary>
public sealed class Sparkles : Control
{
    const double Seconds = 2.4;

    // The place on the rim, the size as a part of the width, and when it comes.
    static readonly ImmutableArray<(Vector2 place, float size, float turn)> s_stars =
    [
        (new(-0.09f, 1.02f), 0.19f, 0), (new(0.1f, 1.2f), 0.11f, 0.4f), (new(0.87f, 1.24f), 0.15f, 0.7f),
        (new(1.12f, 1.08f), 0.16f, 0.25f), (new(1.08f, 0.62f), 0.1f, 0.55f), (new(-0.07f, 0.55f), 0.09f, 0.85f),
    ];

    public Sparkles()
    {
        Anchors = Anchors.Fill;
        Floats = true;
        Touchable = false;
    }

    static Picture Star => Picture.At("Art/Effects/Spark.svg")!;

    protected override void Paint(Painter painter)
    {
        var time = Runtime.Current.Clock.UnscaledTime / Seconds;
        foreach (var (place, size, turn) in s_stars)
        {
            var light = MathF.Sin((float)((time + turn) % 1) * MathF.PI);
            painter.Draw(Star, Area.At(place), new(Area.Size.X * size * (0.35f + 0.65f * light)), Color.Parse("#fffbe2").WithAlpha(light));
        }
    }
}
