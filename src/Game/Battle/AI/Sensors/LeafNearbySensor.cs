/*
 * Finds the smallest sideways distance, whatever the height, from the casting point to an active
 * object with the leaf tag, and grades it between two configured distances.
 */
namespace Tumbloo.AI;

/// <summary>How far the nearest plant is to the side.</summary>
public sealed class LeafNearbySensor : ValuedSensor<LeafNearbySensor.Config>
{
    const string LeafTag = "Leaf";

    protected override float Compute(AIAgent agent, Decision decision, Config config)
    {
        var (x, nearest) = (decision.GetCastingX(), float.PositiveInfinity);
        // All plants belong to the arena.
        foreach (var item in Arena.Instance?.Object.All<SceneObject>(alsoInactive: false) ?? [])
        {
            if (item.Tag == LeafTag) nearest = Math.Min(nearest, Math.Abs(item.Position.X - x));
        }

        // Still infinite without an arena or a tagged object: the sensor then adds nothing to the
        // config's base points.
        return float.IsFinite(nearest) ? ValueLerp(config, nearest, config.MinLeafDistance, config.MaxLeafDistance) : 0;
    }

    public sealed class Config : BaseSensorConfig
    {
        public float MinLeafDistance;
        public float MaxLeafDistance;
    }
}
