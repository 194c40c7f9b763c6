using System.Numerics;

namespace Tumbloo;

/// <summary>Lets a label count up or down to each new number.</summary>
public sealed class CountingNumber : Component
{
    const double Seconds = 0.6;
    const float Swelling = 0.25f;

    Routine? m_counting;
    int m_shown;

    public required Label Label { get; init; }

    /// <summary>Swells for a moment when the number grows.</summary>
    public Control? Sign { get; init; }

    /// <summary>Stands behind the number.</summary>
    public string Suffix { get; set; } = "";

    /// <summary>Thousands apart, by a space that is read alike in every language.</summary>
    public static string Format(int number) => number.ToString("#,0").Replace(',', '\u00A0');

    /// <summary>Shows it at once.</summary>
    public void Set(int number)
    {
        m_counting?.Stop();
        Show(number, 1);
    }

    public void CountTo(int number)
    {
        m_counting?.Stop();
        var from = m_shown;
        m_counting = Tween.Run(this, Seconds, Ease.Out, part => Show((int)Math.Round(from + ((double)number - from) * part), number > from ? part : 1));
    }

    /// <summary>Lets what came fly to it, and counts it when it arrives.</summary>
    /// <param name="from">A place in the window.</param>
    public void Collect(int before, int now, Vector2 from)
    {
        if (now <= before || Sign is not Image sign) return;
        Set(before);
        FlyingSigns.Show(sign.Picture, from, sign, depth: 1, arrived: () => CountTo(now));
    }

    void Show(int number, float part)
    {
        m_shown = number;
        Label.Text = Format(number) + Suffix;
        Sign?.LocalScale = new(1 + Swelling * MathF.Sin(part * MathF.PI));
    }
}
