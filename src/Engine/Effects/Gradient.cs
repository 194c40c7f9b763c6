namespace Engine;

/// <summary>Colours along a way from 0 to 1; colour and alpha have keys of their own.</summary>
public sealed class Gradient
{
    readonly ColorKey[] m_colors;
    readonly AlphaKey[] m_alphas;

    public Gradient(IEnumerable<ColorKey> colors, IEnumerable<AlphaKey> alphas)
    {
        m_colors = [.. colors.OrderBy(key => key.Time)];
        m_alphas = [.. alphas.OrderBy(key => key.Time)];
    }

    /// <summary>The colours with their alphas, evenly spread.</summary>
    public Gradient(params Color[] colors) : this(
        colors.Select((color, i) => new ColorKey(Place(i, colors.Length), color)),
        colors.Select((color, i) => new AlphaKey(Place(i, colors.Length), color.A)))
    {
    }

    /// <summary>A copy in which each colour is replaced; times and alphas stay.</summary>
    public Gradient WithColors(Func<Color, Color> replace) =>
        new(m_colors.Select(key => key with { Color = replace(key.Color) }), m_alphas);

    /// <summary>Without keys of a kind that part is white or opaque.</summary>
    public Color Evaluate(float time)
    {
        var color = Color.White;
        for (var i = 0; i < m_colors.Length; i++)
        {
            var key = m_colors[i];
            if (i > 0 && time < key.Time)
            {
                var before = m_colors[i - 1];
                color = Color.Blend(before.Color, key.Color, (time - before.Time) / (key.Time - before.Time));
                break;
            }

            color = key.Color;
            if (time <= key.Time) break;
        }

        return color.WithAlpha(AlphaAt(time));
    }

    float AlphaAt(float time)
    {
        var alpha = 1f;
        for (var i = 0; i < m_alphas.Length; i++)
        {
            var key = m_alphas[i];
            if (i > 0 && time < key.Time)
            {
                var before = m_alphas[i - 1];
                return before.Alpha + (key.Alpha - before.Alpha) * (time - before.Time) / (key.Time - before.Time);
            }

            alpha = key.Alpha;
            if (time <= key.Time) break;
        }

        return alpha;
    }

    static float Place(int index, int count) => count < 2 ? 0 : index / (count - 1f);
}

/// <summary>A colour at a place of a gradient; its alpha doesn't count.</summary>
public readonly record struct ColorKey(float Time, Color Color);

/// <summary>An alpha at a place of a gradient.</summary>
public readonly record struct AlphaKey(float Time, float Alpha);
