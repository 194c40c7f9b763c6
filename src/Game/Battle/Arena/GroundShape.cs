using System.Numerics;
using Engine;
using SkiaSharp;

namespace Tumbloo;

/// <summary>The ground of an arena: soil with stones in it and a grass edge on top, drawn exactly where it is touched.</summary>
public sealed class GroundShape : SceneObject
{
    // One unit of the drawing's own coordinates is a pixel of this density; lines would be too thin otherwise.
    const float Detail = 64;

    // Drawn once, in pieces as large as a part of the screen; only those in sight are kept as pixels.
    const float PieceSize = 6;

    readonly List<(Picture picture, Vector2 center, Vector2 size)> m_pieces = [];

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
        if (m_pieces.Count == 0) Cut();
        foreach (var (picture, center, size) in m_pieces) painter.Draw(picture, center, size, Color.White);
    }

    void Cut()
    {
        var drawing = new GroundDrawing(Colors, Outline, Detail).Draw();
        var all = drawing.CullRect;
        for (var left = all.Left; left < all.Right; left += PieceSize * Detail)
        {
            for (var top = all.Top; top < all.Bottom; top += PieceSize * Detail)
            {
                var area = new SKRect(left, top, Math.Min(left + PieceSize * Detail, all.Right), Math.Min(top + PieceSize * Detail, all.Bottom));
                m_pieces.Add((new Picture(drawing, area), new Vector2(area.MidX, -area.MidY) / Detail, new Vector2(area.Width, area.Height) / Detail));
            }
        }
    }
}
