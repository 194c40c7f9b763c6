namespace Tumbloo.AI;

/// <summary>How high the own group is above the water.</summary>
public sealed class WaterDistanceBlobSensor : ValuedSensor<WaterDistanceBlobSensor.Config>
{
    WaterSuddenDeathController? m_water;

    public enum AnchorSide
    {
        Top = 0,
        Bottom = 1,
    }

    protected override float Compute(AIAgent agent, Decision decision, Config config)
    {
        m_water ??= Game.Scenes.FindFirst<WaterSuddenDeathController>();
        var (from, to) = (config.DistanceMinPoints, config.DistanceMaxPoints);
        // Where there is no water, it is as far away as can be.
        var distance = m_water is { } water ? GetBlobPositionY(decision.blob, config) - water.GetWaterBodyBounds().Max.Y : float.PositiveInfinity;
        return ValueLerp(config, SmartClamp(distance, from, to), from, to);
    }

    static float GetBlobPositionY(Blob blob, Config config) => config.anchorSide switch
    {
        AnchorSide.Top => blob.Glubs.Max(glub => glub.Object.Position.Y),
        AnchorSide.Bottom => blob.Glubs.Min(glub => glub.Object.Position.Y),
        _ => 0,
    };

    /// <summary>The bounds come in any order.</summary>
    static float SmartClamp(float value, float a, float b) => Math.Clamp(value, Math.Min(a, b), Math.Max(a, b));

    public sealed class Config : BaseSensorConfig
    {
        // Distances, whatever their names say.

        public float DistanceMinPoints;
        public float DistanceMaxPoints;

        /// <summary>Whose height counts: that of the highest or of the lowest.</summary>
        public AnchorSide anchorSide;
    }
}
