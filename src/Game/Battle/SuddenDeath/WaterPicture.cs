using System.Numerics;
using SkiaSharp;

namespace Tumbloo;

/// <summary>Draws the rising water: clear at the moving surface, deep blue below, with rays of light and bubbles.</summary>
public sealed class WaterPicture : SceneObject
{
    const string Bubble = "Art/Effects/Bubble.svg";
    const float Step = 0.2f;
    const float HighestWave = 0.4f;

    // The waves and the rays repeat after so much, which lets the same ones slide on for ever.
    const float Period = 12;
    const float RayDistance = 2.4f;
    const float RayLength = 5;
    const float BubbleDistance = 0.7f;

    // Edges fade over so much, about a pixel.
    const float Soft = 0.014f;

    readonly SKPaint m_paint = new() { Color = SKColors.White };
    SKVertices? m_back;
    SKVertices? m_front;
    SKVertices? m_rays;

    /// <summary>Its middle is the object's place.</summary>
    public Vector2 Size
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            m_back = Back();
            m_front = Front();
            m_rays = Rays();
        }
    }

    protected override void Paint(Painter painter)
    {
        if (m_back == null || Camera.Main?.View is not { } view) return;
        var (place, half) = (DrawnPosition, Size / 2);
        if (place.Y + half.Y + HighestWave < view.Min.Y) return;

        var time = (float)(Runtime.Current.Clock.Time % 3600);
        var canvas = painter.Canvas;
        canvas.Translate(0, -half.Y - 0.05f * MathF.Sin(1.1f * time));
        var start = canvas.Save();
        canvas.Translate(-Slide(0.45f * time), -0.1f);
        canvas.DrawVertices(m_back, SKBlendMode.Modulate, m_paint);
        canvas.RestoreToCount(start);

        canvas.Save();
        canvas.Translate(Slide(0.8f * time) - Period, 0);
        canvas.DrawVertices(m_front, SKBlendMode.Modulate, m_paint);
        canvas.RestoreToCount(start);

        canvas.Translate(-Slide(0.15f * time), 0.25f);
        canvas.Skew(0.12f * MathF.Sin(0.4f * time) - 0.4f, 0);
        canvas.DrawVertices(m_rays, SKBlendMode.Modulate, m_paint);

        DrawBubbles(painter, MathF.Max(view.Min.X - place.X, -half.X), MathF.Min(view.Max.X - place.X, half.X), time);
    }

    static float Slide(float way) => way % Period;

    /// <summary>How high the surface stands above its level.</summary>
    static float Wave(float x)
    {
        var turn = x * MathF.Tau / Period;
        return 0.1f * MathF.Sin(3 * turn) + 0.05f * MathF.Sin(5 * turn + 1) + 0.06f * MathF.Sin(turn + 2);
    }

    /// <summary>A number from 0 to 1 that belongs to a place, so that nothing jumps when the camera moves.</summary>
    static float Chance(int place, int salt)
    {
        var mixed = (uint)(place * 73856093 ^ salt * 19349663) * 2654435761;
        return (mixed >> 8 & 0xffff) / 65535f;
    }

    SKVertices Back()
    {
        var (strips, color) = (new Strips(), SKColor.Parse("#6699f0ff"));
        AddBand(strips, (-Soft, true, color.WithAlpha(0)), (Soft, true, color), (Size.Y, false, color));
        return strips.Build();
    }

    /// <summary>The water, the foam on its surface, and a paler line below that.</summary>
    SKVertices Front()
    {
        var strips = new Strips();
        var (light, middle, deep) = (SKColor.Parse("#8044d4f7"), SKColor.Parse("#a02596ec"), SKColor.Parse("#d0124a9e"));
        AddBand(strips, (0, true, light), (4.2f, false, middle), (12, false, deep), (Size.Y, false, deep));
        AddLine(strips, 0, 0.045f, SKColors.White.WithAlpha(230));
        AddLine(strips, 0.16f, 0.08f, SKColor.Parse("#66ccfaff"));
        return strips.Build();
    }

    void AddLine(Strips strips, float depth, float half, SKColor color)
    {
        var clear = color.WithAlpha(0);
        AddBand(strips, (depth - half - Soft, true, clear), (depth - half + Soft, true, color), (depth + half - Soft, true, color),
            (depth + half + Soft, true, clear));
    }

    /// <summary>Colours at some depths, below the waves or below the still surface. One period wider than the water, which is what it slides.</summary>
    void AddBand(Strips strips, params ReadOnlySpan<(float depth, bool belowWave, SKColor color)> rows)
    {
        strips.Begin(rows.Length);
        for (var x = -Size.X / 2; x < Size.X / 2 + Period + Step; x += Step)
        {
            foreach (var (depth, belowWave, color) in rows) strips.Add(x, belowWave ? depth - Wave(x) : depth, color);
        }
    }

    SKVertices Rays()
    {
        const int EachPeriod = (int)(Period / RayDistance);
        var strips = new Strips();
        for (var i = 0; i * RayDistance < Size.X + Period; i++)
        {
            var x = (i + 0.7f * Chance(i % EachPeriod, 1)) * RayDistance - Size.X / 2;
            var width = 0.3f + 0.6f * Chance(i % EachPeriod, 2);
            strips.Begin(across: 4);
            foreach (var (part, light) in (ReadOnlySpan<(float, byte)>)[(0, 72), (0.35f, 24), (1, 0)])
            {
                var (y, right, color) = (part * RayLength, x + width * (1 + 0.7f * part), SKColors.White.WithAlpha(light));
                strips.Add(x - Soft, y, SKColors.White.WithAlpha(0));
                strips.Add(x + Soft, y, color);
                strips.Add(right - Soft, y, color);
                strips.Add(right + Soft, y, SKColors.White.WithAlpha(0));
            }
        }

        return strips.Build();
    }

    void DrawBubbles(Painter painter, float left, float right, float time)
    {
        if (Picture.At(Bubble) is not { } picture) return;
        for (var i = (int)MathF.Floor(left / BubbleDistance); i * BubbleDistance < right; i++)
        {
            var way = (time * (0.08f + 0.1f * Chance(i, 3)) + Chance(i, 4)) % 1;
            var depth = (2 + 5 * Chance(i, 5)) * (1 - way);
            var x = (i + Chance(i, 6)) * BubbleDistance + 0.12f * MathF.Sin(2 * time + i);
            var size = (0.1f + 0.2f * Chance(i, 7)) * (0.6f + 0.4f * way);
            painter.Draw(picture, new Vector2(x, Size.Y / 2 - depth - size / 2), new(size), Color.White.WithAlpha(MathF.Min(1, 5 * way) * 0.85f));
        }
    }
}
