namespace Tumbloo;

public sealed partial class Reward
{
    /// <summary>Whether the player can have it, or why not.</summary>
    public enum RewardAvailabilityStatus
    {
        CAN_GIVE = 0,
        SHARDS_FOR_MISSING_GLUB = 1,
        SHARDS_FOR_MAX_LVL_GLUB = 2,
        GLUB_OWNED = 3,
        TOKENS_FOR_INACTIVE_LEADERBOARD = 4,
        ARTEFACT_OWNED = 5,
        SHARDS_FOR_MISSING_ARTEFACT = 6,
        SHARDS_FOR_MAX_LVL_ARTEFACT = 7,
        ARTEFACT_FEATURE_LOCKED = 8,
    }
}
