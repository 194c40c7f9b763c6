namespace Tumbloo.AI;

/// <summary>How much bigger the own creature is than the biggest of all others; below 0 when it is smaller.</summary>
public sealed class BiggestEnemyDistanceSensor : ValuedSensor<BiggestEnemyDistanceSensor.Config>
{
    protected override float Compute(AIAgent agent, Decision decision, Config config) => GetBiggestEnemyGlub(agent.playerIndex) is { } other
        ? ValueLerp(config, decision.GetGlubFromCastingSide().sizeFactor - other.BiggestGlub.sizeFactor, config.MinEnemySizeDiff, config.MaxEnemySizeDiff)
        : 0;

    public sealed class Config : BaseSensorConfig
    {
        public float MinEnemySizeDiff;
        public float MaxEnemySizeDiff;
    }
}
