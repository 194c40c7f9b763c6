using System.Text;
using HarfBuzzSharp;
using SkiaSharp;
using Buffer = HarfBuzzSharp.Buffer;

namespace Engine;

/// <summary>One weight of the typeface. Measures in parts of the letter size.</summary>
public sealed class Font : IDisposable
{
    readonly SKData m_data;
    readonly SKTypeface m_typeface;
    readonly SKFont m_drawn;
    readonly HarfBuzzSharp.Font m_shaper;
    readonly Buffer m_buffer = new();
    readonly float m_unit;

    public Font(string path)
    {
        m_data = SKData.Create(path) ?? throw new FileNotFoundException("There is no such font.", path);
        m_typeface = SKTypeface.FromData(m_data) ?? throw new InvalidDataException("This is no font.");
        m_unit = 1f / m_typeface.UnitsPerEm;
        Weight = m_typeface.FontWeight;
        m_drawn = new SKFont(m_typeface, 1000)
        {
            Edging = SKFontEdging.Antialias,
            Hinting = SKFontHinting.None,
            Subpixel = true,
            LinearMetrics = true,
        };
        CapitalHeight = m_drawn.Metrics.CapHeight / 1000;
        using var blob = new Blob(m_data.Data, (int)m_data.Size, MemoryMode.ReadOnly);
        using var face = new Face(blob, 0);
        m_shaper = new HarfBuzzSharp.Font(face);
        m_shaper.SetScale(m_typeface.UnitsPerEm, m_typeface.UnitsPerEm);
        m_shaper.SetFunctionsOpenType();
    }

    public int Weight { get; }

    public float CapitalHeight { get; }

    /// <summary>The same object each time, to be used at once.</summary>
    internal SKFont At(float size)
    {
        m_drawn.Size = size;
        return m_drawn;
    }

    /// <summary>Adds the glyphs of a piece of text, with the distances that the font's maker set between certain letters.</summary>
    internal void Shape(ReadOnlySpan<char> text, int part, float scale, List<TextGlyph> glyphs, Action<Rune> reportMissing)
    {
        if (text.IsEmpty) return;
        m_buffer.ClearContents();
        m_buffer.AddUtf16(text);
        m_buffer.GuessSegmentProperties();
        m_shaper.Shape(m_buffer);
        var infos = m_buffer.GetGlyphInfoSpan();
        var places = m_buffer.GetGlyphPositionSpan();
        var unit = m_unit * scale;
        for (var i = 0; i < infos.Length; i++)
        {
            var at = (int)infos[i].Cluster;
            if (infos[i].Codepoint == 0)
            {
                Rune.DecodeFromUtf16(text[at..], out var sign, out _);
                reportMissing(sign);
            }

            glyphs.Add(new(
                // The other one has no width: it lets long paths be broken where they should.
                text[at] is ' ' or '\u200B' ? GlyphKind.Space : GlyphKind.Letter,
                (ushort)infos[i].Codepoint,
                part,
                places[i].XAdvance * unit,
                places[i].XOffset * unit,
                -places[i].YOffset * unit));
        }
    }

    public void Dispose()
    {
        m_buffer.Dispose();
        m_shaper.Dispose();
        m_drawn.Dispose();
        m_typeface.Dispose();
        m_data.Dispose();
    }
}
