namespace Engine;

/// <summary>A value that changes over time through fixed points, smoothly between them.</summary>
public sealed class Curve
{
    readonly CurveKey[] m_keys;

    public Curve(params CurveKey[] keys)
    {
        m_keys = [.. keys.OrderBy(key => key.Time)];
    }

    public IReadOnlyList<CurveKey> Keys => m_keys;
    public float LastTime => m_keys.Length == 0 ? 0 : m_keys[^1].Time;

    public static Curve Constant(float value) => new(new CurveKey(0, value), new CurveKey(1, value));
    public static Curve Line(float from, float to, float seconds = 1) =>
        new(new(0, from, 0, (to - from) / seconds), new(seconds, to, (to - from) / seconds, 0));
    public static Curve Smooth(float from, float to, float seconds = 1) => new(new CurveKey(0, from), new CurveKey(seconds, to));

    /// <summary>Before the first point the value of that point, after the last point the value of the last.</summary>
    public float Evaluate(float time)
    {
        if (m_keys.Length == 0) return 0;
        if (time <= m_keys[0].Time) return m_keys[0].Value;
        for (var i = 1; i < m_keys.Length; i++)
        {
            if (time > m_keys[i].Time) continue;
            return Between(m_keys[i - 1], m_keys[i], time);
        }

        return m_keys[^1].Value;
    }

    static float Between(CurveKey a, CurveKey b, float time)
    {
        var length = b.Time - a.Time;
        if (length <= 0) return b.Value;
        var t = (time - a.Time) / length;
        var (t2, t3) = (t * t, t * t * t);
        return (2 * t3 - 3 * t2 + 1) * a.Value + (t3 - 2 * t2 + t) * length * a.SlopeOut
            + (3 * t2 - 2 * t3) * b.Value + (t3 - t2) * length * b.SlopeIn;
    }
}

/// <summary>A point of a curve, with the slopes at which the curve arrives and leaves.</summary>
public readonly record struct CurveKey(float Time, float Value, float SlopeIn = 0, float SlopeOut = 0);
