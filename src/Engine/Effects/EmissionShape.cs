using System.Numerics;

namespace Engine;

/// <summary>Where particles begin: at a point, in a circle or box around it, or on a level edge.</summary>
public readonly record struct EmissionShape
{
    readonly Vector2 m_half;
    readonly bool m_round;

    EmissionShape(Vector2 half, bool round) => (m_half, m_round) = (half, round);

    public static EmissionShape Circle(float radius) => new(new(radius), round: true);
    public static EmissionShape Box(float width, float height) => new(new Vector2(width, height) / 2, round: false);
    public static EmissionShape Edge(float width) => Box(width, 0);

    internal Vector2 Pick(RandomSource random)
    {
        if (m_half == Vector2.Zero) return Vector2.Zero;
        if (!m_round) return new(random.Range(-m_half.X, m_half.X), random.Range(-m_half.Y, m_half.Y));
        // The root spreads them evenly over the area.
        var (sin, cos) = MathF.SinCos(random.Range(0, MathF.Tau));
        return m_half * MathF.Sqrt(random.Unit()) * new Vector2(cos, sin);
    }
}
