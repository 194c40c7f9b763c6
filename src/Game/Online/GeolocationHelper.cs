namespace Tumbloo;

/// <summary>Knows which country the player is in.</summary>
public sealed class GeolocationHelper : Singleton<GeolocationHelper>
{
    public void Init() { }
}
