/*
 * Turns a marked text into glyphs and lines and settles the size at which they are drawn. The
 * constructor does this in a fixed order: parts come first, glyphs point into them by index, Fit
 * breaks the glyphs at one size after another, and Balance may then even out the lines. Widths are
 * parts of the size, so the glyphs are shaped once and only the limits change with the size tried.
 * Each break refills m_lines, which therefore holds the latest result, and TextShapes places that.
 */
namespace Engine;

/// <summary>Finds the glyphs of a text, its lines, and the largest size at which they fit.</summary>
sealed class TextComposer
{
    /// <summary>From one line to the next, with room for accents and descenders.</summary>
    public const float LineHeight = 1.2f;

    public const float PictureHeight = 1.1f;

    // Sizes between these steps would only fill the caches of drawn letters.
    const float SizeStep = 0.5f;

    // A text that is given exactly the room it asked for must break into the same lines again.
    const float Tolerance = 0.001f;

    readonly TextStyle m_style;
    readonly List<TextPart> m_parts = [];
    readonly List<TextGlyph> m_glyphs = [];
    readonly List<TextLine> m_lines = [];
    readonly float m_maxWidth;
    readonly float m_maxHeight;

    public TextComposer(string text, TextStyle style, float maxWidth, float maxHeight, Runtime runtime)
    {
        m_style = style;
        m_maxWidth = maxWidth > 0 ? maxWidth : float.PositiveInfinity;
        m_maxHeight = maxHeight > 0 ? maxHeight : float.PositiveInfinity;
        TextMarks.Parse(text, style.Size, m_parts);
        for (var i = 0; i < m_parts.Count; i++) AddGlyphs(text, i, runtime);
        Fit(runtime);
        Balance();
    }

    public List<TextPart> Parts => m_parts;
    public List<TextGlyph> Glyphs => m_glyphs;
    public List<TextLine> Lines => m_lines;

    /// <summary>What ends a line that was cut.</summary>
    public List<TextGlyph> CutSign { get; } = [];

    public float Size { get; private set; }

    /// <summary>Whether nothing had to be cut and no word broken.</summary>
    public bool Fits { get; private set; }

    /// <summary>How high a line is, in parts of the size: its largest letters count.</summary>
    public float HeightOf(TextLine line)
    {
        // Stays 0 for a line without glyphs, which then counts as scale 1. Scales 1 and 1.5 in one
        // line give 1.2 * 1.5 = 1.8.
        var largest = 0f;
        for (var i = line.First; i < line.End; i++) largest = MathF.Max(largest, m_parts[m_glyphs[i].Part].Look.Scale);
        return LineHeight * (largest > 0 ? largest : 1);
    }

    /// <summary>
    /// Shaping and drawing a part both ask here, because a glyph's id means something only in the
    /// font it came from.
    /// </summary>
    public static FontWeight WeightOf(TextLook look, TextStyle style) => look.Bold ? FontWeight.Black : style.Weight;

    void AddGlyphs(string text, int index, Runtime runtime)
    {
        var part = m_parts[index];
        if (part.Picture >= 0)
        {
            var picture = runtime.TextPictures.Get(part.Picture);
            // A picture that isn't found leaves no glyph, and TextShapes relies on that. One twice
            // as wide as high advances 2.2 at scale 1.
            if (picture != null) m_glyphs.Add(new(GlyphKind.Picture, 0, index, PictureHeight * part.Look.Scale * picture.Width / picture.Height));
            return;
        }

        if (part.Picture == TextPart.LineEnd)
        {
            m_glyphs.Add(new(GlyphKind.LineEnd, 0, index, 0));
            return;
        }

        var letters = text.AsSpan(part.Start, part.Length);
        while (true)
        {
            var end = letters.IndexOf('\n');
            // "a\r\nb" gives a, a line end and b: the \r must not reach the font.
            var line = (end < 0 ? letters : letters[..end]).TrimEnd('\r');
            runtime.Fonts.Get(WeightOf(part.Look, m_style))?.Shape(line, index, part.Look.Scale, m_glyphs, runtime.Fonts.ReportMissing);
            if (end < 0) return;
            m_glyphs.Add(new(GlyphKind.LineEnd, 0, index, 0));
            letters = letters[(end + 1)..];
        }
    }

