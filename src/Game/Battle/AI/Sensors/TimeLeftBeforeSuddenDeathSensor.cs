namespace Tumbloo.AI;

/// <summary>How much of the time before the water rises is left, from 1 to 0.</summary>
public sealed class TimeLeftBeforeSuddenDeathSensor : ValuedSensor<TimeLeftBeforeSuddenDeathSensor.Config>
{
    SuddenDeathTimer? m_timer;

    protected override float Compute(AIAgent agent, Decision decision, Config config)
    {
        m_timer ??= Game.Scenes.FindFirst<SuddenDeathTimer>();
        // Where nothing is counted down, there is always time.
        return Points(config, m_timer is { } timer ? timer.secondsLeft / SuddenDeathTimer.secondsTotal : 1);
    }

    public sealed class Config : BaseSensorConfig;
}
