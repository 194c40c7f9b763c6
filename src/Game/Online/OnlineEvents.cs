namespace Tumbloo;

/// <summary>What the connection to the backend tells the rest of the game.</summary>
public static class OnlineEvents
{
    /// <summary>A step of the log-in, in words.</summary>
    public sealed class LoginStateChangeGameEvent : GameEvent
    {
        public string action = "";
    }

    /// <summary>Whether the player's profile reached the backend.</summary>
    public sealed class StorePlayerGameEvent : GameEvent
    {
        public string humanResult = "";
        public bool success;
    }
}
