namespace Tumbloo.AI;

/// <summary>Says how good it is to cast one certain thing: some points always, and more by what its sensors see.</summary>
public sealed class DecisionEvaluator : Component
{
    public List<BaseValuedSensor> m_valuedSensors { get; } = [];
    public float m_aggressiveBaseValue { get; init; }
    public float m_passiveBaseValue { get; init; }
    public float m_mixedBaseValue { get; init; }

    public float Evaluate(AIAgent agent, Decision decision)
    {
        var points = 0f;
        foreach (var sensor in m_valuedSensors) points += sensor.ComputePoints(agent, decision);
        return points + GetBaseValue(agent.behaviour);
    }

    public float GetBaseValue(AIBehaviour behaviour) => behaviour switch
    {
        AIBehaviour.Aggressive => m_aggressiveBaseValue,
        AIBehaviour.Passive => m_passiveBaseValue,
        AIBehaviour.Mixed => m_mixedBaseValue,
        _ => throw new ArgumentException("Unknown behaviour"),
    };
}
