namespace Tumbloo.AI;

/// <summary>How an opponent weighs its choices.</summary>
public enum AIBehaviour
{
    Aggressive = 0,
    Passive = 1,
    Mixed = 2,
}
