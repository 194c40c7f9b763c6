namespace KModules.GameConfiguration.ConfigLoader;

/// <summary>The countries from which one analytics event is sent.</summary>
public sealed class EventCountries : ABaseConfigClass
{
    public List<string> countryList = [];
}
