using System.Numerics;
using SkiaSharp;

namespace Tumbloo;

/// <summary>A piece of ground: soil with stones in it and a cover on top, drawn exactly where it is touched.</summary>
public sealed class GroundShape : SceneObject
{
    // One unit of the drawing's own coordinates is a pixel of this density; lines would be too thin otherwise.
    const float Detail = 64;

    // Drawn once, in pieces as large as a part of the screen; only those in sight are kept as pixels.
    const float PieceSize = 6;

    readonly GroundColors m_colors;
    readonly IReadOnlyList<Vector2> m_drawn;
    readonly List<(Picture picture, Vector2 center, Vector2 size)> m_pieces = [];

    /// <param name="colors">What it looks like.</param>
    /// <param name="outline">In either direction, but without crossings.</param>
    /// <param name="drawn">The same line, but going on where only the camera gets.</param>
    public GroundShape(GroundColors colors, IReadOnlyList<Vector2> outline, IReadOnlyList<Vector2>? drawn = null)
    {
        (m_colors, m_drawn) = (colors, drawn ?? outline);
        Tag = "Ground";
        Layer = Runtime.Current.Physics.Layers.Number(PhysicsLayers.Terrain);
        Components.Add(new PolygonCollider { Outlines = [[.. outline]] });
    }

    protected override void Paint(Painter painter)
    {
        if (m_pieces.Count == 0) Cut();
        foreach (var (picture, center, size) in m_pieces) painter.Draw(picture, center, size, Color.White);
    }

    void Cut()
    {
        var drawing = new GroundDrawing(m_colors, m_drawn, Detail).Draw();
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
