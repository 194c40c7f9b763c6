using System.Numerics;
using SkiaSharp;

namespace Tumbloo;

/// <summary>Colours the edges of the whole window, and leaves its middle clear.</summary>
// Its pixels are made to measure and only copied: without a graphics card gradients are slow.
public sealed class EdgeGlow : Control
{
    const int Sides = 32;

    // Where it begins and ends, in halves of the window: the corners are at 1.41.
    const float Inner = 0.72f;
    const float Outer = 1.45f;
    const int Rings = 6;

    readonly SKPaint m_paint = new();
    SKImage? m_pixels;
    (Vector2 size, Color color) m_made;

    public EdgeGlow()
    {
        Anchors = Anchors.Fill;
        Touchable = false;
        Components.Add(new WhenDestroyed(() => m_pixels?.Dispose()));
    }

    public Color Color { get; set; } = Palette.Red;

    /// <summary>In the corners, from 0 to 1.</summary>
    public float Strength { get; set; }

    protected override void Paint(Painter painter)
    {
        if (Strength <= 0) return;
        var size = Runtime.Current.Device.ScreenSize;
        if (m_pixels == null || m_made != (size, Color))
        {
            m_pixels?.Dispose();
            (m_pixels, m_made) = (Draw(size), (size, Color));
        }

        m_paint.ColorF = new(1, 1, 1, Strength * painter.Shade.A);
        var canvas = painter.Canvas;
        canvas.ResetMatrix();
        canvas.DrawImage(m_pixels, 0, 0, new SKSamplingOptions(SKFilterMode.Nearest), m_paint);
    }

    SKImage Draw(Vector2 size)
    {
        var strips = new Strips();
        strips.Begin(Rings + 1);
        for (var side = 0; side <= Sides; side++)
        {
            var (sin, cos) = MathF.SinCos(side * MathF.Tau / Sides);
            for (var ring = 0; ring <= Rings; ring++)
            {
                var part = ring / (float)Rings;
                var radius = float.Lerp(Inner, Outer, part);
                // Without a line where it begins.
                strips.Add((1 + cos * radius) * size.X / 2, (1 + sin * radius) * size.Y / 2, Color.WithAlpha(Ease.InOut(part)));
            }
        }

        using var surface = SKSurface.Create(new SKImageInfo((int)size.X, (int)size.Y));
        using var shape = strips.Build();
        using var paint = new SKPaint { Color = SKColors.White };
        surface.Canvas.DrawVertices(shape, SKBlendMode.Modulate, paint);
        return surface.Snapshot();
    }
}
