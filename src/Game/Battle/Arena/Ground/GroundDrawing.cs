/*
 * Records a piece of ground as a vector picture that GroundShape cuts up and paints. Draw works
 * from back to front: blades of grass, then, clipped to the outline, soil, stones, buried things
 * and the cover. Blades and cover follow the upward-looking lines found once at construction.
 * Lengths are in world units and become pixels through the detail factor. All steps share one row
 * of dice, so changing the order or number of rolls in one step changes the look of those after
 * it.
 */
using System.Numerics;
using SkiaSharp;

namespace Tumbloo;

/// <summary>Draws soil, stones and what grows or lies on them along an outline, in pixels that count downwards.</summary>
sealed class GroundDrawing(GroundColors colors, IReadOnlyList<Vector2> outline, float detail)
{
    const float EdgeWidth = 0.1f;
    const int SoilLayers = 3;
    const float SoilLayerDepth = 1.35f;
    const float StonesPerUnit = 0.42f;

    /// <summary>Grass grows over steps, but not down a cliff.</summary>
    const float StepHeight = 2.2f;

    // The same ground always looks the same.
    readonly RandomSource m_dice = new(outline.Count);
    /// <summary>
    /// Walls of up to 2.2 units stay within a line; a longer one ends it. Each line has at least
    /// two points, which Band and PathOf rely on.
    /// </summary>
    readonly List<List<Vector2>> m_tops = [.. Outline.Tops(outline, StepHeight)];

    /// <summary>How deep the cover reaches: its light part, and between which depths its lower end wavers.</summary>
    (float light, float least, float most, float step) Cover => colors.edge switch
    {
        GroundEdge.Sand => (0.16f, 0.3f, 0.4f, 0.9f),
        GroundEdge.Snow => (0.34f, 0.42f, 0.85f, 0.42f),
        GroundEdge.Rock => (0.1f, 0.14f, 0.36f, 0.5f),
        _ => (0.2f, 0.34f, 0.74f, 0.26f),
    };

    public SKPicture Draw()
    {
        using var ground = PathOf(outline, close: true);
        var bounds = ground.Bounds;
        using var recorder = new SKPictureRecorder();
        // One unit of margin on each side leaves room for blades that rise above the outline. The
        // tree of bounds lets a small piece be drawn without replaying everything.
        var canvas = recorder.BeginRecording(SKRect.Inflate(bounds, detail, detail), useRTree: true);
        // Before the clip, since blades stick out of the ground. The cover is drawn later and
        // hides their roots.
        if (colors.edge == GroundEdge.Grass) DrawBlades(canvas);
        canvas.Save();
        canvas.ClipPath(ground, antialias: true);
        DrawSoil(canvas, ground, bounds);
        DrawStones(canvas, bounds);
        DrawBuried(canvas, ground, bounds);
        DrawCover(canvas);
        canvas.Restore();
        return recorder.EndRecording();
    }

    void DrawSoil(SKCanvas canvas, SKPath ground, SKRect bounds)
    {
        using var paint = new SKPaint { IsAntialias = true };
        paint.Shader = SKShader.CreateLinearGradient(
            new(0, bounds.Top), new(0, bounds.Bottom),
            [SKColor.Parse(colors.soilTop), SKColor.Parse(colors.soilMiddle), SKColor.Parse(colors.soilBottom)], [0, 0.45f, 1], SKShaderTileMode.Clamp);
        canvas.DrawPath(ground, paint);
        // Layers of earth that follow the surface, each darker than the one above.
        using var layer = new SKPaint { IsAntialias = true, Color = SKColor.Parse(colors.soilBottom).WithAlpha(46) };
        canvas.Save();
        for (var i = 0; i < SoilLayers; i++)
        {
            // The shifts add up to 1.35, 2.7 and 4.05 units. Soil 3 units below a level surface
            // therefore lies under two see-through layers. The clip set in Draw does not move
            // along, so nothing spills out below.
            canvas.Translate(0, SoilLayerDepth * detail);
            canvas.DrawPath(ground, layer);
        }

        canvas.Restore();
    }

