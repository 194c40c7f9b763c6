namespace Tumbloo.AI;

/// <summary>How much bigger the own creature is than the nearest of all others; below 0 when it is smaller.</summary>
public sealed class ClosestEnemySizeSensor : ValuedSensor<ClosestEnemySizeSensor.Config>
{
    protected override float Compute(AIAgent agent, Decision decision, Config config) =>
        GetNearestEnemyGlub(agent.playerIndex, decision, config.CheckOnlyDecisionDirection, out _) is { } other
            ? ValueLerp(config, decision.GetGlubFromCastingSide().sizeFactor - other.sizeFactor, config.MinEnemySizeDiff, config.MaxEnemySizeDiff)
            : 0;

    public sealed class Config : BaseSensorConfig
    {
        public float MinEnemySizeDiff;
        public float MaxEnemySizeDiff;

        /// <summary>Of each of their groups only the end on the decision's side.</summary>
        public bool CheckOnlyDecisionDirection;
    }
}
