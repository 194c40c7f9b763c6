using System.Numerics;

namespace Engine;

/// <summary>Remembers where an object was drawn lately, the newest place first.</summary>
sealed class TrailMotion(Trail trail, int mostPoints) : Component
{
    readonly TrailPoint[] m_points = new TrailPoint[mostPoints];

    public int Count { get; private set; }
    public TrailPoint this[int index] => m_points[index];

    protected internal override void OnDisabled() => Count = 0;

    protected internal override void LateFrame()
    {
        var now = Game.Clock.Time;
        while (Count > 0 && now - m_points[Count - 1].Time > trail.Lifetime) Count--;
        if (!trail.Emits) return;

        // The newest point moves along until the one behind it is old enough; so the points last for the whole lifetime.
        var newest = new TrailPoint(trail.DrawnPosition, now);
        // Two points at one place would fold the ribbon.
        if (Count < 2 || m_points[0].Position != m_points[1].Position && now - m_points[1].Time >= trail.Lifetime / (mostPoints - 2))
        {
            Count = Math.Min(Count + 1, mostPoints);
            Array.Copy(m_points, 0, m_points, 1, Count - 1);
        }

        m_points[0] = newest;
    }
}

/// <summary>Where an object was, and when.</summary>
readonly record struct TrailPoint(Vector2 Position, double Time);
