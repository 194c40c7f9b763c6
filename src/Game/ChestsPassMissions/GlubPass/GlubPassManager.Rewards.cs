namespace Tumbloo;

// What was reached and still waits to be collected, in this season and from earlier ones.
public static partial class GlubPassManager
{
    /// <summary>New copies, in the order of the checkpoints. None where no season has any.</summary>
    public static List<Reward>? GetAllUnclaimedRewards() =>
        GlubPassSeasonManager.GetCurrentPassConfig() is { } season ? [.. UnclaimedRewards(season).Select(reward => reward.Clone())] : null;

    public static bool HasRewardsUnclaimed() => GlubPassSeasonManager.GetCurrentPassConfig() is { } season && UnclaimedRewards(season).Any();

    /// <summary>At the end of a season, before its points are gone. Whoever calls it saves.</summary>
    public static void SaveUncollectedRewards()
    {
        if (GetStoredValues() is not { } stored || GetAllUnclaimedRewards() is not { } rewards) return;
        (stored.uncollectedRewards ??= []).AddRange(rewards);
        LogChannels.GlubPass.Write($"saved {rewards.Count} rewards");
    }

    public static List<Reward>? LastSeasonUncollectedRewards() => GetStoredValues()?.uncollectedRewards;

    public static bool HasUncollectedRewardsFromLastSeason() => LastSeasonUncollectedRewards() is { Count: > 0 };

    public static void ClearUncollectedRewards()
    {
        if (GetStoredValues() is not { } stored) return;
        stored.uncollectedRewards = null;
        Progress.SaveGlubPassStoredValues();
    }

    static IEnumerable<Reward> UnclaimedRewards(GlubPassConfig season)
    {
        foreach (var (i, checkpoint) in season.GetReachedCheckpoints(Points).Index())
        {
            if (!checkpoint.freeReward.IsEmpty && !IsRewardCollected(i, isFree: true)) yield return checkpoint.freeReward;
            if (HaveGlubPassPurchased() && !checkpoint.paidReward.IsEmpty && !IsRewardCollected(i, isFree: false)) yield return checkpoint.paidReward;
        }

        var repeated = season.GetRepeatedCheckpoint().freeReward;
        if (repeated.IsEmpty) yield break;
        for (var i = RepeatedRewardCollected(); i < season.GetRepeatedCopies(Points); i++) yield return repeated;
    }

    static List<int> GetCollected(bool isFree)
    {
        if (GetStoredValues() is not { } stored) return [];
        return isFree ? stored.collectedFreeRewards ??= [] : stored.collectedPaidRewards ??= [];
    }
}
