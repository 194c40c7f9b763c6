namespace Tumbloo;

// What the makers of the game ask for from its debug pages.
public sealed partial class OnlineController
{
    // One list as long as there is none, since the pages look for a new one.
    readonly List<LeaderboardEvent> m_noLeaderboardEvents = [];

    /// <summary>The contests of the package; none before its first use.</summary>
    public List<LeaderboardEvent> GetAllLeaderboardEvents() => m_currentConfig?.GetLeaderboardEvents() ?? m_noLeaderboardEvents;

    public List<LeaderboardEvent> GetDebugLeaderboardEvents() => m_persistentData.debugLeaderboardEvents;

    /// <summary>Changes nothing: contests come from the server alone.</summary>
    public bool GenerateDebugLeaderboardEvent(DateTime startDate, DateTime endDate, int players) => false;

    /// <summary>Changes nothing either.</summary>
    public void RemoveAllDebugLeaderboardEvents() { }

    /// <summary>Writes how the server names the player into the log; what it knows the game by stays secret.</summary>
    public void ShowBackendCredential() =>
        LogChannels.Online.Write(m_dataLoader == null ? "The player did not log in. Try again later" : $"Credential: {m_dataLoader.GetUserId()}");
}
