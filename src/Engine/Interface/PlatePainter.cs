using SkiaSharp;

namespace Engine;

/// <summary>Draws plates without making anything anew for each frame.</summary>
sealed class PlatePainter : IDisposable
{
    const float ShadowBlur = 6;
    const float ShadowDrop = 6;

    // Farther out there is nothing left of it.
    const int ShadowReach = 18;

    // Far more than there are looks: plates whose colours change all the time would fill the memory.
    const int MostBlends = 500;

    // More than any plate has colours between its two ends.
    const int BlendSteps = 512;

    readonly SKPaint m_paint = new() { IsAntialias = true };
    readonly SKPaint m_layer = new();
    // Blurred shadows by the corner of their plates. Stretching one to any size costs next to nothing, blurring a new one a lot.
    readonly Dictionary<int, SKImage> m_shadows = [];
    // Blends over a height of 1: the canvas is stretched to the height of the plate.
    readonly Dictionary<Plate, SKShader> m_blends = [];
    readonly SKRoundRect m_inner = new();
    SKColorFilter? m_tint;
    Color m_tintColor = Color.White;

    public void Paint(Painter painter, Plate plate, Rect area, float sink, float light)
    {
        var canvas = painter.Canvas;
        var shade = painter.Shade;
        var rect = new SKRect(area.Min.X, -area.Max.Y, area.Max.X, -area.Min.Y);
        if (rect.Width <= 0 || rect.Height <= 0) return;
        var corner = Math.Min(plate.Corner, Math.Min(rect.Width, rect.Height) / 2);
        var lip = plate.LipHeight * (1 - sink);

        var reach = SKRect.Inflate(rect, ShadowReach, ShadowReach + ShadowDrop + plate.LipHeight);
        var washed = painter.BeginWash(reach);
        // A plate that fades is drawn whole first: its shadow and lip would shine through its body otherwise.
        var fades = shade.A < 1 && (plate.Shadow > 0 || lip > 0 || plate.BorderWidth > 0);
        if (fades)
        {
            m_layer.Color = Color.White.WithAlpha(shade.A);
            canvas.SaveLayer(reach, m_layer);
            shade = shade.WithAlpha(1);
        }

        if (plate.Shadow > 0)
        {
            var shadow = rect;
            shadow.Bottom += lip;
            shadow.Offset(0, ShadowDrop);
            PaintShadow(canvas, shadow, (int)MathF.Ceiling(corner), plate.Shadow * shade.A);
        }

        if (lip > 0)
        {
            m_paint.Color = plate.Lip * shade;
            var below = rect;
            below.Bottom += lip;
            // As seen from above, the lip begins where the body still is.
            below.Top = Math.Max(rect.Top, rect.Bottom - 2 * corner);
            canvas.DrawRoundRect(below, corner, corner, m_paint);
        }

        PaintBody(canvas, plate, rect, corner, shade);
        if (light > 0)
        {
            m_paint.Color = Color.White.WithAlpha(light * shade.A);
            canvas.DrawRoundRect(rect, corner, corner, m_paint);
        }

        if (plate.Gloss > 0) PaintGloss(canvas, rect, corner, Color.White.WithAlpha(plate.Gloss * shade.A));
        if (plate.BorderWidth > 0)
        {
            m_paint.Color = plate.Border * shade;
            m_paint.Style = SKPaintStyle.Stroke;
            m_paint.StrokeWidth = plate.BorderWidth;
            canvas.DrawRoundRect(rect, corner, corner, m_paint);
            m_paint.Style = SKPaintStyle.Fill;
        }

        if (fades) canvas.Restore();
        if (washed) painter.EndWash();
    }

    public void Dispose()
    {
        ForgetBlends();
        m_tint?.Dispose();
        m_paint.Dispose();
        m_layer.Dispose();
        foreach (var shadow in m_shadows.Values) shadow.Dispose();
        m_inner.Dispose();
    }

    void ForgetBlends()
    {
        foreach (var blend in m_blends.Values) blend.Dispose();
        m_blends.Clear();
    }

    void PaintShadow(SKCanvas canvas, SKRect rect, int corner, float strength)
    {
        if (!m_shadows.TryGetValue(corner, out var shadow)) m_shadows[corner] = shadow = MakeShadow(corner);
        m_paint.Color = Color.White.WithAlpha(strength);
        var middle = shadow.Width / 2;
        canvas.DrawImageNinePatch(shadow, new SKRectI(middle, middle, middle + 1, middle + 1), SKRect.Inflate(rect, ShadowReach, ShadowReach),
            SKFilterMode.Linear, m_paint);
    }

