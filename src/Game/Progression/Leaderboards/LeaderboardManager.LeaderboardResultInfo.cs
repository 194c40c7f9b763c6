namespace Tumbloo;

public sealed partial class LeaderboardManager
{
    /// <summary>How a contest ended for the player.</summary>
    public sealed class LeaderboardResultInfo : GrowingRecord
    {
        public string? leaderboardId;

        /// <summary>Counted from 0.</summary>
        public int resultPlace;
        public int resultPoints;
        public Reward? reward;
        public int remainingTokens;
    }
}
