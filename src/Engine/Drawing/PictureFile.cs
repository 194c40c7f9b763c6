using SkiaSharp;
using Svg.Skia;

namespace Engine;

/// <summary>Reads drawn (SVG) and painted picture files.</summary>
static class PictureFile
{
    public static bool IsDrawing(string file) => file.EndsWith(".svg", StringComparison.OrdinalIgnoreCase);

    public static SKPicture ReadDrawing(string file)
    {
        using var svg = new SKSvg();
        // The reader's own picture goes with it; a copy stays.
        using var recorder = new SKPictureRecorder();
        var picture = svg.Load(file) ?? throw new InvalidDataException("This is no drawing.");
        recorder.BeginRecording(picture.CullRect).DrawPicture(picture);
        return recorder.EndRecording();
    }

    public static SKImage ReadPainting(string file) =>
        // Decoded now, on the thread that reads.
        SKImage.FromEncodedData(file)?.ToRasterImage(ensurePixelData: true) ?? throw new InvalidDataException("This is no picture.");
}
