namespace KModules.GameConfiguration.ConfigLoader;

/// <summary>What a season gives instead of something the player cannot use.</summary>
public sealed class GlubPassFallback : ABaseConfigClass
{
    public string rewardFrom = "";
    public string rewardTo = "";
}
