using System.Numerics;

namespace Engine;

/// <summary>The body of a button, card or bar: a rounded rectangle lit from above, with a lip below it.</summary>
public sealed record Plate
{
    public Color Top { get; init; } = Color.White;

    /// <summary>The colour blends from the top through the middle to the bottom; the same as the top unless given.</summary>
    public Color? Middle { get; init; }
    public Color? Bottom { get; init; }

    /// <summary>How round the corners are; more than half the height gives round ends.</summary>
    public float Corner { get; init; } = 32;

    public Color Lip { get; init; }

    /// <summary>How far the lip looks out below the rectangle; a pressed button sinks as deep.</summary>
    public float LipHeight { get; init; }

    public Color Border { get; init; } = Color.White;
    public float BorderWidth { get; init; }

    /// <summary>The strength of the light on the upper part, from 0 to 1.</summary>
    public float Gloss { get; init; }

    /// <summary>The strength of the shadow on what lies behind, from 0 to 1.</summary>
    public float Shadow { get; init; }

    public static Plate Flat(Color color, float corner = 1000) => new() { Top = color, Corner = corner };

    /// <summary>The same body without colour.</summary>
    public Plate Greyed() => this with { Top = Grey(Top), Middle = Grey(Middle), Bottom = Grey(Bottom), Lip = Grey(Lip) };

    /// <summary>Sunk by a part of its lip, and with some more light on it.</summary>
    public void Paint(Painter painter, Rect area, float sink = 0, float light = 0) =>
        Runtime.Current.Interface.Plates.Paint(painter, this, area, sink, light);

    internal static Color Grey(Color color)
    {
        var light = 0.3f * color.R + 0.5f * color.G + 0.2f * color.B;
        return new(0.25f + 0.62f * light, 0.29f + 0.62f * light, 0.34f + 0.6f * light, color.A);
    }

    static Color? Grey(Color? color) => color is { } some ? Grey(some) : null;
}
