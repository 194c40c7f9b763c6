namespace Engine;

/// <summary>Breaks glyphs into lines, at spaces only; a word is broken when it alone is wider than a line.</summary>
static class LineBreaker
{
    /// <returns>Whether all words stayed whole.</returns>
    public static bool Break(List<TextGlyph> glyphs, float widest, List<TextLine> lines)
    {
        lines.Clear();
        var whole = true;
        int first = 0, spaces = -1, afterSpaces = 0;
        float width = 0, widthAtSpaces = 0;
        for (var i = 0; i < glyphs.Count; i++)
        {
            var glyph = glyphs[i];
            if (glyph.Kind == GlyphKind.Space)
            {
                if (spaces < 0 || afterSpaces != i) (spaces, widthAtSpaces) = (i, width);
                afterSpaces = i + 1;
            }
            else if (glyph.Kind == GlyphKind.LineEnd)
            {
                End(i, i + 1);
                continue;
            }
            else if (width + glyph.Advance > widest && i > first)
            {
                if (widthAtSpaces > 0)
                {
                    i = afterSpaces;
                    lines.Add(new(first, spaces, widthAtSpaces));
                }
                else
                {
                    whole = false;
                    lines.Add(new(first, i, width));
                }

                Begin(i);
                i--;
                continue;
            }

            width += glyph.Advance;
        }

        End(glyphs.Count, glyphs.Count);
        return whole;

        void Begin(int at) => (first, spaces, afterSpaces, width, widthAtSpaces) = (at, -1, 0, 0, 0);

        void End(int end, int next)
        {
            lines.Add(spaces >= 0 && afterSpaces == end ? new(first, spaces, widthAtSpaces) : new(first, end, width));
            Begin(next);
        }
    }

    /// <summary>Shortens a line to make room for the sign that says so.</summary>
    public static TextLine Cut(List<TextGlyph> glyphs, TextLine line, float widest, float signWidth)
    {
        var (end, width) = (line.End, line.Width);
        while (end > line.First && (width + signWidth > widest || glyphs[end - 1].Kind == GlyphKind.Space)) width -= glyphs[--end].Advance;
        return new(line.First, end, width + signWidth, IsCut: true);
    }
}

/// <summary>A line: a range of glyphs and their width, without the spaces at its end.</summary>
readonly record struct TextLine(int First, int End, float Width, bool IsCut = false);
