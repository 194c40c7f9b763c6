using System.Numerics;

namespace Engine;

/// <summary>A picture that can be drawn in any size: its ends keep their shape, and what lies between them repeats.</summary>
public class TiledSprite : Sprite
{
    public TiledSprite() { }

    public TiledSprite(string name) : base(name) { }

    /// <summary>How large the whole picture is when drawn once, in the object's own units.</summary>
    public Vector2 TileSize { get; set; } = Vector2.One;

    /// <summary>How much of the picture belongs to each end, as a part of it from 0 to 1.</summary>
    public Edges Ends { get; set; }

    protected internal override void Paint(Painter painter)
    {
        if (Picture == null || Size.X <= 0 || Size.Y <= 0) return;
        var (columns, rows) = (new Axis(Size.X, TileSize.X, Ends.Left, Ends.Right), new Axis(Size.Y, TileSize.Y, Ends.Bottom, Ends.Top));
        for (var row = 0; row < rows.Count; row++)
        {
            var (bottom, top, low, high) = rows.Piece(row);
            for (var column = 0; column < columns.Count; column++)
            {
                var (left, right, start, end) = columns.Piece(column);
                if (right <= left || top <= bottom) continue;
                var area = new Rect(new(left, bottom), new(right - left, top - bottom));
                var center = area.Center - Size / 2;
                if (FlipX) (center.X, area) = (-center.X, area with { Size = area.Size with { X = -area.Size.X } });
                painter.Draw(Picture, new(new(start, low), new(end - start, high - low)), Center + center, area.Size, Tint);
            }
        }
    }

    /// <summary>One direction: an end, whole repetitions that are stretched a little to fit, and the other end.</summary>
    readonly struct Axis
    {
        readonly float m_length;
        readonly float m_first;
        readonly float m_last;
        readonly float m_firstPart;
        readonly float m_lastPart;
        readonly int m_repeats;

        public Axis(float length, float tile, float firstPart, float lastPart)
        {
            (m_length, m_firstPart, m_lastPart) = (length, firstPart, lastPart);
            // Ends that don't fit shrink together.
            var scale = Math.Min(tile, length / Math.Max(firstPart + lastPart, 0.001f));
            (m_first, m_last) = (firstPart * scale, lastPart * scale);
            var (between, middle) = (length - m_first - m_last, tile * (1 - firstPart - lastPart));
            m_repeats = between <= 0.001f || middle <= 0 ? 0 : Math.Max(1, (int)MathF.Round(between / middle));
        }

        public int Count => m_repeats + 2;

        /// <summary>From where to where it is drawn, and which part of the picture.</summary>
        public (float from, float to, float start, float end) Piece(int index)
        {
            if (index == 0) return (0, m_first, 0, m_firstPart);
            if (index > m_repeats) return (m_length - m_last, m_length, 1 - m_lastPart, 1);
            var step = (m_length - m_first - m_last) / m_repeats;
            return (m_first + (index - 1) * step, m_first + index * step, m_firstPart, 1 - m_lastPart);
        }
    }
}
