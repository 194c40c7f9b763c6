using Engine;

namespace Tumbloo.AI;

/// <summary>Plays for a participant who isn't human.</summary>
public class AIAgent : Component
{
    public int playerIndex { get; set; }

    public AIBehaviour behaviour { get; set; }
}
