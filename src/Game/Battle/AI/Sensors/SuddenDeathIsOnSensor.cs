namespace Tumbloo.AI;

/// <summary>The upper points once the water rises, the lower ones before.</summary>
public sealed class SuddenDeathIsOnSensor : ValuedSensor<SuddenDeathIsOnSensor.Config>
{
    WaterSuddenDeathController? m_water;

    protected override float Compute(AIAgent agent, Decision decision, Config config)
    {
        m_water ??= Game.Scenes.FindFirst<WaterSuddenDeathController>();
        return m_water is { IsStarted: true } ? config.MaxPoints : config.MinPoints;
    }

    public sealed class Config : BaseSensorConfig;
}
