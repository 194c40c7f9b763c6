using System.Numerics;
using SkiaSharp;

namespace Tumbloo;

/// <summary>Fills its rectangle with a picture of any shape, from the ground up. Its corners are round.</summary>
public sealed class Painting : Control
{
    const float Corner = 30;

    // The pictures of worlds have round corners of their own, which are cut off.
    const float Margin = 0.015f;

    public Picture? Picture { get; set; }

    protected override void Paint(Painter painter)
    {
        base.Paint(painter);
        if (Picture == null) return;
        var shape = Area.Size.X / Area.Size.Y / Picture.Aspect;
        var part = (1 - 2 * Margin) * new Vector2(Math.Min(1, shape), Math.Min(1, 1 / shape));
        var canvas = painter.Canvas;
        canvas.Save();
        using var edge = new SKRoundRect(new(Area.Min.X, -Area.Max.Y, Area.Max.X, -Area.Min.Y), Corner);
        canvas.ClipRoundRect(edge, antialias: true);
        painter.Draw(Picture, new Rect(new((1 - part.X) / 2, Margin), part), Area.Center, Area.Size, Color.White);
        painter.Canvas.Restore();
    }
}
