namespace KModules.GameConfiguration.ConfigLoader;

/// <summary>A mission of the first minutes.</summary>
public sealed class TutorialMissionsData : ABaseConfigClass
{
    public string glubRaceId = "";
    public int goalValue;
    public int rewardValue;
    public string glubDistribution = "";
}
