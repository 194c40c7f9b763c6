namespace Tumbloo;

public sealed partial class OnlineController
{
    /// <summary>Gives the server the player's profile and a copy of the progress.</summary>
    public void StorePlayerProfile(string saveId) { }

    void OnMatchPlayed(MatchPlayed match) => StorePlayerProfile("AUTO");
}
