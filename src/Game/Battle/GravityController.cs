using System.Numerics;

namespace Tumbloo;

/// <summary>The match's gravity, which artefacts can weaken or turn upwards for a while.</summary>
public sealed class GravityController
{
    readonly DistributedTimedEffectsList<GravityAlteration, float> m_gravityAlteredForce;

    /// <param name="arenaGravity">What holds while nothing changes it.</param>
    public GravityController(Vector2 arenaGravity)
    {
        defaultGravity = arenaGravity;
        Runtime.Current.Physics.Gravity = arenaGravity;
        m_gravityAlteredForce = new(arenaGravity.Y);
        m_gravityAlteredForce.SetAggregationFunction((strongest, item, duration) =>
            Math.Max(strongest, item.force * (item.curve?.Evaluate(duration.percentageCompleted) ?? 1)));
    }

    public Vector2 defaultGravity { get; }

    /// <summary>Of several the one that points highest counts.</summary>
    public void Alter(float force, float duration, Curve? curve = null) => m_gravityAlteredForce.Add(new(force, curve), duration);

    public void Update()
    {
        m_gravityAlteredForce.Update();
        var total = m_gravityAlteredForce.GetTotal();
        var physics = Runtime.Current.Physics;
        if (Math.Abs(physics.Gravity.Y - total) > 1e-5f) physics.Gravity = total == defaultGravity.Y ? defaultGravity : new(0, total);
    }

    readonly record struct GravityAlteration(float force, Curve? curve);
}
