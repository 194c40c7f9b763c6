namespace Tumbloo.Bench;

/// <summary>What somebody lives through in a match.</summary>
public sealed class Fate
{
    // Before that, one creature more or less says nothing.
    const double CountsFrom = 20;

    public double? FirstChild { get; private set; }

    public double? Out { get; private set; }

    /// <summary>At some time it had at most half as many creatures as the best.</summary>
    public bool WasFarBehind { get; private set; }

    public void Watch(double seconds, int glubs, int mostGlubs)
    {
        if (glubs > 1) FirstChild ??= seconds;
        if (glubs == 0) Out ??= seconds;
        WasFarBehind |= seconds > CountsFrom && glubs * 2 <= mostGlubs;
    }
}
