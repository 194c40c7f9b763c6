namespace Tumbloo;

/// <summary>A question for the server's time is over.</summary>
public sealed class ProtectedTimeSyncEvent(bool success) : GameEvent
{
    public bool success = success;
}
