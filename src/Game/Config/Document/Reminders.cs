using KModules.GameConfiguration.SpecialTypes;

namespace KModules.GameConfiguration.ConfigLoader;

/// <summary>A reminder outside the game: its texts, and when it comes.</summary>
public sealed class Notification : ABaseConfigClass
{
    public string titleStrId = "";
    public string descriptionStrId = "";
    public Duration seconds = new();
}

/// <summary>The countries from which one analytics event is sent.</summary>
public sealed class EventCountries : ABaseConfigClass
{
    public List<string> countryList = [];
}
