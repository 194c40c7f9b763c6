using Engine;
using SkiaSharp;
using Svg.Skia;

namespace Tumbloo.Desktop;

/// <summary>The picture that stands for the game in the system's lists of windows.</summary>
static class WindowIcon
{
    const string File = "Art/Interface/icon.svg";
    const int Size = 128;

    /// <summary>Drawn on another thread, since the first frame must not wait for it.</summary>
    public static async void Show(GameWindow window, Resources resources)
    {
        if (await Task.Run(() => resources.Get(File, Draw)) is { } icon) window.SetIcon(icon);
    }

    static SKBitmap Draw(string file)
    {
        using var svg = new SKSvg();
        var picture = svg.Load(file) ?? throw new InvalidDataException("no picture inside");
        var icon = new SKBitmap(Size, Size, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(icon);
        canvas.Clear();
        canvas.Scale(Size / picture.CullRect.Width, Size / picture.CullRect.Height);
        canvas.DrawPicture(picture);
        return icon;
    }
}