    /// <summary>Four corners and one point between them.</summary>
    static SKImage MakeShadow(int corner)
    {
        var side = 2 * (corner + ShadowReach) + 1;
        using var surface = SKSurface.Create(new SKImageInfo(side, side));
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, ShadowBlur);
        using var paint = new SKPaint { IsAntialias = true, MaskFilter = blur };
        var body = SKRect.Inflate(new SKRect(0, 0, side, side), -ShadowReach, -ShadowReach);
        surface.Canvas.DrawRoundRect(body, corner, corner, paint);
        return surface.Snapshot();
    }

    void PaintGloss(SKCanvas canvas, SKRect rect, float corner, Color color)
    {
        m_paint.Color = color;
        if (corner >= rect.Width * 0.45f)
        {
            // On a ball the light is an arc.
            var thickness = corner * 0.13f;
            var arc = SKRect.Inflate(rect, -corner * 0.24f, -corner * 0.24f);
            (m_paint.Style, m_paint.StrokeWidth, m_paint.StrokeCap) = (SKPaintStyle.Stroke, thickness, SKStrokeCap.Round);
            canvas.DrawArc(arc, 205, 85, false, m_paint);
            m_paint.Style = SKPaintStyle.Fill;
            return;
        }

        // Rounder below than the body is above, so the body's own corners cut it.
        const float inset = 6;
        var (inner, height) = (SKRect.Inflate(rect, -inset, -inset), rect.Height * 0.36f);
        m_inner.SetRect(inner, corner - inset, corner - inset);
        canvas.Save();
        canvas.ClipRoundRect(m_inner, antialias: true);
        inner.Bottom = inner.Top + height;
        inner.Top -= height;
        canvas.DrawRoundRect(inner, height * 0.6f, height * 0.6f, m_paint);
        canvas.Restore();
    }

    void PaintBody(SKCanvas canvas, Plate plate, SKRect rect, float corner, Color shade)
    {
        if (plate.Middle == null && plate.Bottom == null)
        {
            m_paint.Color = plate.Top * shade;
            canvas.DrawRoundRect(rect, corner, corner, m_paint);
            return;
        }

        if (!m_blends.TryGetValue(plate, out var blend))
        {
            if (m_blends.Count == MostBlends) ForgetBlends();
            m_blends[plate] = blend = MakeBlend(plate);
        }

        m_paint.Color = Color.White.WithAlpha(shade.A);
        m_paint.Shader = blend;
        m_paint.ColorFilter = Tint(shade.WithAlpha(1));
        canvas.Save();
        canvas.Translate(0, rect.Top);
        canvas.Scale(1, rect.Height);
        canvas.DrawRoundRect(new SKRect(rect.Left, 0, rect.Right, 1), corner, corner / rect.Height, m_paint);
        canvas.Restore();
        m_paint.Shader = null;
        m_paint.ColorFilter = null;
    }

    /// <summary>The last one is kept, because neighbours mostly share it.</summary>
    SKColorFilter? Tint(Color color)
    {
        if (color == Color.White) return null;
        if (color == m_tintColor) return m_tint;
        m_tint?.Dispose();
        m_tintColor = color;
        return m_tint = SKColorFilter.CreateBlendMode(color, SKBlendMode.Modulate);
    }

    /// <summary>One column of pixels: looking colours up costs half as much as blending them anew for each pixel of a screen.</summary>
    static SKShader MakeBlend(Plate plate)
    {
        var bottom = plate.Bottom ?? plate.Top;
        var middle = plate.Middle ?? Color.Blend(plate.Top, bottom, 0.5f);
        using var column = new SKBitmap(new SKImageInfo(1, BlendSteps, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        for (var i = 0; i < BlendSteps; i++)
        {
            var part = 2 * (i + 0.5f) / BlendSteps;
            column.SetPixel(0, i, part < 1 ? Color.Blend(plate.Top, middle, part) : Color.Blend(middle, bottom, part - 1));
        }

        using var image = SKImage.FromBitmap(column);
        return image.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new SKSamplingOptions(SKFilterMode.Nearest),
            SKMatrix.CreateScale(1, 1f / BlendSteps));
    }
}
