namespace Tumbloo.AI;

/// <summary>How many points a sensor gives for what it sees. Designers write these.</summary>
public abstract class BaseSensorConfig
{
    /// <summary>The points where the curve is 0.</summary>
    public float MinPoints;

    /// <summary>The points where the curve is 1.</summary>
    public float MaxPoints;

    /// <summary>Points that the sensor gives in any case.</summary>
    public float BasePoints;

    /// <summary>From the lower end of what the sensor looks for, at time 0, to the upper end, at time 1.</summary>
    public Curve Curve = Curve.Smooth(0, 1);
}
