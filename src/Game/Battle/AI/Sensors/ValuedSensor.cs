/*
 * Picks the config for the agent's behaviour and has the subclass turn the decision into a value
 * with it. ComputePoints adds the config's base points to that value, while the public Compute
 * leaves them out.
 */
namespace Tumbloo.AI;

/// <summary>A sensor that each kind of opponent weighs in its own way, or not at all.</summary>
public abstract class ValuedSensor<T> : BaseValuedSensor where T : BaseSensorConfig
{
    public T? m_aggressiveConfig { get; init; }
    public T? m_passiveConfig { get; init; }
    public T? m_mixedConfig { get; init; }

    public sealed override float ComputePoints(AIAgent agent, Decision decision) =>
        GetConfigForAgent(agent) is { } config ? config.BasePoints + Compute(agent, decision, config) : 0;

    public sealed override float Compute(AIAgent agent, Decision decision) =>
        GetConfigForAgent(agent) is { } config ? Compute(agent, decision, config) : 0;

    protected abstract float Compute(AIAgent agent, Decision decision, T config);

    /// <summary>
    /// Null means that this behaviour ignores the sensor: both public methods then give 0 without
    /// calling the subclass.
    /// </summary>
    T? GetConfigForAgent(AIAgent agent) => agent.behaviour switch
    {
        AIBehaviour.Aggressive => m_aggressiveConfig,
        AIBehaviour.Passive => m_passiveConfig,
        AIBehaviour.Mixed => m_mixedConfig,
        _ => throw new InvalidOperationException("Unknown AI behaviour"),
    };
}
