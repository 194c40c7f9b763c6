namespace Tumbloo;

/// <summary>Knows which country the player is in, since some events may be sent from some countries only.</summary>
public sealed class GeolocationHelper : Singleton<GeolocationHelper>
{
    public const string PLAYER_COUNTRY_KEY = "PLAYER_COUNTRY";
    public const string PLAYER_DEFAULT_COUNTRY = "US";

    string? m_geolocalizationId;
    Routine? m_lookup;

    public static string GEO_SERVER_URL => AppConfig.ServerAddress + "/feeder/geo";

    /// <summary>Asks once, however often the game boots.</summary>
    public void Init() => m_lookup ??= Run(CacheGeoLocation(GEO_SERVER_URL));

    /// <summary>What counts without a network.</summary>
    public string GetCachedCountry()
    {
        if (Game.Preferences.ReadText(PLAYER_COUNTRY_KEY) is { Length: > 0 } country) return country;
        Game.Preferences.WriteText(PLAYER_COUNTRY_KEY, PLAYER_DEFAULT_COUNTRY);
        return PLAYER_DEFAULT_COUNTRY;
    }

    /// <summary>An event without a list of countries may always be sent; one with a list has to wait for the answer.</summary>
    public bool EventAvailableInCurrentCountry(string eventId) =>
        Temp.Settings.EventCountriesData(eventId) is not { } filter
        || (m_geolocalizationId is { } country && filter.countryList.Contains(country));

    IEnumerator<Wait> CacheGeoLocation(string uri)
    {
        var request = Game.Http.Get(uri);
        yield return Wait.Until(() => request.IsDone);
        m_geolocalizationId = request.Error != "" ? GetCachedCountry() : request.Text.Trim();
    }
}
