namespace Tumbloo;

// What was reached and still waits to be collected, in this season and from earlier ones.
public static partial class GlubPassManager
{
    /// <summary>New copies, in the order of the checkpoints. None where no season has any.</summary>
    public static List<Reward>? GetAllUnclaimedRewards() =>
        GlubPassSeasonManager.GetCurrentPassConfig() is { } season ? [.. UnclaimedRewards(season).Select(reward => reward.Clone())] : null;

    public static bool HasRewardsUnclaimed() => GlubPassSeasonManager.GetCurrentPassConfig() is { } season && UnclaimedRewards(season).Any();

    /// <summary>The first checkpoint whose free reward waits to be collected. None when the player has collected all that was reached.</summary>
    public static int? FirstUnclaimedCheckpoint()
    {
        var reached = GlubPassSeasonManager.GetCurrentPassConfig()?.GetReachedCheckpoints(Points) ?? [];
        foreach (var (i, checkpoint) in reached.Index())
        {
            if (!checkpoint.freeReward.IsEmpty && !IsRewardCollected(i, isFree: true)) return i;
        }

        return null;
    }

    /// <summary>The player gets it when it is shown.</summary>
    /// <param name="onGranted">Runs in that frame.</param>
    public static void GiveReward(Reward reward, Action? onFinished, Action onGranted) =>
        RewardManager.ShowAllRewards(DrawRaces([reward]), onFinished, "glubpass_free", onGranted);

    /// <summary>At the end of a season, before its points are gone. Whoever calls it saves.</summary>
    public static void SaveUncollectedRewards()
    {
        if (GetStoredValues() is not { } stored || GetAllUnclaimedRewards() is not { } rewards) return;
        (stored.uncollectedRewards ??= []).AddRange(rewards);
        LogChannels.GlubPass.Write($"saved {rewards.Count} rewards");
    }

    public static List<Reward>? LastSeasonUncollectedRewards() => GetStoredValues()?.uncollectedRewards;

    public static bool HasUncollectedRewardsFromLastSeason() => LastSeasonUncollectedRewards() is { Count: > 0 };

    /// <summary>
    /// Shows what earlier seasons left. Each thing is crossed off in the frame in which it is the player's, so that none is
    /// lost or comes twice.
    /// </summary>
    public static void GiveUncollectedRewards(Action onFinished)
    {
        if (LastSeasonUncollectedRewards() is not { Count: > 0 } left) return;
        List<Reward> waiting = [.. left];
        var gifts = Reward.GroupAndSort(DrawRaces(waiting), resolve: false);
        RewardManager.ShowAllRewards(gifts, onFinished, "glubpass_all", () => ClearUncollectedRewards(waiting));
        // The chests are kept as unopened ones from now on.
        Reward.ClearGachas(left);
        Progress.SaveGlubPassStoredValues();
    }

    /// <summary>For a reward that the player gets although its season, which has just ended, kept it for later.</summary>
    /// <returns>False when none was kept.</returns>
    public static bool ForgetUncollectedReward(Reward reward)
    {
        var (left, content) = (LastSeasonUncollectedRewards() ?? [], reward.GetFullString());
        if (left.FindLastIndex(kept => kept.GetFullString() == content) is not (>= 0 and var index)) return false;
        left.RemoveAt(index);
        Progress.SaveGlubPassStoredValues();
        return true;
    }

    /// <summary>
    /// Each race that is still open becomes another one. Where none is left, where it can't rise or comes twice, something else takes
    /// its place.
    /// </summary>
    static List<Reward> DrawRaces(List<Reward> rewards)
    {
        var drawn = new List<Reward>();
        foreach (var part in rewards.SelectMany(reward => reward.SplitSorted()))
        {
            var given = part.Clone();
            given.Resolve([.. rewards, .. drawn]);
            var isUseless = given.IsEmpty || given.glubs.Exists(race => Progress.IsGlubAtMaxLevel(race) || drawn.Exists(other => other.glubs.Contains(race)));
            var substitute = isUseless ? GlubPassFullConfig.GetFallbackSettings()?.GetSubstitute(part) : null;
            // The part itself would be a present with nobody in it.
            drawn.Add(substitute == null || substitute == part ? given : substitute);
        }

        return drawn;
    }

    static void ClearUncollectedRewards(List<Reward> given)
    {
        LastSeasonUncollectedRewards()?.RemoveAll(given.Contains);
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
