/*
 * Paints a picture in the middle of its area, over the plate if there is one. Paint first finds
 * the drawn size; if only a part is to be seen, Clip narrows the canvas to a strip or a pie before
 * the whole picture is drawn, so the picture itself is never squeezed. Only Picture changes the
 * layout, since the natural size comes from it; the other settings just take effect at the next
 * Paint.
 */
using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>A picture in its natural size, or fitted into the rectangle it is given.</summary>
public class Image : Control
{
    SKPath? m_pie;
    (Vector2 size, float part) m_pieOf;

    public Picture? Picture
    {
        get;
        set => Change(ref field, value);
    }

    public Color Tint { get; set; } = Color.White;

    /// <summary>Fills the whole rectangle even if that changes the picture's shape.</summary>
    public bool Stretches { get; set; }

    /// <summary>How much of it is seen, from 0 to 1.</summary>
    public float Filled { get; set; } = 1;

    public FillWay FillWay { get; set; }

    protected override bool FitsByDefault => true;

    protected override float ContentLength(int axis) => Picture?.Size[axis] ?? 0;

    protected internal override void Paint(Painter painter)
    {
        base.Paint(painter);
        // The plate is painted by now, so it shows even without a picture.
        if (Picture == null || Filled <= 0) return;
        var area = Area;
        // The smaller ratio lets the whole picture fit: 200 × 100 in an area of 100 × 100 is drawn
        // as 100 × 50.
        var size = Stretches ? area.Size : Picture.Size * Math.Min(area.Size.X / Picture.Size.X, area.Size.Y / Picture.Size.Y);
        if (Filled >= 1)
        {
            painter.Draw(Picture, area.Center, size, Tint);
            return;
        }

        var canvas = painter.Canvas;
        canvas.Save();
        // Clips by the drawn size, not by the area, so that half filled means half of the picture,
        // whatever space is left around it.
        Clip(canvas, new(area.Center - size / 2, size));
        painter.Draw(Picture, area.Center, size, Tint);
        painter.Canvas.Restore();
    }

    void Clip(SKCanvas canvas, Rect place)
    {
        var (min, max) = (place.Min, place.Max);
        switch (FillWay)
        {
            // Each case moves the side opposite to where the filling starts: 100 wide and 0.25
            // filled leaves the left 25.
            case FillWay.ToTheRight: max.X = min.X + place.Size.X * Filled; break;
            case FillWay.ToTheLeft: min.X = max.X - place.Size.X * Filled; break;
            case FillWay.Upwards: max.Y = min.Y + place.Size.Y * Filled; break;
            case FillWay.Downwards: min.Y = max.Y - place.Size.Y * Filled; break;
            default:
                canvas.ClipPath(Pie(place), antialias: true);
                return;
        }

        // Up and down swap with the sign, since the drawing surface counts downwards.
        canvas.ClipRect(new(min.X, -max.Y, max.X, -min.Y), antialias: true);
    }

    /// <summary>Clockwise from the top, like the hand of a clock.</summary>
    SKPath Pie(Rect place)
    {
        if (m_pie != null && m_pieOf == (place.Size, Filled)) return m_pie;
        m_pie?.Dispose();
        m_pieOf = (place.Size, Filled);
        // Half the diagonal, so that the circle reaches the corners: 50 for a place of 60 × 80.
        var (center, radius) = (new SKPoint(place.Center.X, -place.Center.Y), place.Size.Length() / 2);
        using var path = new SKPathBuilder();
        path.MoveTo(center);
        // Angles start at the right and grow clockwise, so -90 is the top; 0.25 filled sweeps 90
        // degrees, to the right-hand side.
        path.ArcTo(new(center.X - radius, center.Y - radius, center.X + radius, center.Y + radius), -90, 360 * Filled, false);
        path.Close();
        return m_pie = path.Detach();
    }
}

/// <summary>How a partly filled picture appears.</summary>
public enum FillWay { ToTheRight, ToTheLeft, Upwards, Downwards, Clockwise }
