namespace Tumbloo.GameEvents;

/// <summary>A leaderboard event began.</summary>
public sealed class LeaderboardStarted : GameEvent;

/// <summary>A leaderboard event from an earlier start still runs.</summary>
public sealed class LeaderboardContinues : GameEvent;

/// <summary>A leaderboard event is over.</summary>
public sealed class LeaderboardEnded : GameEvent;

/// <summary>The leaderboard asks for its explanation.</summary>
public sealed class ShowLeaderboardInfoPopup : GameEvent;

/// <summary>The explanation asks for the leaderboard.</summary>
public sealed class ShouldShowLeaderboardPopup : GameEvent;
