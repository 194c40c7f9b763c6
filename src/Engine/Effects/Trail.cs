using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>A soft ribbon behind its parent as that moves; its depth must be greater than that of whatever it shall pass behind.</summary>
public sealed class Trail : SceneObject
{
    const int MostPoints = 32;
    const int Across = 4;

    readonly TrailMotion m_motion;
    readonly SKPoint[] m_corners = new SKPoint[MostPoints * Across];
    readonly SKColor[] m_colors = new SKColor[MostPoints * Across];
    readonly ushort[] m_triangles = MakeTriangles();
    readonly SKPaint m_paint = new() { Color = SKColors.White };

    public Trail() : this("") { }

    public Trail(string name) : base(name)
    {
        m_motion = Components.Add(new TrailMotion(this, MostPoints));
    }

    /// <summary>The width at the object, in world units.</summary>
    public float Width { get; set; } = 0.5f;

    /// <summary>Grows and shrinks with the object.</summary>
    public float WidthMultiplier { get; set; } = 1;

    /// <summary>How wide it is from the object (0) to its end (1), as a part of the width.</summary>
    public Curve WidthOverLength { get; set; } = Curve.Line(1, 0);

    /// <summary>Its colours from the object (0) to its end (1).</summary>
    public Gradient Colors { get; set; } = new(Color.White.WithAlpha(0.6f), Color.Clear);

    /// <summary>Seconds until a point of the way is forgotten.</summary>
    public float Lifetime { get; set; } = 0.4f;

    /// <summary>Turned off, what is there fades away.</summary>
    public bool Emits { get; set; } = true;

    protected internal override void Paint(Painter painter)
    {
        if (m_motion.Count < 2 || !Matrix3x2.Invert(DrawnMatrix, out var toObject)) return;
        var now = Runtime.Current.Clock.Time;
        var across = Vector2.Zero;
        for (var i = 0; i < MostPoints; i++)
        {
            // Points that don't exist yet lie on the last one, where they fill nothing.
            var at = Math.Min(i, m_motion.Count - 1);
            var part = Math.Clamp((float)(now - m_motion[at].Time) / Lifetime, 0, 1);
            var along = m_motion[Math.Max(at - 1, 0)].Position - m_motion[Math.Min(at + 1, m_motion.Count - 1)].Position;
            // Where the object stood still, the ribbon keeps its direction.
            if (along.LengthSquared() > 1e-8f) across = Vector2.Normalize(new(-along.Y, along.X));
            var side = across * Width * WidthMultiplier * WidthOverLength.Evaluate(part) / 2;
            var color = Colors.Evaluate(part) * painter.Shade;
            for (var j = 0; j < Across; j++)
            {
                var corner = Vector2.Transform(m_motion[at].Position + side * AcrossAt(j), toObject);
                m_corners[i * Across + j] = new(corner.X, -corner.Y);
                m_colors[i * Across + j] = j is 0 or Across - 1 ? color.WithAlpha(0) : color;
            }
        }

        painter.Canvas.DrawVertices(SKVertexMode.Triangles, m_corners, null, m_colors, SKBlendMode.Modulate, m_triangles, m_paint);
    }

    // The outer fifth on both sides fades out: edges without it would be ragged.
    static float AcrossAt(int corner) => corner switch { 0 => -1, 1 => -0.6f, 2 => 0.6f, _ => 1 };

    static ushort[] MakeTriangles()
    {
        var triangles = new List<ushort>();
        for (var i = 0; i < MostPoints - 1; i++)
        {
            for (var j = 0; j < Across - 1; j++)
            {
                var corner = i * Across + j;
                foreach (var index in (ReadOnlySpan<int>)[0, 1, Across, 1, Across, Across + 1]) triangles.Add((ushort)(corner + index));
            }
        }

        return [.. triangles];
    }
}
