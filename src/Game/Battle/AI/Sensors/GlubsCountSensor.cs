/*
 * Grades the number of creatures in the deciding group between two configured counts with
 * ValueLerp; the base class picks the config by the agent's behaviour.
 */
namespace Tumbloo.AI;

/// <summary>How many creatures the own group has.</summary>
public sealed class GlubsCountSensor : ValuedSensor<GlubsCountSensor.Config>
{
    protected override float Compute(AIAgent agent, Decision decision, Config config) =>
        ValueLerp(config, decision.blob.NumGlubs, config.MinGlubsCount, config.MaxGlubsCount);

    public sealed class Config : BaseSensorConfig
    {
        public float MinGlubsCount;
        public float MaxGlubsCount;
    }
}
