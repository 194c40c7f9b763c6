using Engine;

namespace Tumbloo;

/// <summary>How parts of the match's display move, over seconds.</summary>
static class HudCurves
{
    /// <summary>The way from one end of a slide to the other: quick at first, then soft.</summary>
    public static readonly Curve InOut = new(new CurveKey(0, 0, 0, 6), new CurveKey(0.35f, 1));

    /// <summary>To and fro, as a part of the widest swing; it ends as it began.</summary>
    public static readonly Curve Shake = new(
        new CurveKey(0, 0, 0, 60), new CurveKey(0.05f, 1), new CurveKey(0.15f, -1), new CurveKey(0.2f, 0, 60, 60));
}