    void DrawStones(SKCanvas canvas, SKRect bounds)
    {
        using var dark = new SKPaint { IsAntialias = true, Color = SKColor.Parse(colors.soilBottom).WithAlpha(120) };
        using var light = new SKPaint { IsAntialias = true, Color = SKColor.Parse(colors.soilTop).WithAlpha(190) };
        using var shine = new SKPaint { IsAntialias = true, Color = SKColors.White.WithAlpha(30) };
        // Counted over the bounding box: 20 by 10 units give 84 stones. Those that fall outside
        // the outline are clipped away.
        var count = (int)(bounds.Width * bounds.Height / (detail * detail) * StonesPerUnit);
        for (var i = 0; i < count; i++)
        {
            var (x, y) = (m_dice.Range(bounds.Left, bounds.Right), m_dice.Range(bounds.Top, bounds.Bottom));
            // Most are small.
            var width = (0.04f + 0.2f * MathF.Pow(m_dice.Unit(), 3)) * detail;
            // These are radii, as DrawOval expects. A roll of 0.5 gives only 0.065 units, a roll
            // of 1 would give 0.24.
            var height = width * m_dice.Range(0.5f, 0.72f);
            // Pixels count downwards, so this shadow peeps out below the stone, while the shine
            // sits at its upper left.
            canvas.DrawOval(x + width * 0.06f, y + height * 0.28f, width * 1.08f, height * 1.08f, dark);
            canvas.DrawOval(x, y, width, height, light);
            canvas.DrawOval(x - width * 0.22f, y - height * 0.36f, width * 0.5f, height * 0.3f, shine);
        }
    }

    /// <summary>Old things that nobody dug up yet, in the colour of the soil around them.</summary>
    void DrawBuried(SKCanvas canvas, SKPath ground, SKRect bounds)
    {
        const float unitsForEach = 24;
        const float depth = 1.3f;
        if (colors.buried.Count == 0) return;
        // Applied to the whole layer when it is restored. SrcATop tints only what the pictures
        // cover, and the empty parts of the layer stay clear.
        using var soil = new SKPaint { ColorFilter = SKColorFilter.CreateBlendMode(SKColor.Parse(colors.soilMiddle).WithAlpha(120), SKBlendMode.SrcATop) };
        canvas.SaveLayer(bounds, soil);
        // One for each 24 square units of the box, so 20 by 10 units give 8. A smaller box gives
        // 0, and the loop that divides by the count never runs.
        var count = (int)(bounds.Width * bounds.Height / (detail * detail * unitsForEach));
        for (var i = 0; i < count; i++)
        {
            // Side by side, so that some are always in sight.
            var x = bounds.Left + (i + m_dice.Range(0.1f, 0.9f)) / count * bounds.Width;
            var y = bounds.Top + m_dice.Range(0.12f, 0.5f) * bounds.Height;
            var size = m_dice.Range(0.5f, 0.85f) * detail;
            if (Scenery.Picture(colors.buried[i % colors.buried.Count]) is not { } picture) continue;
            // Both points 1.3 units above its sides have to be soil, or it would lie too near the
            // surface or stick out of a slope. Such a thing is left out, not moved.
            if (!ground.Contains(x - size, y - depth * detail) || !ground.Contains(x + size, y - depth * detail)) continue;
            canvas.Save();
            canvas.Translate(x, y);
            canvas.RotateDegrees(m_dice.Range(-40f, 40f));
            // Long things are as large as round ones.
            var (width, height) = (size * MathF.Sqrt(picture.Aspect), size / MathF.Sqrt(picture.Aspect));
            // An aspect of 4 makes it twice as wide and half as high as its size, which keeps the
            // area. It is centred on the origin, so it turns about its own middle.
            picture.Draw(canvas, SKRect.Create(-width / 2, -height / 2, width, height));
            canvas.Restore();
        }

        canvas.Restore();
    }

