namespace KModules.GameConfiguration.ConfigLoader;

/// <summary>How often simulated competitors play a number of sessions, or of matches in one.</summary>
public sealed class LeaderboardBotEngage : ABaseConfigClass
{
    public int low;
    public int mid;
    public int high;
}
