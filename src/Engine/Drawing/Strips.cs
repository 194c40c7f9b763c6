using SkiaSharp;

namespace Engine;

/// <summary>
/// Makes shapes that move but don't change from rows of coloured corners. Without a graphics card they cost far less than
/// paths, whose soft edges are worked out anew in each frame: here, a last row without colour makes an edge soft.
/// </summary>
public sealed class Strips
{
    readonly List<SKPoint> m_corners = [];
    readonly List<SKColor> m_colors = [];
    readonly List<ushort> m_triangles = [];
    int m_first;
    int m_across;

    /// <summary>The next corners belong to a new strip, with so many in each row.</summary>
    public void Begin(int across) => (m_first, m_across) = (m_corners.Count, across);

    /// <summary>Row after row, each joined to the one before.</summary>
    public void Add(float x, float y, SKColor color)
    {
        var at = m_corners.Count;
        m_corners.Add(new(x, y));
        m_colors.Add(color);
        if (at - m_first < m_across || (at - m_first) % m_across == 0) return;
        foreach (var corner in (ReadOnlySpan<int>)[at, at - 1, at - m_across, at - 1, at - m_across, at - m_across - 1]) m_triangles.Add((ushort)corner);
    }

    public SKVertices Build() => SKVertices.CreateCopy(SKVertexMode.Triangles, [.. m_corners], null, [.. m_colors], [.. m_triangles]);
}
