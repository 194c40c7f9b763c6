using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>A drawn (SVG) or painted picture file, made into pixels once for each size at which it is shown.</summary>
public sealed class Picture
{
    // Each size class is a quarter larger than the one before: sharp, and growing creatures seldom need a new one.
    const float ClassStep = 1.25f;
    const float SmallestHeight = 8;

    // Pixels of up to twice the size still shrink smoothly, so nothing new is made for them.
    const int LargerSteps = 2;

    // More than this in one direction is too much for some graphics cards.
    const float LongestSide = 4096;

    static readonly SKSamplingOptions s_shrinking = new(SKFilterMode.Linear, SKMipmapMode.Linear);
    static readonly SKSamplingOptions s_growing = new(SKCubicResampler.Mitchell);

    readonly SKPicture? m_drawing;
    readonly SKImage? m_painting;
    readonly SKRect m_frame;
    readonly int m_largestStep;
    readonly Dictionary<int, PictureRegion> m_regions = [];

    /// <summary>Something drawn by code, as large as the area it covers.</summary>
    public Picture(SKPicture drawing, SKRect area)
    {
        (m_drawing, m_frame) = (drawing, area);
        m_largestStep = LargestStep();
    }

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
        m_largestStep = LargestStep();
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
        var step = Math.Max(0, (int)MathF.Ceiling(MathF.Log(Math.Max(pixelHeight, SmallestHeight) / SmallestHeight, ClassStep) - 0.01f));
        step = Math.Min(step, m_largestStep);
        for (var larger = 0; larger <= LargerSteps; larger++)
        {
            if (m_regions.TryGetValue(step + larger, out var region) && region.IsReady) return region;
        }

        return Make(step, store);
    }

    PictureRegion Make(int step, PictureStore store)
    {
        var standIn = Nearest(step);
        var isOnItsWay = m_regions.TryGetValue(step, out var made) && made.IsAlive;
        if (isOnItsWay && standIn.IsReady) return standIn;
        var height = MathF.Ceiling(SmallestHeight * MathF.Pow(ClassStep, step));
        var size = new SKSizeI(Math.Max(1, (int)MathF.Round(height * Aspect)), (int)height);
        made = store.Add(size, canvas => Draw(canvas, size), canWait: standIn.IsReady);
        m_regions[step] = made;
        return made.IsReady ? made : standIn;
    }

    /// <summary>The pixels of the most similar size, or none.</summary>
    PictureRegion Nearest(int step)
    {
        var (nearest, distance) = (default(PictureRegion), int.MaxValue);
        foreach (var (other, region) in m_regions)
        {
            if (region.IsReady && Math.Abs(other - step) < distance) (nearest, distance) = (region, Math.Abs(other - step));
        }

        return nearest;
    }

    /// <summary>Draws it into a rectangle of the canvas; for what isn't drawn each frame.</summary>
    public void Draw(SKCanvas canvas, SKRect area)
    {
        canvas.Save();
        canvas.Translate(area.Left, area.Top);
        canvas.Scale(area.Width / m_frame.Width, area.Height / m_frame.Height);
        canvas.Translate(-m_frame.Left, -m_frame.Top);
        if (m_drawing != null) canvas.DrawPicture(m_drawing);
        else canvas.DrawImage(m_painting, 0, 0, area.Height < m_frame.Height ? s_shrinking : s_growing);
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

    int LargestStep() => Math.Max(0, (int)MathF.Log(LongestSide / Math.Max(1, Aspect) / SmallestHeight, ClassStep));
}
