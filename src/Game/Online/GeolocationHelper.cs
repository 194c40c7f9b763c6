namespace Tumbloo;

/// <summary>Knows which country the player is in.</summary>
public sealed class GeolocationHelper : Singleton<GeolocationHelper>
{
    public const string GEO_SERVER_URL = "https://config.tumbloo.example/feeder/geo";

    public void Init() { }
}
