using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>
/// A text broken into lines, ready to be drawn. Marks: &lt;color=#rrggbb&gt;, &lt;size=40&gt; or &lt;size=120%&gt;,
/// &lt;b&gt;, &lt;u&gt;, &lt;link=name&gt;, each until its end mark; &lt;br&gt; and &lt;sprite=3&gt;.
/// </summary>
public sealed class TextLayout
{
    readonly TextStyle m_style;
    readonly TextInk m_ink;
    readonly TextShapes m_shapes;
    readonly SKRect m_reach;
    readonly SKMaskFilter? m_softness;
    SKShader? m_blend;
    Color m_blendShade;

    /// <summary>No width or height above zero means no limit.</summary>
    public TextLayout(string text, TextStyle style, float maxWidth = 0, float maxHeight = 0)
    {
        var runtime = Runtime.Current;
        m_style = style;
        m_ink = runtime.Managers.Get<TextInk>();
        var composer = new TextComposer(text, style, maxWidth, maxHeight, runtime);
        var width = 0f;
        foreach (var line in composer.Lines) width = MathF.Max(width, line.Width);
        m_shapes = new(composer, style, runtime, width);
        LetterSize = composer.Size;
        LineCount = composer.Lines.Count;
        Fits = composer.Fits;
        Size = new((width + 2 * style.OutlineWidth) * LetterSize, composer.HeightOfAll() * LetterSize);

        var drop = style.Drop.A > 0 ? style.DropDistance + 3 * style.DropSoftness : 0;
        m_reach = new(0, 0, Size.X, Size.Y);
        m_reach.Inflate((0.3f + drop) * LetterSize, (0.3f + drop) * LetterSize);
        if (drop > 0 && style.DropSoftness > 0) m_softness = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, style.DropSoftness * LetterSize);
    }

    /// <summary>The room it takes, with its outline.</summary>
    public Vector2 Size { get; }

    /// <summary>The size of its letters, which is smaller than the style's if they had to shrink.</summary>
    public float LetterSize { get; }

    public int LineCount { get; }

    /// <summary>False when, even at the smallest size, a word was broken or the end cut off.</summary>
    public bool Fits { get; }

    /// <summary>The name of the link at a point, measured like <see cref="Draw"/>, or none.</summary>
    public string? LinkAt(Vector2 point)
    {
        foreach (var (place, name) in m_shapes.Links)
        {
            if (place.Contains(point.X, point.Y)) return name;
        }

        return null;
    }

    /// <summary>Draws it below and to the right of a point; y grows downwards.</summary>
    public void Draw(SKCanvas canvas, Vector2 topLeft, Color shade)
    {
        if (shade.A <= 0) return;
        var before = canvas.Save();
        canvas.Translate(topLeft.X, topLeft.Y);
        // The outline lies below the letters and must not shine through them while they fade.
        if (shade.A < 1 && (m_style.OutlineWidth > 0 || m_style.Drop.A > 0))
        {
            m_ink.Layer.ColorF = new(1, 1, 1, shade.A);
            canvas.SaveLayer(m_reach, m_ink.Layer);
            shade = shade.WithAlpha(1);
        }

        if (m_style.Drop.A > 0) DrawDrop(canvas, shade);
        if (m_style.OutlineWidth > 0) DrawBelow(canvas, m_style.Outline * shade);
        DrawFaces(canvas, shade);
        canvas.RestoreToCount(before);
    }

    void DrawDrop(SKCanvas canvas, Color shade)
    {
        canvas.Translate(0, m_style.DropDistance * LetterSize);
        m_ink.Outline.MaskFilter = m_softness;
        DrawBelow(canvas, m_style.Drop * shade);
        m_ink.Outline.MaskFilter = null;
        canvas.Translate(0, -m_style.DropDistance * LetterSize);
    }

    void DrawBelow(SKCanvas canvas, Color color)
    {
        var paint = m_ink.Outline;
        paint.ColorF = color;
        paint.StrokeWidth = 2 * m_style.OutlineWidth * LetterSize;
        foreach (var (place, _) in m_shapes.Underlines) canvas.DrawRect(place, paint);
        foreach (var (letters, _) in m_shapes.Letters) canvas.DrawText(letters, 0, 0, paint);
    }

    void DrawFaces(SKCanvas canvas, Color shade)
    {
        var paint = m_ink.Face;
        foreach (var (place, color) in m_shapes.Underlines)
        {
            paint.ColorF = (color ?? m_style.Face) * shade;
            canvas.DrawRect(place, paint);
        }

        foreach (var (letters, color) in m_shapes.Letters)
        {
            paint.ColorF = (color ?? m_style.Face) * shade;
            if (color == null && m_style.FaceBelow is { } below) paint.Shader = BlendFor(below, shade);
            canvas.DrawText(letters, 0, 0, paint);
            paint.Shader = null;
        }

        paint.ColorF = new(1, 1, 1, shade.A);
        foreach (var (place, image) in m_shapes.Pictures)
            canvas.DrawImage(image, place, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear), paint);
    }

    SKShader BlendFor(Color below, Color shade)
    {
        if (m_blend != null && m_blendShade == shade) return m_blend;
        m_blend?.Dispose();
        m_blendShade = shade;
        var line = TextComposer.LineHeight * m_style.LineSpacing * LetterSize;
        var top = TextComposer.LineHeight * LetterSize - line;
        // From the top of the capitals to their foot, and the same again on each line.
        return m_blend = SKShader.CreateLinearGradient(
            new(0, top), new(0, top + line),
            [m_style.Face * shade, below * shade], null, [0.22f, 0.78f], SKShaderTileMode.Repeat);
    }
}
