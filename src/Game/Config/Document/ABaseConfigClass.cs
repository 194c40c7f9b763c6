namespace KModules.GameConfiguration.ConfigLoader;

/// <summary>A row of the game's configuration.</summary>
public abstract class ABaseConfigClass
{
    public string id = "";
}
