using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>A drawn (SVG) or painted picture file, made into pixels once for each size at which it is shown.</summary>
public sealed class Picture
{
    // Each size class is a quarter larger than the one before: sharp, and growing creatures seldom need a new one.
    const float ClassStep = 1.25f;

    readonly SKPicture? m_drawing;
    readonly SKImage? m_painting;
    readonly SKRect m_frame;
    readonly Dictionary<int, PictureRegion> m_regions = [];

    /// <summary>Something drawn by code, as large as the area it covers.</summary>
    public Picture(SKPicture drawing, SKRect area) => (m_drawing, m_frame) = (drawing, area);

    internal Picture(string file)
    {
        if (PictureFile.IsDrawing(file))
        {
            m_drawing = PictureFile.ReadDrawing(file);
            m_frame = m_drawing.CullRect;
        }
        else
        {
            m_painting = PictureFile.ReadPainting(file);
            m_frame = SKRect.Create(m_painting.Width, m_painting.Height);
        }

        if (m_frame.Width <= 0 || m_frame.Height <= 0) throw new InvalidDataException("The picture is empty.");
    }

    /// <summary>The picture in this file below the assets folder; a missing or broken one is reported once and gives none.</summary>
    public static Picture? At(string path) => Runtime.Current.Resources.Get(path, Read);

    /// <summary>For <see cref="Resources.Get"/>, on any thread.</summary>
    public static Picture Read(string file) => new(file);

    /// <summary>Its size as drawn, in the file's own units.</summary>
    public Vector2 Size => new(m_frame.Width, m_frame.Height);

    public float Aspect => m_frame.Width / m_frame.Height;

    /// <summary>The pixels for a picture shown this high.</summary>
    internal PictureRegion RegionFor(float pixelHeight, PictureStore store)
    {
        var step = Math.Max(0, (int)MathF.Ceiling(MathF.Log(Math.Max(pixelHeight, 8) / 8, ClassStep) - 0.01f));
        if (m_regions.TryGetValue(step, out var region) && region.IsAlive) return region;
        var height = MathF.Ceiling(8 * MathF.Pow(ClassStep, step));
        var size = new SKSizeI(Math.Max(1, (int)MathF.Round(height * Aspect)), (int)height);
        region = store.Add(size, canvas => Draw(canvas, size));
        m_regions[step] = region;
        return region;
    }

    /// <summary>Draws it into a rectangle of the canvas; for what isn't drawn each frame.</summary>
    public void Draw(SKCanvas canvas, SKRect area)
    {
        canvas.Save();
        canvas.Translate(area.Left, area.Top);
        canvas.Scale(area.Width / m_frame.Width, area.Height / m_frame.Height);
        canvas.Translate(-m_frame.Left, -m_frame.Top);
        if (m_drawing != null) canvas.DrawPicture(m_drawing);
        else canvas.DrawImage(m_painting, 0, 0, new SKSamplingOptions(SKCubicResampler.Mitchell));
        canvas.Restore();
    }

    /// <summary>An image of its own, for those who draw without a painter.</summary>
    public SKImage ToImage(float pixelHeight)
    {
        var size = new SKSizeI(Math.Max(1, (int)MathF.Round(pixelHeight * Aspect)), (int)pixelHeight);
        using var surface = SKSurface.Create(new SKImageInfo(size.Width, size.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        Draw(surface.Canvas, size);
        return surface.Snapshot();
    }

    void Draw(SKCanvas canvas, SKSizeI size) => Draw(canvas, SKRect.Create(size.Width, size.Height));
}
