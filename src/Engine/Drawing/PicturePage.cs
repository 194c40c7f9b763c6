using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine;

/// <summary>One image of pixels that pictures are drawn from.</summary>
sealed class PicturePage(int width, int height) : IDisposable
{
    const int CellSize = 64;

    readonly SKImageInfo m_info = new(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);

    // Images share them: a copy would take as much again, and time whenever a picture is added.
    readonly SKData m_pixels = SKData.Create(width * height * sizeof(uint));
    SKImage? m_image;
    SKPaint? m_paint;
    volatile bool m_isReady;

    /// <summary>False while another thread still draws it.</summary>
    public bool IsReady => m_isReady;
    public bool IsGone { get; private set; }
    public long LastSeen { get; set; }

    /// <summary>Where the only picture of this page isn't clear, in pixels. Half of a line of hills is air, which costs as much as the hills.</summary>
    public IReadOnlyList<SKRectI> Seen { get; private set; } = [];

    /// <summary>Paints with the pixels of this page; new ones are taken over on the next use.</summary>
    public SKPaint Paint
    {
        get
        {
            if (m_paint != null) return m_paint;
            m_image = SKImage.FromPixels(m_info, m_pixels);
            using var shader = m_image.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new SKSamplingOptions(SKFilterMode.Linear));
            m_paint = new SKPaint { Shader = shader };
            return m_paint;
        }
    }

    /// <summary>Adds a picture to those on the page.</summary>
    public void Draw(int x, int y, SKSizeI size, Action<SKCanvas> draw)
    {
        Draw(canvas =>
        {
            canvas.Translate(x, y);
            // What goes on beyond the edge is drawn a pixel further, so that tiles meet without a seam.
            canvas.ClipRect(SKRect.Create(-1, -1, size.Width + 2, size.Height + 2));
            draw(canvas);
        });
        ForgetImage();
        m_isReady = true;
    }

    /// <summary>Draws the only picture of this page; any thread may.</summary>
    public void Fill(Action<SKCanvas> draw)
    {
        Draw(draw);
        Seen = FindSeen();
        m_isReady = true;
    }

    public void Dispose()
    {
        IsGone = true;
        ForgetImage();
        // Another thread may still be drawing: then the last one to hold the pixels lets them go.
        if (m_isReady) m_pixels.Dispose();
    }

    void Draw(Action<SKCanvas> draw)
    {
        using var surface = SKSurface.Create(m_info, m_pixels.Data);
        if (!m_isReady) surface.Canvas.Clear();
        draw(surface.Canvas);
    }

    List<SKRectI> FindSeen()
    {
        var pieces = new List<SKRectI>();
        for (var top = 0; top < height; top += CellSize)
        {
            var bottom = Math.Min(top + CellSize, height);
            for (var left = 0; left < width; left += CellSize)
            {
                if (IsClear(left, top)) continue;
                var start = left;
                while (left + CellSize < width && !IsClear(left + CellSize, top)) left += CellSize;
                var right = Math.Min(left + CellSize, width);
                var above = pieces.FindIndex(piece => piece.Left == start && piece.Right == right && piece.Bottom == top);
                if (above < 0) pieces.Add(new(start, top, right, bottom));
                else pieces[above] = pieces[above] with { Bottom = bottom };
            }
        }

        return pieces;
    }

    /// <summary>Also looks at the next pixels around the cell, which smooth scaling mixes in.</summary>
    bool IsClear(int left, int top)
    {
        var pixels = MemoryMarshal.Cast<byte, uint>(m_pixels.Span);
        var (start, end) = (Math.Max(left - 1, 0), Math.Min(left + CellSize + 1, width));
        for (var y = Math.Max(top - 1, 0); y < Math.Min(top + CellSize + 1, height); y++)
        {
            if (pixels[(y * width + start)..(y * width + end)].ContainsAnyExcept(0u)) return false;
        }

        return true;
    }

    void ForgetImage()
    {
        m_paint?.Dispose();
        m_image?.Dispose();
        (m_paint, m_image) = (null, null);
    }
}
