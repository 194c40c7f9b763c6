using KModules.GameConfiguration.SpecialTypes;

namespace KModules.GameConfiguration.ConfigLoader;

/// <summary>A reminder outside the game: its texts, and when it comes.</summary>
public sealed class Notification : ABaseConfigClass
{
    public string titleStrId = "";
    public string descriptionStrId = "";
    public Duration seconds = new();
}
