/*
 * Tells analytics which rewards the player has unlocked, each at the moment it becomes obtainable.
 * Free rewards go out as points arrive; paid ones too if the track is open, otherwise all at once
 * on purchase.
 */
namespace Tumbloo;

// What analytics hears of the pass.
public static partial class GlubPassManager
{
    /// <summary>Reports the checkpoints that these battle points reached; the balance holds them already.</summary>
    public static void OnBPsEarned(int value)
    {
        foreach (var (tier, checkpoint) in ReachedTiers())
        {
            // Points minus value is the earlier balance. With 120 points after earning 30, a
            // threshold of 90 was already reported, while 100 is new.
            if (checkpoint.threshold <= Points - value) continue;
            ReportRewardAvaliable(tier, checkpoint.threshold, checkpoint.freeReward, premium: false);
            if (HaveGlubPassPurchased()) ReportRewardAvaliable(tier, checkpoint.threshold, checkpoint.paidReward, premium: true);
        }
    }

    public static void OnPremiumPurchased()
    {
        // Catches up on the paid rewards that OnBPsEarned left out while the track was closed.
        foreach (var (tier, checkpoint) in ReachedTiers()) ReportRewardAvaliable(tier, checkpoint.threshold, checkpoint.paidReward, premium: true);
    }

    public static void ReportRewardAvaliable(int tier, int threshold, Reward reward, bool premium)
    {
        var bundle = reward.GetAnalyticsBundle();
        if (!bundle.IsEmpty) AnalyticsController.Instance.GlubPassTierUnlocked(tier, threshold, bundle.rewardName, bundle.amount, premium);
    }

    /// <summary>Without the start.</summary>
    static IEnumerable<(int tier, GlubPassCheckpointConfig checkpoint)> ReachedTiers() =>
        GlubPassSeasonManager.GetCurrentPassConfig()?.GetReachedCheckpoints(Points).Index().Skip(1) ?? [];
}
