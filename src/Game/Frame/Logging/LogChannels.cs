/*
 * Gives callers a named channel of the running game's log. Each property looks its channel up anew
 * through Named, so nothing is held here and a change of Runtime.Current takes effect at the next
 * access.
 */
namespace Tumbloo;

/// <summary>The log under the names of the game's parts.</summary>
public static class LogChannels
{
    public static LogChannel ArtefactsMatchmaking => Named("ArtefactsMatchmaking");
    /// <summary>
    /// Capitals differ between the names, so take the string from here instead of deriving it from
    /// the property.
    /// </summary>
    public static LogChannel Configs => Named("configs");
    public static LogChannel Gacha => Named("gacha");
    public static LogChannel Gameplay => Named("gameplay");
    public static LogChannel GlubPass => Named("GlubPass");
    public static LogChannel Leaderboard => Named("Leaderboard");
    public static LogChannel Mastery => Named("mastery");
    public static LogChannel Matchmaking => Named("matchmaking");
    public static LogChannel Offers => Named("offers");
    public static LogChannel Online => Named("Online");
    public static LogChannel Ui => Named("ui");

    static LogChannel Named(string name) => Runtime.Current.Log.Channel(name);
}
