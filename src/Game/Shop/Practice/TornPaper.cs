/*
 * Paints a white sheet with two rounded upper corners and a zigzag lower edge. The outline is
 * built from the control's area at the first paint and kept for later ones; just the opacity is
 * taken anew each time.
 */
using SkiaSharp;

namespace Tumbloo;

/// <summary>White paper, torn off along its lower edge.</summary>
sealed class TornPaper : Control
{
    const float Tooth = 16;
    const float Corner = 40;

    readonly SKPaint m_paint = new() { Color = SKColors.White, IsAntialias = true };
    SKPath? m_path;

    public TornPaper() => Solid = true;

    protected override void Paint(Painter painter)
    {
        m_paint.ColorF = new(1, 1, 1, painter.Shade.A);
        painter.Canvas.DrawPath(m_path ??= Outline(), m_paint);
    }

    SKPath Outline()
    {
        // Control coordinates grow upward and the canvas's downward, so each Y is negated.
        var (min, max) = (Area.Min, Area.Max);
        using var path = new SKPathBuilder();
        path.MoveTo(min.X, -min.Y);
        path.LineTo(min.X, -max.Y + Corner);
        path.ArcTo(new(min.X, -max.Y, min.X + 2 * Corner, -max.Y + 2 * Corner), 180, 90, false);
        path.ArcTo(new(max.X - 2 * Corner, -max.Y, max.X, -max.Y + 2 * Corner), 270, 90, false);
        path.LineTo(max.X, -min.Y);
        // From right to left, each pass cuts a notch 32 wide and 24 high up into the sheet, so the
        // teeth never hang below the area.
        for (var x = max.X; x > min.X; x -= 2 * Tooth)
        {
            path.LineTo(x - Tooth, -min.Y - 1.5f * Tooth);
            path.LineTo(x - 2 * Tooth, -min.Y);
        }

        path.Close();
        return path.Detach();
    }
}

/// <summary>Where a slip could be folded.</summary>
sealed class DashedLine : Row
{
    public DashedLine()
    {
        Spacing = 10;
        Padding = new(0, 8);
        for (var i = 0; i < 27; i++) Children.Add(new Control { Size = new(16, 5), Plate = Plate.Flat(Color.Parse("#b9c6d6")), Solid = false });
    }
}
