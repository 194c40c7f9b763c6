using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>Collects tinted four-cornered pieces of one page, to draw them in as few calls as possible.</summary>
sealed class QuadBatch
{
    const int Most = 1024;

    // The drawing library takes whole arrays only, so there are some for each power of two.
    readonly Portion[] m_portions = [.. Enumerable.Range(0, BitOperations.Log2(Most) + 1).Select(power => new Portion(1 << power))];
    readonly SKPoint[] m_places = new SKPoint[4 * Most];
    readonly SKPoint[] m_pixels = new SKPoint[4 * Most];
    readonly SKColor[] m_colors = new SKColor[4 * Most];
    PicturePage? m_page;
    int m_count;

    /// <summary>The corners in the order upper left, upper right, lower right, lower left.</summary>
    public void Add(SKCanvas canvas, in PictureRegion region, Rect part, ReadOnlySpan<Vector2> corners, Color tint)
    {
        if (m_page != region.Page || m_count == Most) Flush(canvas);
        m_page = region.Page;
        var at = m_count++ * 4;
        SKColor color = tint;
        for (var i = 0; i < 4; i++)
        {
            m_places[at + i] = new(corners[i].X, corners[i].Y);
            m_colors[at + i] = color;
        }

        var (left, right) = (region.X + region.Width * part.Min.X, region.X + region.Width * part.Max.X);
        var (top, bottom) = (region.Y + region.Height * (1 - part.Max.Y), region.Y + region.Height * (1 - part.Min.Y));
        m_pixels[at] = new(left, top);
        m_pixels[at + 1] = new(right, top);
        m_pixels[at + 2] = new(right, bottom);
        m_pixels[at + 3] = new(left, bottom);
    }

    public void Flush(SKCanvas canvas)
    {
        if (m_count == 0) return;
        canvas.ResetMatrix();
        // The smallest that holds all.
        m_portions[BitOperations.Log2((uint)m_count * 2 - 1)].Draw(canvas, m_places, m_pixels, m_colors, m_count, m_page!.Paint);
        m_count = 0;
    }

    sealed class Portion
    {
        readonly SKPoint[] m_places;
        readonly SKPoint[] m_pixels;
        readonly SKColor[] m_colors;
        readonly ushort[] m_corners;

        public Portion(int length)
        {
            m_places = new SKPoint[length * 4];
            m_pixels = new SKPoint[length * 4];
            m_colors = new SKColor[length * 4];
            m_corners = new ushort[length * 6];
            ReadOnlySpan<int> order = [0, 1, 2, 0, 2, 3];
            for (var i = 0; i < m_corners.Length; i++) m_corners[i] = (ushort)(i / 6 * 4 + order[i % 6]);
        }

        public void Draw(SKCanvas canvas, SKPoint[] places, SKPoint[] pixels, SKColor[] colors, int count, SKPaint paint)
        {
            Array.Copy(places, m_places, count * 4);
            Array.Copy(pixels, m_pixels, count * 4);
            Array.Copy(colors, m_colors, count * 4);
            // Empty pieces fill the rest, where the others are: the library looks at what overlaps.
            Array.Fill(m_places, m_places[0], count * 4, m_places.Length - count * 4);
            using var vertices = SKVertices.CreateCopy(SKVertexMode.Triangles, m_places, m_pixels, m_colors, m_corners);
            canvas.DrawVertices(vertices, SKBlendMode.Modulate, paint);
        }
    }
}
