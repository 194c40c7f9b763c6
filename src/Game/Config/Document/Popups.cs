namespace KModules.GameConfiguration.ConfigLoader;

/// <summary>When the player is asked for a rating.</summary>
public sealed class Popups : ABaseConfigClass
{
    public int rateMeVictoryThreshold;
    public int rateMeAnyThreshold;
    public int rateMeShowLimit;
    public int rateMeShopGap;
}
