namespace Engine;

/// <summary>How a text looks. Lengths other than the size are parts of it, so that a text keeps its look when it shrinks.</summary>
public sealed record TextStyle
{
    /// <summary>The height of a letter with all that belongs to it; capitals are about 0.7 of it.</summary>
    public float Size { get; init; } = 32;

    /// <summary>A text that doesn't fit its place gets smaller down to this size, then it is cut; none means half the size.</summary>
    public float? SmallestSize { get; init; }

    public FontWeight Weight { get; init; } = FontWeight.Black;

    public Color Face { get; init; } = Color.White;

    /// <summary>With it, each line blends from <see cref="Face"/> at the top to this at the bottom.</summary>
    public Color? FaceBelow { get; init; }

    public Color Outline { get; init; } = Color.Parse("#1d3148");

    /// <summary>How far the outline reaches beyond the letters; 0.09 is the look of titles and buttons.</summary>
    public float OutlineWidth { get; init; }

    /// <summary>A shadow below the text; none by default.</summary>
    public Color Drop { get; init; } = Color.Clear;
    public float DropDistance { get; init; } = 0.08f;
    public float DropSoftness { get; init; } = 0.04f;

    public TextAlignment Alignment { get; init; } = TextAlignment.Center;

    public float LineSpacing { get; init; } = 1;

    /// <summary>Without it, lines end only where the text says so.</summary>
    public bool Wrap { get; init; } = true;

    public int MostLines { get; init; } = int.MaxValue;
}

/// <summary>The side to which the lines of a text are flush.</summary>
public enum TextAlignment
{
    Left,
    Center,
    Right,
}
