namespace KModules.GameConfiguration.ConfigLoader;

/// <summary>How many of 100 matches simulated competitors win in one world.</summary>
public sealed class LeaderboardBotWinRate : ABaseConfigClass
{
    public int low;
    public int mid;
    public int high;
}
