namespace KModules.GameConfiguration.ConfigLoader;

/// <summary>How a simulated competitor plays.</summary>
public sealed class LeaderboardBotProfiles : ABaseConfigClass
{
    public string engage = "";
    public string winRate = "";
}
