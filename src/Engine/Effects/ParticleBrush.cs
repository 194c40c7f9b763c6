/*
 * Draws the living particles of an effect as atlas portions of 32. Draw sets the canvas matrix for
 * particles that live in the world, picks the image, and has Put fill one slot of the place and
 * colour arrays for each particle before DrawAtlas sends the portion. The arrays are kept and
 * overwritten from portion to portion, so one draw must end before another begins.
 */
using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>Draws particles in portions of one picture each; all effects of a game share it.</summary>
sealed class ParticleBrush
{
    const int Portion = 32;
    const float PixelHeight = 96;

    readonly SKRect[] m_frames = new SKRect[Portion];
    readonly SKRotationScaleMatrix[] m_places = new SKRotationScaleMatrix[Portion];
    readonly SKColor[] m_colors = new SKColor[Portion];
    readonly SKPaint m_paint = new() { IsAntialias = true };
    readonly SKImage m_dot = MakeDot();

    public void Draw(Painter painter, Particles effect, ReadOnlySpan<Particle> particles)
    {
        var canvas = painter.Canvas;
        if (effect.StaysInWorld)
        {
            // Leads from the world into the effect's own space, where the painter's matrix takes
            // over; without an inverse, as at scale 0, nothing is drawn.
            if (!Matrix3x2.Invert(effect.DrawnMatrix, out var toObject)) return;
            var matrix = toObject * painter.Matrix;
            // Put negates each y, so the y column is negated too and the signs cancel.
            canvas.SetMatrix(new SKMatrix(matrix.M11, -matrix.M21, matrix.M31, matrix.M12, -matrix.M22, matrix.M32, 0, 0, 1));
        }

        var image = ImageOf(effect);
        Array.Fill(m_frames, new SKRect(0, 0, image.Width, image.Height));
        for (var first = 0; first < particles.Length; first += Portion)
        {
            // 70 particles go as 32, 32 and 6, the last with 26 blank slots.
            var count = Math.Min(Portion, particles.Length - first);
            for (var i = 0; i < count; i++) Put(i, in particles[first + i], effect, painter.Shade, image);
            // The rest of the last portion must not be seen.
            for (var i = count; i < Portion; i++) (m_places[i], m_colors[i]) = (default, default);
            canvas.DrawAtlas(image, m_frames, m_places, m_colors, SKBlendMode.Modulate, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear), m_paint);
        }
    }

    void Put(int index, in Particle particle, Particles effect, Color shade, SKImage image)
    {
        var part = particle.Age / particle.Life;
        var size = particle.Size * (effect.SizeOverLife?.Evaluate(part) ?? 1);
        var color = particle.Color * shade;
        if (effect.ColorOverLife is { } colors) color *= colors.Evaluate(part);
        m_colors[index] = (SKColor)new SKColorF(color.R, color.G, color.B, color.A);
        // The image becomes as high as the size: 0.5 with the 64-pixel dot gives a scale of 1/128.
        // It turns about its middle.
        m_places[index] = SKRotationScaleMatrix.CreateDegrees(
            size / image.Height, -particle.Rotation, particle.Position.X, -particle.Position.Y, image.Width / 2f, image.Height / 2f);
    }

    SKImage ImageOf(Particles effect) =>
        effect.Picture is { } path ? Runtime.Current.Resources.Get(path, static file => PictureFile.Read(file, PixelHeight)) ?? m_dot : m_dot;

    /// <summary>
    /// White, because Modulate multiplies each particle's colour into it.
    /// </summary>
    static SKImage MakeDot()
    {
        using var surface = SKSurface.Create(new SKImageInfo(64, 64));
        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White };
        surface.Canvas.DrawCircle(32, 32, 31, paint);
        return surface.Snapshot();
    }
}
