/*
 * Serves two painters: Evening calls CutOut to leave the place undarkened, and Paint then
 * decorates its edge. Both go through Shape, which refills the one shared rounded rectangle, so it
 * must be called before each use of m_shape. CutOut shifts the shape by LocalPosition because it
 * draws on a sibling's canvas, while Paint works around its own centre.
 */
using SkiaSharp;

namespace Tumbloo.Tutorial;

/// <summary>A bright place in the evening, with a white rim, a warm glow, and a thin ring that runs outwards again and again.</summary>
sealed class Hole : Control
{
    const float RimWidth = 9;
    const float GlowWidth = 34;
    const int GlowSteps = 17;
    const float RingReach = 36;
    const double RingSeconds = 1.2;

    static readonly Color s_glow = Color.Parse("#ffe8a0");

    readonly SKRoundRect m_shape = new();
    readonly SKPaint m_paint = new() { IsAntialias = true, Style = SKPaintStyle.Stroke };

    /// <summary>More than half its size makes it round.</summary>
    public float Corner { get; init; }

    /// <summary>On a canvas of whatever lies around it.</summary>
    public void CutOut(SKCanvas canvas)
    {
        Shape(0, LocalPosition.X, LocalPosition.Y);
        canvas.ClipRoundRect(m_shape, SKClipOperation.Difference, antialias: true);
    }

    protected override void Paint(Painter painter)
    {
        var canvas = painter.Canvas;
        // Stroke widths grow from 4 to 68, half of each lying outside. All 17 overlap at the edge
        // and only the last reaches 34 out, so the glow fades outwards.
        for (var i = 1; i <= GlowSteps; i++) Draw(canvas, s_glow.WithAlpha(0.055f * painter.Shade.A), 0, 2f * GlowWidth * i / GlowSteps, outside: true);
        Draw(canvas, Color.White.WithAlpha(painter.Shade.A), 0, RimWidth);
        // The remainder restarts the ring every 1.2 seconds: at 3 seconds the part is 0.5, and the
        // alpha 0.35.
        var part = (float)(Runtime.Current.Clock.UnscaledTime / RingSeconds % 1);
        Draw(canvas, Color.White.WithAlpha(0.7f * (1 - part) * painter.Shade.A), Ease.Out(part) * RingReach, 4);
    }

    void Draw(SKCanvas canvas, Color color, float outwards, float width, bool outside = false)
    {
        Shape(outwards);
        if (outside)
        {
            canvas.Save();
            canvas.ClipRoundRect(m_shape, SKClipOperation.Difference, antialias: true);
        }

        (m_paint.ColorF, m_paint.StrokeWidth) = (color, width);
        canvas.DrawRoundRect(m_shape, m_paint);
        if (outside) canvas.Restore();
    }

    void Shape(float outwards, float x = 0, float y = 0)
    {
        var half = Area.Size / 2 + new System.Numerics.Vector2(outwards);
        // The corner cannot exceed half the shorter side: a size of 100 by 60 with a corner of 84
        // gets 30, which makes round ends.
        var corner = Math.Min(Corner + outwards, Math.Min(half.X, half.Y));
        m_shape.SetRect(new(x - half.X, -y - half.Y, x + half.X, -y + half.Y), corner, corner);
    }
}
