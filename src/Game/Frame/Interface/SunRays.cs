using Engine;
using SkiaSharp;

namespace Tumbloo;

/// <summary>Wide rays that turn slowly around their middle. They fill whole screens, so they are drawn as shapes, which costs far less than a picture.</summary>
sealed class SunRays : Control
{
    const int Count = 12;
    const float DegreesPerSecond = 2;

    readonly SKPath m_rays;
    readonly SKPaint m_light;

    /// <param name="strength">In the middle; the rays fade from there on.</param>
    public SunRays(float length, float strength)
    {
        Size = new(2 * length);
        Touchable = false;
        using var rays = new SKPathBuilder();
        for (var i = 0; i < Count; i++)
        {
            rays.MoveTo(0, 0);
            rays.LineTo(Edge(i));
            rays.LineTo(Edge(i + 0.5f));
            rays.Close();
        }

        m_rays = rays.Detach();
        m_light = new()
        {
            IsAntialias = true,
            Shader = SKShader.CreateRadialGradient(new(0, 0), length, [Light(strength), Light(strength * 0.4f), Light(0)], [0, 0.6f, 1], SKShaderTileMode.Clamp),
        };

        SKPoint Edge(float ray)
        {
            var (sin, cos) = MathF.SinCos(ray * MathF.Tau / Count);
            return new(cos * length, sin * length);
        }

        static SKColor Light(float strength) => SKColors.White.WithAlpha((byte)(strength * 255));
    }

    protected override void Paint(Painter painter)
    {
        var canvas = painter.Canvas;
        // By the clock, so that they go on turning from one screen to the next.
        canvas.RotateDegrees((float)(Runtime.Current.Clock.UnscaledTime * DegreesPerSecond % 360));
        canvas.DrawPath(m_rays, m_light);
    }
}
