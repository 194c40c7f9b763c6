using System.Numerics;
using Engine;
using SkiaSharp;

namespace Tumbloo;

/// <summary>Wide rays that turn slowly around their middle. They fill whole screens, so they are a few triangles: a path with a blend costs five times as much.</summary>
sealed class SunRays : Control
{
    const int Count = 12;
    const float DegreesPerSecond = 2;

    // The sides fade over so much, or they would be ragged.
    const float SoftSide = 2;

    readonly SKVertices m_rays;
    readonly SKPaint m_paint = new() { Color = SKColors.White };

    /// <param name="strength">In the middle; the rays fade from there on.</param>
    public SunRays(float length, float strength)
    {
        Size = new(2 * length);
        Touchable = false;
        m_rays = Rays(length, [(0, strength), (0.05f, strength * 0.95f), (0.6f, strength * 0.4f), (1, 0)]);
    }

    protected override void Paint(Painter painter)
    {
        var canvas = painter.Canvas;
        // By the clock, so that they go on turning from one screen to the next.
        canvas.RotateDegrees((float)(Runtime.Current.Clock.UnscaledTime * DegreesPerSecond % 360));
        canvas.DrawVertices(m_rays, SKBlendMode.Modulate, m_paint);
    }

    static SKVertices Rays(float length, (float part, float light)[] rings)
    {
        // Across each ring of a ray lie four corners: clear, lit, lit, clear.
        const int across = 4;
        List<SKPoint> corners = [];
        List<SKColor> colors = [];
        List<ushort> triangles = [];
        for (var ray = 0; ray < Count; ray++)
        {
            for (var ring = 0; ring < rings.Length; ring++)
            {
                for (var i = 0; i < across; i++)
                {
                    var (sin, cos) = MathF.SinCos((ray + (i < 2 ? 0 : 0.5f)) * MathF.Tau / Count);
                    // All begin in one point.
                    var aside = ring == 0 ? 0 : i is 0 or 2 ? SoftSide / 2 : -SoftSide / 2;
                    var place = new Vector2(cos, sin) * rings[ring].part * length + new Vector2(sin, -cos) * aside;
                    corners.Add(new(place.X, place.Y));
                    colors.Add(SKColors.White.WithAlpha((byte)(i is 0 or 3 ? 0 : rings[ring].light * 255)));
                    if (ring == 0 || i == 0) continue;
                    var at = corners.Count - 1;
                    foreach (var corner in (ReadOnlySpan<int>)[at, at - 1, at - across, at - 1, at - across, at - across - 1]) triangles.Add((ushort)corner);
                }
            }
        }

        return SKVertices.CreateCopy(SKVertexMode.Triangles, [.. corners], null, [.. colors], [.. triangles]);
    }
}
