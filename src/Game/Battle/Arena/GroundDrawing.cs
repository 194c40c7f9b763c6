/*
 * Records the ground as one SKPicture from an outline given in world units with y upwards. Points
 * are multiplied by detail and their y is negated on the way to the canvas. Draw paints from back
 * to front: blades without a clip, then soil, stones and grass clipped to the outline. Tops picks
 * the runs of the outline that carry grass, and Along spaces blades and teeth on them. The
 * painting steps share m_dice, so an added roll or a changed order moves what is drawn after it.
 */
using System.Numerics;
using Engine;
using SkiaSharp;

namespace Tumbloo;

/// <summary>Draws soil, stones, grass and blades along an outline, in pixels that count downwards.</summary>
sealed class GroundDrawing(GroundColors colors, IReadOnlyList<Vector2> outline, float detail)
{
    /// <summary>
    /// How far the dark band reaches into the soil. A stroke lies half on each side of its line and
    /// the clip removes the outer half, so DrawGrass doubles this: 0.68 units wide, 0.34 of them
    /// visible.
    /// </summary>
    const float GrassDepth = 0.34f;
    const float EdgeWidth = 0.1f;
    const int SoilLayers = 3;
    const float SoilLayerDepth = 1.35f;

    // The same ground always looks the same.
    readonly RandomSource m_dice = new(outline.Count);

    /// <summary>
    /// Rolls m_dice onwards, so a second call on the same object would scatter blades and stones
    /// differently.
    /// </summary>
    public SKPicture Draw()
    {
        using var ground = PathOf(outline);
        var bounds = ground.Bounds;
        using var recorder = new SKPictureRecorder();
        // One unit of margin on each side leaves room for the blades, whose tips rise at most 0.26
        // units from the line.
        var canvas = recorder.BeginRecording(SKRect.Inflate(bounds, detail, detail), useRTree: true);
        // Before the clip, which would cut off what stands above the outline, and before the soil,
        // which then covers the roots.
        DrawBlades(canvas);
        canvas.Save();
        canvas.ClipPath(ground, antialias: true);
        DrawSoil(canvas, ground, bounds);
        DrawStones(canvas, bounds);
        DrawGrass(canvas);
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
        using var layer = new SKPaint { IsAntialias = true, Color = SKColor.Parse(colors.soilBottom).WithAlpha(58) };
        // The shifts add up to 1.35, 2.7 and 4.05 units, and the half-clear copies overlap, which
        // makes it darker with depth. The clip was set before and does not move along.
        canvas.Save();
        for (var i = 0; i < SoilLayers; i++)
        {
            canvas.Translate(0, SoilLayerDepth * detail);
            canvas.DrawPath(ground, layer);
        }

        canvas.Restore();
    }

    void DrawStones(SKCanvas canvas, SKRect bounds)
    {
        using var dark = new SKPaint { IsAntialias = true, Color = SKColor.Parse(colors.soilBottom).WithAlpha(110) };
        using var light = new SKPaint { IsAntialias = true, Color = SKColor.Parse(colors.soilTop).WithAlpha(170) };
        using var shine = new SKPaint { IsAntialias = true, Color = SKColors.White.WithAlpha(26) };
        // One stone for every two square units of the bounding box: 60 by 23 units give 690. Those
        // that fall outside the outline are clipped away.
        var count = (int)(bounds.Width * bounds.Height / (detail * detail) * 0.5f);
        for (var i = 0; i < count; i++)
        {
            var (x, y) = (m_dice.Range(bounds.Left, bounds.Right), m_dice.Range(bounds.Top, bounds.Bottom));
            var width = m_dice.Range(0.03f, 0.09f) * detail;
            var height = width * m_dice.Range(0.5f, 0.75f);
            // Slightly larger and a quarter of the height lower than the light oval, so a dark rim
            // shows beneath it.
            canvas.DrawOval(x, y + height * 0.25f, width * 1.08f, height * 1.1f, dark);
            canvas.DrawOval(x, y, width, height, light);
            canvas.DrawOval(x - width * 0.2f, y - height * 0.3f, width * 0.5f, height * 0.35f, shine);
        }
    }

    /// <summary>A wavy band of grass, darker below, with a bright line where the light meets it.</summary>
    void DrawGrass(SKCanvas canvas)
    {
        using var dark = Stroke(colors.grassDark, GrassDepth * 2);
        using var light = Stroke(colors.grassLight, GrassDepth * 1.15f);
        using var edge = Stroke(colors.grassEdge, EdgeWidth);
        foreach (var line in Tops())
        {
            using var path = OpenPathOf(line);
            using var fringe = Fringe(line);
            // One paint serves both: filled for the teeth, then back to a stroke for the band that
            // hides their upper ends.
            dark.Style = SKPaintStyle.Fill;
            canvas.DrawPath(fringe, dark);
            dark.Style = SKPaintStyle.Stroke;
            canvas.DrawPath(path, dark);
            canvas.DrawPath(path, light);
            canvas.DrawPath(path, edge);
        }
    }

