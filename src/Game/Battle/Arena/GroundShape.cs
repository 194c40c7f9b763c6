using System.Numerics;
using Engine;
using SkiaSharp;

namespace Tumbloo;

/// <summary>The ground of an arena: soil with stones in it and a grass edge on top, drawn exactly where it is touched.</summary>
public sealed class GroundShape : SceneObject
{
    // One unit of the drawing's own coordinates is a pixel of this density; lines would be too thin otherwise.
    const float Detail = 64;

    SKPicture? m_drawing;

    public GroundShape(GroundColors colors, params Vector2[] outline)
    {
        Colors = colors;
        Outline = outline;
        Tag = "Ground";
        Components.Add(new PolygonCollider { Outlines = [outline] });
    }

    public GroundColors Colors { get; }

    /// <summary>Counter-clockwise or not, but without crossings.</summary>
    public IReadOnlyList<Vector2> Outline { get; }

    protected override void Paint(Painter painter)
    {
        m_drawing ??= new GroundDrawing(Colors, Outline, Detail).Draw();
        var canvas = painter.Canvas;
        canvas.Scale(1 / Detail);
        canvas.DrawPicture(m_drawing);
    }
}
