using SkiaSharp;

namespace Tumbloo;

/// <summary>Colours the edges of the whole screen, and leaves its middle clear.</summary>
public sealed class EdgeGlow : Control
{
    const int Sides = 32;

    // From the ellipse that touches the edges' inner end to the corners.
    const float Inner = 0.72f;
    const float Outer = 1.45f;
    const int Rings = 6;

    readonly SKVertices m_ring = Ring();
    readonly SKPaint m_paint = new();

    public EdgeGlow()
    {
        Anchors = Anchors.Fill;
        Touchable = false;
    }

    public Color Color { get; set; } = Palette.Red;

    /// <summary>In the corners, from 0 to 1.</summary>
    public float Strength { get; set; }

    protected override void Paint(Painter painter)
    {
        if (Strength <= 0) return;
        m_paint.ColorF = new(Color.R, Color.G, Color.B, Strength * painter.Shade.A);
        var (canvas, area) = (painter.Canvas, Area);
        canvas.Translate(area.Center.X, -area.Center.Y);
        canvas.Scale(area.Size.X / 2, area.Size.Y / 2);
        canvas.DrawVertices(m_ring, SKBlendMode.Modulate, m_paint);
    }

    static SKVertices Ring()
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
                strips.Add(cos * radius, sin * radius, SKColors.White.WithAlpha((byte)(255 * part * part * (3 - 2 * part))));
            }
        }

        return strips.Build();
    }
}
