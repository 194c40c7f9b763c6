using System.Text;

namespace Engine;

/// <summary>The fonts that travel with the game; no others are ever used.</summary>
public sealed class Fonts(Resources resources, Log log) : IDisposable
{
    const string Folder = "Fonts";

    readonly HashSet<Rune> m_missing = [];
    Font[]? m_fonts;

    /// <summary>The font that comes nearest to a weight, or none when there are no fonts at all.</summary>
    public Font? Get(FontWeight weight)
    {
        m_fonts ??= Load();
        Font? nearest = null;
        foreach (var font in m_fonts)
        {
            if (nearest == null || Math.Abs(font.Weight - (int)weight) < Math.Abs(nearest.Weight - (int)weight)) nearest = font;
        }

        return nearest;
    }

    /// <summary>Says once for each sign that no font can show it.</summary>
    internal void ReportMissing(Rune sign)
    {
        if (m_missing.Add(sign)) log.Warn($"The fonts have no sign U+{sign.Value:X4} ({sign}).");
    }

    public void Dispose()
    {
        foreach (var font in m_fonts ?? []) font.Dispose();
        m_fonts = [];
    }

    Font[] Load()
    {
        var folder = resources.FullPath(Folder);
        Font[] fonts = Directory.Exists(folder)
            ? [.. Directory.GetFiles(folder, "*.ttf").Order(StringComparer.Ordinal)
                .Select(file => resources.Get(Path.Combine(Folder, Path.GetFileName(file)), path => new Font(path)))
                .OfType<Font>()]
            : [];
        if (fonts.Length == 0) log.Error($"There are no fonts in \"{folder}\": texts stay invisible.");
        return fonts;
    }
}
