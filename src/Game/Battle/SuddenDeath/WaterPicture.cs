using System.Numerics;
using Engine;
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

    readonly SKPaint m_back = new() { IsAntialias = true, ColorF = new(0.6f, 0.94f, 1, 0.4f) };
    readonly SKPaint m_foam = new() { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 0.09f, ColorF = new(1, 1, 1, 0.9f) };
    readonly SKPaint m_shine = new() { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 0.16f, ColorF = new(0.8f, 0.98f, 1, 0.4f) };
    readonly SKPaint m_water = new() { IsAntialias = true, Shader = Downwards(12, "#8044d4f7", "#a02596ec", "#d0124a9e") };
    readonly SKPaint m_light = new() { IsAntialias = true, Shader = Downwards(RayLength, "#48ffffff", "#18ffffff", "#00ffffff") };
    SKPath? m_surface;
    SKPath? m_body;
    SKPath? m_rays;

    /// <summary>Its middle is the object's place.</summary>
    public Vector2 Size
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            m_surface = Surface(closed: false);
            m_body = Surface(closed: true);
            m_rays = Rays();
        }
    }

    protected override void Paint(Painter painter)
    {
        if (m_surface == null || Camera.Main?.View is not { } view) return;
        var (place, half) = (DrawnPosition, Size / 2);
        if (place.Y + half.Y + HighestWave < view.Min.Y) return;

        var time = (float)(Runtime.Current.Clock.Time % 3600);
        var canvas = painter.Canvas;
        canvas.Translate(0, -half.Y - 0.05f * MathF.Sin(1.1f * time));
        var start = canvas.Save();
        canvas.Translate(-Slide(0.45f * time), -0.1f);
        canvas.DrawPath(m_body, m_back);
        canvas.RestoreToCount(start);

        canvas.Save();
        canvas.Translate(Slide(0.8f * time) - Period, 0);
        canvas.DrawPath(m_body, m_water);
        canvas.DrawPath(m_surface, m_foam);
        canvas.Translate(0, 0.16f);
        canvas.DrawPath(m_surface, m_shine);
        canvas.RestoreToCount(start);

        canvas.Translate(-Slide(0.15f * time), 0.25f);
        canvas.Skew(0.12f * MathF.Sin(0.4f * time) - 0.4f, 0);
        canvas.DrawPath(m_rays, m_light);

        DrawBubbles(painter, MathF.Max(view.Min.X - place.X, -half.X), MathF.Min(view.Max.X - place.X, half.X), time);
    }

    static SKShader Downwards(float depth, params string[] colors) =>
        SKShader.CreateLinearGradient(new(0, 0), new(0, depth), [.. colors.Select(SKColor.Parse)], [0, 0.35f, 1], SKShaderTileMode.Clamp);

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

    /// <summary>One period wider than the water, which is what it slides.</summary>
    SKPath Surface(bool closed)
    {
        using var path = new SKPathBuilder();
        var (left, right) = (-Size.X / 2, Size.X / 2 + Period);
        path.MoveTo(left, -Wave(left));
        for (var x = left + Step; x < right; x += Step) path.LineTo(x, -Wave(x));
        if (closed)
        {
            path.LineTo(right, Size.Y);
            path.LineTo(left, Size.Y);
            path.Close();
        }

        return path.Detach();
    }

    SKPath Rays()
    {
        using var path = new SKPathBuilder();
        const int EachPeriod = (int)(Period / RayDistance);
        for (var i = 0; i * RayDistance < Size.X + Period; i++)
        {
            var x = (i + 0.7f * Chance(i % EachPeriod, 1)) * RayDistance - Size.X / 2;
            var width = 0.3f + 0.6f * Chance(i % EachPeriod, 2);
            path.MoveTo(x, 0);
            path.LineTo(x + width, 0);
            path.LineTo(x + 1.7f * width, RayLength);
            path.LineTo(x, RayLength);
            path.Close();
        }

        return path.Detach();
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
