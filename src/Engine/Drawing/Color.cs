/*
 * Holds a colour as four floats and converts it from hex text, to and from hue, saturation and
 * value, and to Skia's colours. Each operation returns a new value. Only Blend's part is clamped,
 * not the colour parts, so values outside 0 to 1 pass through the arithmetic.
 */
using System.Globalization;
using SkiaSharp;

namespace Engine;

/// <summary>A colour of four parts from 0 to 1, not multiplied by its alpha.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static Color White => new(1, 1, 1);
    public static Color Black => new(0, 0, 0);
    /// <summary>
    /// White without alpha: a blend from here to White changes only the alpha and doesn't pass
    /// through grey.
    /// </summary>
    public static Color Clear => new(1, 1, 1, 0);

    /// <summary>From "#RRGGBB" or "#RRGGBBAA", with or without the mark.</summary>
    public static Color Parse(string hex) =>
        TryParse(hex, out var color) ? color : throw new FormatException($"\"{hex}\" is no colour like #RRGGBB.");

    public static bool TryParse(string hex, out Color color)
    {
        color = default;
        var digits = hex.AsSpan().TrimStart('#');
        if (digits.Length is not (6 or 8)
            || !uint.TryParse(digits, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var bits)) return false;
        // Six digits get a full alpha appended, so both forms unpack alike: FF8000 becomes
        // FF8000FF.
        if (digits.Length == 6) bits = bits << 8 | 0xff;
        color = new((bits >> 24) / 255f, (bits >> 16 & 0xff) / 255f, (bits >> 8 & 0xff) / 255f, (bits & 0xff) / 255f);
        return true;
    }

    public Color WithAlpha(float alpha) => this with { A = alpha };

    public static implicit operator SKColorF(Color color) => new(color.R, color.G, color.B, color.A);

    public static implicit operator SKColor(Color color) => (SKColor)(SKColorF)color;

    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    /// <summary>Hue, saturation and value, each from 0 to 1; the alpha is lost.</summary>
    public (float hue, float saturation, float value) ToHsv()
    {
        var (max, min) = (Math.Max(R, Math.Max(G, B)), Math.Min(R, Math.Min(G, B)));
        var span = max - min;
        // Greys have no hue, so 0 stands in. Leaving here also keeps black from dividing by a max
        // of 0.
        if (span <= 0) return (0, 0, max);
        var hue = max == R ? (G - B) / span : max == G ? 2 + (B - R) / span : 4 + (R - G) / span;
        // Adding 6 before the remainder wraps negative hues: red 1, green 0, blue 0.5 gives -0.5,
        // then 5.5 / 6, about 0.917.
        return ((hue + 6) % 6 / 6, span / max, max);
    }

    public static Color FromHsv(float hue, float saturation, float value)
    {
        return new(Part(5), Part(3), Part(1));

        float Part(int shift)
        {
            // For hue 0 with full saturation and value, the shifts 5, 3 and 1 give 1, 0 and 0,
            // which is red.
            var at = (shift + hue * 6) % 6;
            return value - value * saturation * Math.Clamp(Math.Min(at, 4 - at), 0, 1);
        }
    }

    public static Color Blend(Color from, Color to, float part)
    {
        part = Math.Clamp(part, 0, 1);
        return new(
            from.R + (to.R - from.R) * part,
            from.G + (to.G - from.G) * part,
            from.B + (to.B - from.B) * part,
            from.A + (to.A - from.A) * part);
    }
}
