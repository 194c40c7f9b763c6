namespace KModules.GameConfiguration.ConfigLoader;

/// <summary>Products that the shop leaves out.</summary>
public sealed class InApps : ABaseConfigClass
{
    public List<string> exclusions = [];
}
