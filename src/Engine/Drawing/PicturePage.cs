using SkiaSharp;

namespace Engine;

/// <summary>One image of pixels that pictures are drawn from.</summary>
sealed class PicturePage(int width, int height, bool isShared) : IDisposable
{
    readonly SKBitmap m_bitmap = new(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
    SKImage? m_image;
    SKPaint? m_paint;

    public bool IsShared => isShared;
    public bool IsGone { get; private set; }
    public long LastSeen { get; set; }

    /// <summary>Paints with the pixels of this page; new ones are taken over on the next use.</summary>
    public SKPaint Paint
    {
        get
        {
            if (m_paint != null) return m_paint;
            m_image = SKImage.FromBitmap(m_bitmap);
            using var shader = m_image.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new SKSamplingOptions(SKFilterMode.Linear));
            m_paint = new SKPaint { Shader = shader };
            return m_paint;
        }
    }

    public void Draw(int x, int y, SKSizeI size, Action<SKCanvas> draw)
    {
        using var canvas = new SKCanvas(m_bitmap);
        canvas.Translate(x, y);
        canvas.ClipRect(SKRect.Create(size.Width, size.Height));
        draw(canvas);
        canvas.Flush();
        ForgetImage();
    }

    public void Dispose()
    {
        IsGone = true;
        ForgetImage();
        m_bitmap.Dispose();
    }

    void ForgetImage()
    {
        m_paint?.Dispose();
        m_image?.Dispose();
        (m_paint, m_image) = (null, null);
    }
}
