namespace KModules.GameConfiguration.ConfigLoader;

/// <summary>How often chests pick one race.</summary>
public sealed class GachaGlubSettings : ABaseConfigClass
{
    public int weight;
}
