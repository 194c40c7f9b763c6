using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>Colours that lie over pictures and plates, as on what is locked; clear parts stay clear. Many controls may share one.</summary>
public sealed class Wash
{
    /// <summary>Mixed in by <see cref="Strength"/>, from 0 to 1.</summary>
    public Color Color { get; set; } = Color.White;
    public float Strength { get; set; }

    /// <summary>Multiplied in by <see cref="TintStrength"/>, from 0 to 1.</summary>
    public Color Tint { get; set; } = Color.White;
    public float TintStrength { get; set; }

    /// <summary>The part of the window that it reaches, from (0, 0) at the lower left to (1, 1); none for all of it.</summary>
    public Rect? Bounds { get; set; }

    internal bool IsSeen => Strength > 0 || TintStrength > 0;

    /// <summary>Over all that was drawn since the canvas began its layer.</summary>
    internal void Paint(SKCanvas canvas, Vector2 window)
    {
        canvas.ResetMatrix();
        if (Bounds is { } part)
        {
            var (min, max) = (part.Min * window, part.Max * window);
            canvas.ClipRect(new(min.X, window.Y - max.Y, max.X, window.Y - min.Y));
        }

        if (Strength > 0) canvas.DrawColor((SKColorF)Color.WithAlpha(Math.Min(Strength, 1)), SKBlendMode.SrcATop);
        if (TintStrength > 0) canvas.DrawColor((SKColorF)Color.Blend(Color.White, Tint, TintStrength), SKBlendMode.Modulate);
    }
}
