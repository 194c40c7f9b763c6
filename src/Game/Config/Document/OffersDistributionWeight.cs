namespace KModules.GameConfiguration.ConfigLoader;

/// <summary>How often offers pick one race.</summary>
public sealed class OffersDistributionWeight : ABaseConfigClass
{
    public int weight;
}
