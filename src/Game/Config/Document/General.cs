namespace KModules.GameConfiguration.ConfigLoader;

/// <summary>What holds for the whole game.</summary>
public sealed class General : ABaseConfigClass
{
    public bool enableHaptics;
}