    /// <summary>Teeth of grass that hang into the soil.</summary>
    SKPath Fringe(List<Vector2> line)
    {
        using var path = new SKPathBuilder();
        // Half widths of at least 0.22 units against a step of 0.42 let neighbouring teeth overlap
        // without gaps. They hang at least 0.4 units down, below the band's 0.34.
        foreach (var (place, _) in Along(line, 0.42f))
        {
            var (x, y, width) = (place.X * detail, -place.Y * detail, m_dice.Range(0.22f, 0.4f) * detail);
            var depth = m_dice.Range(0.4f, 0.72f) * detail;
            path.MoveTo(x - width, y);
            path.QuadTo(x - width * 0.5f, y + depth * 0.9f, x, y + depth);
            path.QuadTo(x + width * 0.5f, y + depth * 0.9f, x + width, y);
            path.Close();
        }

        return path.Detach();
    }

    void DrawBlades(SKCanvas canvas)
    {
        using var paint = new SKPaint { IsAntialias = true };
        foreach (var line in Tops())
        {
            foreach (var (place, up) in Along(line, 0.3f))
            {
                // A third of the places stay bare, so the blades don't stand in a regular row.
                if (m_dice.Range(0, 3) == 0) continue;
                paint.Color = SKColor.Parse(m_dice.Range(0, 2) == 0 ? colors.grassLight : colors.grassDark);
                var root = place - up * 0.04f;
                var tip = place + up * m_dice.Range(0.1f, 0.26f) + new Vector2(m_dice.Range(-0.09f, 0.09f), 0);
                using var blade = new SKPathBuilder();
                blade.MoveTo((root.X - 0.045f) * detail, -root.Y * detail);
                blade.LineTo(tip.X * detail, -tip.Y * detail);
                blade.LineTo((root.X + 0.045f) * detail, -root.Y * detail);
                blade.Close();
                using var path = blade.Detach();
                canvas.DrawPath(path, paint);
            }
        }
    }

    /// <summary>The parts of the outline that look upwards, each from end to end.</summary>
    IEnumerable<List<Vector2>> Tops()
    {
        // With y upwards, the top of a counter-clockwise outline runs towards smaller x. For a
        // clockwise one the sign is turned, so that LooksUp can ask the same question of both.
        var turn = IsCounterClockwise() ? 1 : -1;
        List<Vector2> line = [];
        // Twice round, so that a line over the end of the list stays whole.
        for (int i = FirstWall(turn), left = outline.Count; left >= 0; i++, left--)
        {
            // The walk starts at an edge that is no top, visits each edge once and then takes one
            // more step, with left at 0, that can just close an open run. The square (0,0), (1,0),
            // (1,1), (0,1) yields one run, from (1,1) to (0,1).
            var (a, b) = (outline[i % outline.Count], outline[(i + 1) % outline.Count]);
            if (LooksUp(a, b, turn) && left > 0)
            {
                if (line.Count == 0) line.Add(a);
                line.Add(b);
            }
            else if (line.Count > 0)
            {
                yield return line;
                // A new list, because the one just handed out belongs to the caller.
                line = [];
            }
        }
    }

    /// <summary>
    /// Starting in the middle of a top would split that run in two.
    /// </summary>
    int FirstWall(int turn)
    {
        for (var i = 0; i < outline.Count; i++)
        {
            if (!LooksUp(outline[i], outline[(i + 1) % outline.Count], turn)) return i;
        }

        return 0;
    }

    /// <summary>
    /// Edges up to about 69 degrees steep count as tops. One that goes 0.9 across and 3.2 down has
    /// an x of 0.27 and stays bare. Two equal points give NaN, which fails the comparison and ends
    /// a run.
    /// </summary>
    static bool LooksUp(Vector2 a, Vector2 b, int turn) => Vector2.Normalize(b - a).X * turn < -0.35f;

    bool IsCounterClockwise()
    {
        // The sum is twice the signed area, of which the sign is enough. The unit square above
        // gives 2.
        var area = 0f;
        for (var i = 0; i < outline.Count; i++)
        {
            var (a, b) = (outline[i], outline[(i + 1) % outline.Count]);
            area += a.X * b.Y - b.X * a.Y;
        }

        return area > 0;
    }

    /// <summary>
    /// Carries the remainder over each corner, so the spacing stays even along the whole line. With
    /// a step of 0.3 a piece of length 0.7 gets places at 0, 0.3 and 0.6, and the next piece starts
    /// at 0.2. A piece without length yields nothing.
    /// </summary>
    static IEnumerable<(Vector2 place, Vector2 up)> Along(List<Vector2> line, float step)
    {
        var rest = 0f;
        for (var i = 1; i < line.Count; i++)
        {
            var (a, way) = (line[i - 1], line[i] - line[i - 1]);
            var length = way.Length();
            var up = new Vector2(-way.Y, way.X) / length;
            if (up.Y < 0) up = -up;
            for (; rest < length; rest += step) yield return (a + way * (rest / length), up);
            rest -= length;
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

    SKPath PathOf(IReadOnlyList<Vector2> points) => MakePath(points, close: true);

    SKPath OpenPathOf(IReadOnlyList<Vector2> points) => MakePath(points, close: false);

    /// <summary>
    /// Needs at least one point. The caller owns the path and disposes of it.
    /// </summary>
    SKPath MakePath(IReadOnlyList<Vector2> points, bool close)
    {
        using var path = new SKPathBuilder();
        path.MoveTo(points[0].X * detail, -points[0].Y * detail);
        for (var i = 1; i < points.Count; i++) path.LineTo(points[i].X * detail, -points[i].Y * detail);
        if (close) path.Close();
        return path.Detach();
    }
}
