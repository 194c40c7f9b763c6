using System.Numerics;
using SkiaSharp;

namespace Tumbloo;

/// <summary>What is below a layer of hills. Only a camera high up sees it, so nobody else pays for it.</summary>
sealed class HillsFoot : SceneObject
{
    public required float SeenFrom { get; init; }
    public required Color Color { get; init; }
    public required Vector2 Size { get; init; }

    protected override void Paint(Painter painter)
    {
        if (Camera.Main is not { } camera || camera.View.Center.Y <= SeenFrom) return;
        // One colour needs no pixels of its own: they would be as many as the area covers.
        using var paint = new SKPaint { Color = Color * painter.Shade };
        painter.Canvas.DrawRect(Size.X / -2, Size.Y / -2, Size.X, Size.Y, paint);
    }
}
