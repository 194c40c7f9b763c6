using SkiaSharp;

namespace Engine;

/// <summary>The paints that all texts of one game share, so that drawing makes no new ones.</summary>
sealed class TextInk
{
    public SKPaint Face { get; } = new() { IsAntialias = true };
    public SKPaint Outline { get; } = new()
    {
        IsAntialias = true, Style = SKPaintStyle.StrokeAndFill, StrokeJoin = SKStrokeJoin.Round, StrokeCap = SKStrokeCap.Round,
    };
    public SKPaint Layer { get; } = new();
}
