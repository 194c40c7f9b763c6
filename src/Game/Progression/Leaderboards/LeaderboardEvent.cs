namespace Tumbloo;

/// <summary>A contest as the server announces it.</summary>
public sealed class LeaderboardEvent
{
    public string id = "";

    /// <summary>Whether it is known when the contest begins and ends. No contest can be played yet.</summary>
    public bool ParseTimes() => false;
}

/// <summary>A contest as it stands in its file.</summary>
public sealed record LeaderboardEventParser(LeaderboardEvent? Data);
