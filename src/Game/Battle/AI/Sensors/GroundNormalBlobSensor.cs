/*
 * Casts a ray from the casting point straight down onto the terrain and grades the slope it hits
 * between two configured angles.
 */
using System.Numerics;

namespace Tumbloo.AI;

/// <summary>How steep the ground below is, in degrees.</summary>
public sealed class GroundNormalBlobSensor : ValuedSensor<GroundNormalBlobSensor.Config>
{
    protected override float Compute(AIAgent agent, Decision decision, Config config)
    {
        var ground = Game.Physics.Ray(decision.GetCastingPoint(), -Vector2.UnitY, mask: Game.Physics.Layers.Mask(PhysicsLayers.Terrain));
        // Level ground gives 0, a normal of (0.6, 0.8) about 37. The clamp keeps rounding errors
        // from turning Acos into NaN. Without a hit the ground counts as level.
        var angle = ground is { } hit ? float.RadiansToDegrees(MathF.Acos(Math.Clamp(Vector2.Dot(hit.Normal, Vector2.UnitY), -1, 1))) : 0;
        return ValueLerp(config, angle, config.MinAngle, config.MaxAngle);
    }

    public sealed class Config : BaseSensorConfig
    {
        public float MinAngle;
        public float MaxAngle;
    }
}