    /// <summary>A dark band with an uneven lower end, a light one on it, and a bright line where the light meets it.</summary>
    void DrawCover(SKCanvas canvas)
    {
        using var dark = new SKPaint { IsAntialias = true, Color = SKColor.Parse(colors.grassDark) };
        // A stroke lies half on each side of its line, and the clip removes the outer half. Twice
        // the width leaves the wanted depth: 0.2 units for grass.
        using var light = Stroke(colors.grassLight, Cover.light * 2);
        using var edge = Stroke(colors.grassEdge, EdgeWidth);
        foreach (var top in m_tops)
        {
            using var band = Band(top);
            using var line = PathOf(top, close: false);
            canvas.DrawPath(band, dark);
            canvas.DrawPath(line, light);
            canvas.DrawPath(line, edge);
        }
    }

    /// <summary>
    /// Goes along the top and comes back along a wavering lower line, which closes the shape. Both
    /// ends have a depth of zero, so the band tapers to a point there.
    /// </summary>
    SKPath Band(List<Vector2> top)
    {
        var (_, least, most, step) = Cover;
        List<Vector2> lower = [];
        foreach (var (place, up) in Outline.Along(top, step))
        {
            // It thins out where a wall begins.
            var fromEnd = Math.Min(Vector2.Distance(place, top[0]), Vector2.Distance(place, top[^1]));
            // With grass, a place 0.37 units from the nearer end gets half of its rolled depth, as
            // full depth needs 0.74.
            lower.Add(place - up * (m_dice.Range(least, most) * Math.Min(1, fromEnd / most)));
        }

        // The even steps seldom hit the end of the line exactly.
        lower.Add(top[^1]);
        using var path = new SKPathBuilder();
        path.MoveTo(ToPixels(top[0]));
        foreach (var point in top) path.LineTo(ToPixels(point));
        var last = lower[^1];
        path.LineTo(ToPixels(last));
        for (var i = lower.Count - 2; i >= 0; i--)
        {
            // Rock breaks, everything else hangs in soft folds.
            if (colors.edge == GroundEdge.Rock) path.LineTo(ToPixels(lower[i]));
            else path.QuadTo(ToPixels(last), ToPixels((last + lower[i]) / 2));
            last = lower[i];
        }

        // The last curve stops halfway to the first lower point, so this line covers the rest.
        path.LineTo(ToPixels(last));
        path.Close();
        return path.Detach();
    }

    void DrawBlades(SKCanvas canvas)
    {
        using var paint = new SKPaint { IsAntialias = true };
        foreach (var (place, up) in m_tops.SelectMany(top => Outline.Along(top, 0.3f)))
        {
            if (m_dice.Range(0, 3) == 0) continue;
            paint.Color = SKColor.Parse(m_dice.Range(0, 2) == 0 ? colors.grassLight : colors.grassDark);
            // Sunk a little into the ground, so that no gap shows between blade and cover.
            var root = place - up * 0.04f;
            var tip = place + up * m_dice.Range(0.1f, 0.26f) + new Vector2(m_dice.Range(-0.09f, 0.09f), 0);
            using var path = PathOf([root - new Vector2(0.045f, 0), tip, root + new Vector2(0.045f, 0)], close: true);
            canvas.DrawPath(path, paint);
        }
    }

    SKPaint Stroke(string color, float width) => new()
    {
        IsAntialias = true,
        Style = SKPaintStyle.Stroke,
        StrokeWidth = width * detail,
        StrokeJoin = SKStrokeJoin.Round,
        StrokeCap = SKStrokeCap.Round,
        Color = SKColor.Parse(color),
    };

    /// <summary>
    /// World heights count upwards, so y changes its sign: at a detail of 64, (2, 3) becomes (128,
    /// -192). GroundShape turns it back when it places the pieces.
    /// </summary>
    SKPoint ToPixels(Vector2 point) => new(point.X * detail, -point.Y * detail);

    SKPath PathOf(IReadOnlyList<Vector2> points, bool close)
    {
        using var path = new SKPathBuilder();
        path.MoveTo(ToPixels(points[0]));
        for (var i = 1; i < points.Count; i++) path.LineTo(ToPixels(points[i]));
        if (close) path.Close();
        return path.Detach();
    }
}
