using System.Numerics;
using SkiaSharp;

namespace Tumbloo;

/// <summary>A picture that always fills what the camera sees. It is as large as the window, so its pixels are made to measure and only copied.</summary>
public sealed class Backdrop : SceneObject
{
    readonly SKPaint m_paint = new();
    SKImage? m_pixels;
    Picture? m_shown;

    public Backdrop() => Components.Add(new WhenDestroyed(() => m_pixels?.Dispose()));

    public Picture? Picture { get; set; }

    protected override void Paint(Painter painter)
    {
        if (Picture == null || Camera.Main is not { } camera) return;
        var view = camera.View;
        // Never squeezed: what doesn't fit lies outside.
        var height = (int)MathF.Ceiling(Math.Max(view.Size.Y, view.Size.X / Picture.Aspect) * painter.Matrix.M11);
        if (m_pixels?.Height != height || m_shown != Picture)
        {
            m_pixels?.Dispose();
            (m_pixels, m_shown) = (Picture.ToImage(height), Picture);
        }

        var middle = Vector2.Transform(view.Center - Position, painter.Matrix);
        m_paint.ColorF = new(1, 1, 1, painter.Shade.A);
        var canvas = painter.Canvas;
        canvas.ResetMatrix();
        canvas.DrawImage(m_pixels, MathF.Round(middle.X - m_pixels!.Width / 2f), MathF.Round(middle.Y - height / 2f),
            new SKSamplingOptions(SKFilterMode.Nearest), m_paint);
    }
}
