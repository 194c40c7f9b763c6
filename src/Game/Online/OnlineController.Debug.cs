namespace Tumbloo;

// What the makers of the game ask for from its debug pages.
public sealed partial class OnlineController
{
    // One list as long as there is none, since the pages look for a new one.
    readonly List<LeaderboardEvent> m_noLeaderboardEvents = [];

    /// <summary>The contests of the package; none before its first use.</summary>
    public List<LeaderboardEvent> GetAllLeaderboardEvents() => m_currentConfig?.GetLeaderboardEvents() ?? m_noLeaderboardEvents;

    public List<LeaderboardEvent> GetDebugLeaderboardEvents() => m_persistentData.debugLeaderboardEvents;
}
