namespace Tumbloo;

/// <summary>What the game remembers about its dealings with the server.</summary>
public sealed class OnlinePersistentData
{
    /// <summary>The code by which the player can be found; empty until somebody asks for it.</summary>
    public string? randomPlayerString;
}
