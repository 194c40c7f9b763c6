namespace Tumbloo.AI;

/// <summary>How many sizes the biggest creature of the own group has grown.</summary>
public sealed class BiggestGlubSensor : ValuedSensor<BiggestGlubSensor.Config>
{
    protected override float Compute(AIAgent agent, Decision decision, Config config) =>
        ValueLerp(config, decision.blob.BiggestGlub.sizeLevel, config.MinEnemySizeLevel, config.MaxEnemySizeLevel);

    public sealed class Config : BaseSensorConfig
    {
        public float MinEnemySizeLevel;
        public float MaxEnemySizeLevel;
    }
}
