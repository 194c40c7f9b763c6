namespace Tumbloo.AI;

/// <summary>How far the nearest of all others is to the side.</summary>
public sealed class ClosestEnemyDistanceSensor : ValuedSensor<ClosestEnemyDistanceSensor.Config>
{
    protected override float Compute(AIAgent agent, Decision decision, Config config)
    {
        GetNearestEnemyGlub(agent.playerIndex, decision, config.CheckOnlyDecisionDirection, out var distance);
        return ValueLerp(config, distance, config.MinEnemyDistance, config.MaxEnemyDistance);
    }

    public sealed class Config : BaseSensorConfig
    {
        public float MinEnemyDistance;
        public float MaxEnemyDistance;

        /// <summary>Of each of their groups only the end on the decision's side.</summary>
        public bool CheckOnlyDecisionDirection;
    }
}
