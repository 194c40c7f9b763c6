/*
 * Turns the lines of a finished TextComposer into things that can be drawn: letters, underlines,
 * pictures and link areas. The constructor walks down the lines, Place splits each into runs of
 * one part, and PlacePart moves x along while it fills the lists. Parts of the size become real
 * lengths here, by multiplying with the composer's size. Letters gather in one builder per colour
 * and become blobs only after the last line.
 */
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine;

/// <summary>Everything of a composed text at its final place, from its upper left corner, y downwards.</summary>
sealed class TextShapes
{
    // Where no font could be read, pictures still stand in their lines.
    const float UsualCapitalHeight = 0.7f;

    readonly TextComposer m_composer;
    readonly TextStyle m_style;
    readonly Runtime m_runtime;
    readonly List<(Color? color, SKTextBlobBuilder letters)> m_builders = [];
    /// <summary>
    /// Scratch lists that PlacePart clears and fills again for each run.
    /// </summary>
    readonly List<ushort> m_ids = [];
    readonly List<SKPoint> m_points = [];

    public TextShapes(TextComposer composer, TextStyle style, Runtime runtime, float width)
    {
        (m_composer, m_style, m_runtime) = (composer, style, runtime);
        var capitals = runtime.Fonts.Get(style.Weight)?.CapitalHeight ?? UsualCapitalHeight;
        var size = composer.Size;
        var bottom = 0f;
        for (var i = 0; i < composer.Lines.Count; i++)
        {
            var line = composer.Lines[i];
            var height = composer.HeightOf(line);
            // Adds up just as HeightOfAll does, so that the lines end where the measured height
            // ends. With capitals of 0.7, a first line at scale 1 has its bottom at 1.2 and its
            // baseline at 1.2 - 0.6 + 0.35 = 0.95.
            bottom += height * (i == 0 ? 1 : style.LineSpacing);
            // Capitals stand in the middle of their line, whatever the font says about its own height.
            var baseline = bottom - height / 2 + capitals / 2 * height / TextComposer.LineHeight;
            var rest = width - line.Width;
            var left = style.Alignment switch { TextAlignment.Left => 0, TextAlignment.Center => rest / 2, _ => rest };
            Place(line, (left + style.OutlineWidth) * size, baseline * size);
        }

        foreach (var (color, builder) in m_builders)
        {
            if (builder.Build() is { } letters) Letters.Add((letters, color));
            builder.Dispose();
        }
    }

    /// <summary>One piece for each colour; none means the colour of the style.</summary>
    public List<(SKTextBlob blob, Color? color)> Letters { get; } = [];
    public List<(SKRect place, Color? color)> Underlines { get; } = [];
    public List<(SKRect place, SKImage image)> Pictures { get; } = [];
    public List<(SKRect place, string name)> Links { get; } = [];

    void Place(TextLine line, float x, float baseline)
    {
        var glyphs = CollectionsMarshal.AsSpan(m_composer.Glyphs)[line.First..line.End];
        while (!glyphs.IsEmpty)
        {
            var count = 1;
            while (count < glyphs.Length && glyphs[count].Part == glyphs[0].Part) count++;
            // x goes by reference, so the next run, or the cut sign, starts where this one ended.
            PlacePart(glyphs[..count], ref x, baseline);
            glyphs = glyphs[count..];
        }

        if (line.IsCut) PlacePart(CollectionsMarshal.AsSpan(m_composer.CutSign), ref x, baseline);
    }

    void PlacePart(ReadOnlySpan<TextGlyph> glyphs, ref float x, float baseline)
    {
        if (glyphs.IsEmpty) return;
        var part = m_composer.Parts[glyphs[0].Part];
        var look = part.Look;
        var size = m_composer.Size;
        var left = x;
        m_ids.Clear();
        m_points.Clear();
        foreach (var glyph in glyphs)
        {
            m_ids.Add(glyph.Id);
            // A glyph's own offset shifts only its drawing; the advance alone moves the following
            // ones.
            m_points.Add(new(x + glyph.X * size, baseline + glyph.Y * size));
            x += glyph.Advance * size;
        }

        var font = m_runtime.Fonts.Get(TextComposer.WeightOf(look, m_style));
        // Half the height of this part's capitals above the baseline. Pictures and link areas are
        // centred on it, so they line up with letters of the same scale.
        var middle = baseline - (font?.CapitalHeight ?? UsualCapitalHeight) / 2 * look.Scale * size;
        if (glyphs[0].Kind == GlyphKind.Picture)
        {
            var half = TextComposer.PictureHeight / 2 * look.Scale * size;
            // The glyph exists only because AddGlyphs found this picture. Its advance came from
            // the same height and the picture's proportions, so the image isn't distorted.
            Pictures.Add((new(left, middle - half, x, middle + half), m_runtime.TextPictures.Get(part.Picture)!));
        }
        else
        {
            BuilderFor(look.Color).AddPositionedRun(CollectionsMarshal.AsSpan(m_ids), font!.At(size * look.Scale), CollectionsMarshal.AsSpan(m_points));
            var thick = 0.07f * look.Scale * size;
            // At size 32 and scale 1 the line reaches from 3.36 to 5.6 below the baseline.
            if (look.Underlined) Underlines.Add((new(left, baseline + 1.5f * thick, x, baseline + 2.5f * thick), look.Color));
        }

        var halfLine = TextComposer.LineHeight / 2 * look.Scale * size;
        // A link with several parts or lines gets several areas with the same name.
        if (look.Link != null) Links.Add((new(left, middle - halfLine, x, middle + halfLine), look.Link));
    }

    SKTextBlobBuilder BuilderFor(Color? color)
    {
        foreach (var (known, builder) in m_builders)
        {
            // Null equals null, so letters without a colour of their own share a builder too.
            if (known == color) return builder;
        }

        m_builders.Add((color, new()));
        return m_builders[^1].letters;
    }
}
