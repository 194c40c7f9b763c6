/*
 * Fills its area with a dark colour after clipping away each active Hole among its siblings, so
 * holes must have the same parent. Save and Restore keep that clip from whatever is painted next.
 */
using SkiaSharp;

namespace Tumbloo.Tutorial;

/// <summary>Darkens the whole window but for the holes beside it.</summary>
sealed class Evening : Control
{
    static readonly Color s_color = Color.Parse("#0c183a").WithAlpha(0.76f);

    readonly SKPaint m_paint = new();

    public Evening()
    {
        Anchors = Anchors.Fill;
        Name = "Evening";
    }

    protected override void Paint(Painter painter)
    {
        var canvas = painter.Canvas;
        canvas.Save();
        foreach (var item in Parent!.Children)
        {
            if (item is Hole { Active: true } hole) hole.CutOut(canvas);
        }

        m_paint.ColorF = s_color.WithAlpha(s_color.A * painter.Shade.A);
        var area = Area;
        // Layout counts y upwards and the canvas downwards: an area from -100 to 300 is drawn from
        // -300 to 100.
        canvas.DrawRect(new(area.Min.X, -area.Max.Y, area.Max.X, -area.Min.Y), m_paint);
        canvas.Restore();
    }
}
