using SkiaSharp;

namespace Tumbloo;

/// <summary>Wide rays that turn slowly around their middle.</summary>
// They fill whole screens, so they are triangles: a path with a blend costs five times as much.
sealed class SunRays : Control
{
    const int Count = 12;
    const float DegreesPerSecond = 2;

    // The sides fade over so much, or they would be ragged.
    const float SoftSide = 2;

    readonly SKVertices m_rays;
    readonly SKPaint m_paint = new();

    /// <param name="strength">In the middle; the rays fade from there on.</param>
    public SunRays(float length, float strength)
    {
        Size = new(2 * length);
        Touchable = false;
        m_rays = Rays(length, [(0, strength), (0.05f, strength * 0.95f), (0.6f, strength * 0.4f), (1, 0)]);
    }

    protected override void Paint(Painter painter)
    {
        var canvas = painter.Canvas;
        // By the clock, so that they go on turning from one screen to the next.
        canvas.RotateDegrees((float)(Runtime.Current.Clock.UnscaledTime * DegreesPerSecond % 360));
        m_paint.ColorF = painter.Shade;
        canvas.DrawVertices(m_rays, SKBlendMode.Modulate, m_paint);
    }

    static SKVertices Rays(float length, (float part, float light)[] rings)
    {
        var strips = new Strips();
        for (var ray = 0; ray < Count; ray++)
        {
            strips.Begin(across: 4);
            foreach (var (part, light) in rings)
            {
                // All begin in one point.
                var soft = part > 0 ? SoftSide / 2 : 0;
                Add(ray, part, -soft, 0);
                Add(ray, part, soft, light);
                Add(ray + 0.5f, part, -soft, light);
                Add(ray + 0.5f, part, soft, 0);
            }
        }

        return strips.Build();

        void Add(float turn, float part, float aside, float light)
        {
            var (sin, cos) = MathF.SinCos(turn * MathF.Tau / Count);
            strips.Add(cos * part * length - sin * aside, sin * part * length + cos * aside, SKColors.White.WithAlpha((byte)(light * 255)));
        }
    }
}