    void Fit(Runtime runtime)
    {
        Size = m_style.Size;
        Fits = BreakAt(Size);
        if (Fits) return;

        var smallest = MathF.Min(m_style.SmallestSize ?? m_style.Size / 2, m_style.Size);
        // Both count steps above the smallest size: 0 and 32 for sizes from 16 to 32, so 24 is
        // tried first. The upper end stands for the full size, which has just failed; the lower
        // end is not tried before the loop is over.
        var (fitting, tooLarge) = (0, (int)MathF.Ceiling((m_style.Size - smallest) / SizeStep));
        while (fitting + 1 < tooLarge)
        {
            var middle = (fitting + tooLarge) / 2;
            if (BreakAt(smallest + middle * SizeStep)) fitting = middle;
            else tooLarge = middle;
        }

        Size = smallest + fitting * SizeStep;
        // The last size tried may have been too large, so the lines must be made again for the
        // chosen one.
        Fits = BreakAt(Size);
        if (!Fits) Cut(runtime);
    }

    /// <summary>
    /// The outline takes room on both sides: 320 wide at size 32 with an outline of 0.09 leaves 10
    /// - 0.18, plus the tolerance.
    /// </summary>
    float WidestAt(float size) => m_maxWidth / size - 2 * m_style.OutlineWidth + Tolerance;

    bool BreakAt(float size)
    {
        var widest = WidestAt(size);
        var fits = LineBreaker.Break(m_glyphs, m_style.Wrap ? widest : float.PositiveInfinity, m_lines);
        // Without wrapping the breaker knows no limit, so the widths are checked here.
        foreach (var line in m_lines) fits &= line.Width <= widest;
        return fits && !IsTooHigh(size);
    }

    bool IsTooHigh(float size) => m_lines.Count > m_style.MostLines || HeightOfAll() > m_maxHeight / size + Tolerance;

    public float HeightOfAll()
    {
        var height = 0f;
        for (var i = 0; i < m_lines.Count; i++) height += HeightOf(m_lines[i]) * (i == 0 ? 1 : m_style.LineSpacing);
        return height;
    }

    void Cut(Runtime runtime)
    {
        // Kept from before lines are dropped: a lower count afterwards means that the last line
        // lacks its rest and needs the sign, even if it is narrow enough. One line stays, however
        // high.
        var count = m_lines.Count;
        while (m_lines.Count > 1 && IsTooHigh(Size)) m_lines.RemoveAt(m_lines.Count - 1);
        runtime.Fonts.Get(m_style.Weight)?.Shape("…", 0, 1, CutSign, runtime.Fonts.ReportMissing);
        var signWidth = CutSign.Sum(glyph => glyph.Advance);
        var widest = WidestAt(Size);
        for (var i = 0; i < m_lines.Count; i++)
        {
            var lacksRest = i == m_lines.Count - 1 && m_lines.Count < count;
            if (lacksRest || m_lines[i].Width > widest) m_lines[i] = LineBreaker.Cut(m_glyphs, m_lines[i], widest, signWidth);
        }
    }

    /// <summary>Makes centred lines about equally long, without adding one.</summary>
    void Balance()
    {
        // Breaking again would undo a cut, so only texts that fit get past this.
        if (!Fits || !m_style.Wrap || m_style.Alignment != TextAlignment.Center || m_lines.Count is 1 or > 4) return;
        var count = m_lines.Count;
        var (narrow, wide) = (0f, m_lines.Max(line => line.Width) + Tolerance);
        while (wide - narrow > 0.1f)
        {
            var middle = (narrow + wide) / 2;
            if (LineBreaker.Break(m_glyphs, middle, m_lines) && m_lines.Count == count) wide = middle;
            else narrow = middle;
        }

        // The last width tried may have failed, while wide still keeps the count.
        LineBreaker.Break(m_glyphs, wide, m_lines);
    }
}
