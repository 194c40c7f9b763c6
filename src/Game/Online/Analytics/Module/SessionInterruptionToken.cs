namespace KModules.Analytics;

/// <summary>Says that the player left the game for the game's own purpose, such as a purchase.</summary>
public sealed class SessionInterruptionToken
{
    public bool isActive;
}
