using static Tumbloo.Reward.RewardAvailabilityStatus;

namespace Tumbloo;

// What the player gets where a reward would be useless.
public sealed partial class GlubPassReward
{
    /// <summary>Shards of a race that the player lacks stay as long as the checkpoint lies ahead: there is time to find the race.</summary>
    public static Reward FilterUnavailable(Reward reward, bool unlocked, bool collected)
    {
        var status = reward.CanGiveFullReward();
        if (collected || status is CAN_GIVE or TOKENS_FOR_INACTIVE_LEADERBOARD || status == SHARDS_FOR_MISSING_GLUB && !unlocked) return reward;
        if (GlubPassFullConfig.GetFallbackSettings()?.GetSubstituteReward(reward) is not { } substitute) return reward;
        LogChannels.GlubPass.Write($"can't give {reward.GetString()}, fallback to {substitute.GetString()}");
        return substitute;
    }
}
