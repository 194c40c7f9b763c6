using System.Numerics;
using SkiaSharp;

namespace Tumbloo;

/// <summary>Draws one stretch of a layer of hills with all that stands on it, so that its ends fit together.</summary>
sealed class HillsDrawing(ArenaLayer layer, int seed)
{
    public const float Width = 19.2f;

    const float Detail = 100;
    const float Step = 0.1f;
    const float RimDepth = 0.08f;

    readonly RandomSource m_dice = new(seed);
    readonly List<(Growth plant, Vector2 foot, float height)> m_living = [];

    /// <summary>After drawing: the plants that move, and where each stands on the picture, counted as its height is.</summary>
    public IReadOnlyList<(Growth plant, Vector2 foot, float height)> Living => m_living;

    /// <summary>The picture reaches from <paramref name="bottom"/> to <paramref name="top"/>, counted from the ridge's average height.</summary>
    public Picture Draw(float bottom, float top)
    {
        var area = new SKRect(0, -top * Detail, Width * Detail, -bottom * Detail);
        using var recorder = new SKPictureRecorder();
        var canvas = recorder.BeginRecording(area);
        var phase = m_dice.Unit();
        DrawPlants(canvas, area, phase, lying: false);
        DrawHill(canvas, area, phase);
        DrawPlants(canvas, area, phase, lying: true);
        return new(recorder.EndRecording(), area);
    }

    void DrawHill(SKCanvas canvas, SKRect area, float phase)
    {
        using var path = new SKPathBuilder();
        path.MoveTo(0, area.Bottom);
        for (var x = 0f; x < Width + Step; x += Step) path.LineTo(x * Detail, -HeightAt(x, phase) * Detail);
        path.LineTo(Width * Detail, area.Bottom);
        path.Close();
        using var hill = path.Detach();
        using var rim = new SKPaint { IsAntialias = true, Color = Color.Blend(layer.color, Color.White, 0.3f) };
        canvas.DrawPath(hill, rim);
        using var body = new SKPaint { IsAntialias = true };
        body.Shader = SKShader.CreateLinearGradient(
            new(0, -layer.rise * Detail), new(0, Math.Min(area.Bottom, 3 * Detail)), [layer.color, layer.foot], null, SKShaderTileMode.Clamp);
        canvas.Save();
        canvas.Translate(0, RimDepth * Detail);
        canvas.DrawPath(hill, body);
        canvas.Restore();
    }

    void DrawPlants(SKCanvas canvas, SKRect area, float phase, bool lying)
    {
        foreach (var plant in layer.plants)
        {
            if (plant.lies != lying || Scenery.Picture(plant.picture) is not { } picture) continue;
            using var haze = Haze(plant);
            canvas.SaveLayer(area, haze);
            for (var i = 0; i < plant.count; i++)
            {
                var x = (i + m_dice.Range(0.15f, 0.85f)) / plant.count * Width;
                var height = plant.size * m_dice.Range(0.67f, 1);
                var (width, foot) = (height * picture.Aspect, HeightAt(x, phase) - height * plant.sunk);
                if (plant.IsAlive) m_living.Add((plant, new(x, foot), height));
                // What reaches over one end goes on at the other.
                for (var turn = -1; turn <= 1; turn++)
                {
                    var left = x + turn * Width - width / 2;
                    if (left < Width && left + width > 0)
                        picture.Draw(canvas, SKRect.Create(left * Detail, -(foot + height) * Detail, width * Detail, height * Detail));
                }
            }

            canvas.Restore();
        }
    }

    /// <summary>A part that moves by itself, in the same air as the plant it belongs to.</summary>
    public Picture Hazed(Picture picture, Growth plant)
    {
        var area = SKRect.Create(picture.Size.X, picture.Size.Y);
        using var recorder = new SKPictureRecorder();
        using var haze = Haze(plant);
        var canvas = recorder.BeginRecording(area);
        canvas.SaveLayer(area, haze);
        picture.Draw(canvas, area);
        canvas.Restore();
        return new(recorder.EndRecording(), area);
    }

    /// <summary>What is far away fades into the colour of its hill.</summary>
    SKPaint Haze(Growth plant) => new()
    {
        ColorFilter = SKColorFilter.CreateBlendMode(layer.color.WithAlpha(plant.haze ?? layer.haze), SKBlendMode.SrcATop),
    };

    float HeightAt(float x, float phase)
    {
        var turns = (x / Width + phase) * layer.hills;
        return layer.rise * layer.ridge switch
        {
            Ridge.Peaks => 0.7f * Zigzag(turns) + 0.3f * Zigzag(turns * 3 + 0.3f),
            Ridge.Puffs => 2 * MathF.Max(MathF.Abs(MathF.Sin(turns * MathF.PI)), 0.8f * MathF.Abs(MathF.Cos(turns * 2 * MathF.PI))) - 1,
            _ => 0.7f * MathF.Sin(turns * MathF.Tau) + 0.3f * MathF.Sin((turns * 2 + 0.2f) * MathF.Tau),
        };
    }

    static float Zigzag(float turns) => 4 * MathF.Abs(turns - MathF.Floor(turns + 0.5f)) - 1;
}
