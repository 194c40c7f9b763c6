/*
 * Draws one frame of a running game onto a sky-coloured surface and writes it as a PNG into the
 * pictures folder beside Tumbloo.slnx, replacing one of the same name.
 */
using System.Numerics;
using Engine;
using SkiaSharp;

namespace Tumbloo.Tests.Screens;

/// <summary>Saves what a screen draws, for people to look at. Nothing is compared.</summary>
public static class Pictures
{
    public static void Save(Runtime runtime, string name)
    {
        var size = runtime.Device.ScreenSize;
        using var surface = SKSurface.Create(new SKImageInfo((int)size.X, (int)size.Y));
        surface.Canvas.Clear(new(0x49, 0xb4, 0xf0));
        // Zero seconds, so that taking the picture moves no animation on.
        runtime.Frame(0, surface.Canvas);
        using var image = surface.Snapshot();
        using var data = image.Encode(SKEncodedImageFormat.Png, 90);
        var folder = Path.Combine(Root, "pictures");
        Directory.CreateDirectory(folder);
        using var file = File.Create(Path.Combine(folder, name + ".png"));
        data.SaveTo(file);
    }

    /// <summary>
    /// Climbs from the binaries towards the drive's root and throws if no folder holds the
    /// solution.
    /// </summary>
    static string Root
    {
        get
        {
            var folder = AppContext.BaseDirectory;
            while (!File.Exists(Path.Combine(folder, "Tumbloo.slnx"))) folder = Path.GetDirectoryName(folder)!;
            return folder;
        }
    }
}
