using SkiaSharp;

namespace Tumbloo.Desktop;

/// <summary>A window's picture: begun, drawn and shown once a frame, whatever size the window has by then.</summary>
interface IWindowPicture : IDisposable
{
    /// <summary>Showing a picture takes until the display is ready for it.</summary>
    bool WaitsForDisplay { get; }

    SKCanvas Begin(int width, int height);
    void Show();
}
