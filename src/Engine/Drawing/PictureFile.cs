using SkiaSharp;
using Svg.Skia;

namespace Engine;

/// <summary>Reads a drawn (SVG) or painted picture file as an image of pixels.</summary>
static class PictureFile
{
    public static SKImage Read(string path, float pixelHeight)
    {
        if (!path.EndsWith(".svg", StringComparison.OrdinalIgnoreCase))
        {
            return SKImage.FromEncodedData(path) ?? throw new InvalidDataException("This is no picture.");
        }

        using var svg = new SKSvg();
        var picture = svg.Load(path) ?? throw new InvalidDataException("This is no picture.");
        var frame = picture.CullRect;
        var scale = pixelHeight / frame.Height;
        var matrix = SKMatrix.CreateScale(scale, scale).PreConcat(SKMatrix.CreateTranslation(-frame.Left, -frame.Top));
        return SKImage.FromPicture(picture, new SKSizeI((int)MathF.Ceiling(frame.Width * scale), (int)MathF.Ceiling(pixelHeight)), matrix);
    }
}
