namespace Tumbloo;

public sealed partial class Reward
{
    /// <summary>
    /// Gives the player everything but the chests, which have to be opened. Races and artefacts come before their shards,
    /// which would be worth nothing to somebody without them.
    /// </summary>
    public void Apply(string reason, string type, string subreason, bool sendVisualEvent, string? glubReason = null)
    {
        var meta = MetagameInfo.Instance;
        foreach (var (currency, amount) in currencies) meta.CurrencyManager.IncreaseBalance(currency, amount, reason, type, subreason);
        if (trophies != 0) meta.PlayerProgress.OnMatchCompletedGainedTrophies(trophies);
        if (energy != 0) EnergyManager.Instance.AddEnergy(energy, reason);
        foreach (var race in glubs) meta.PlayerProgress.UnlockGlub(race, glubReason ?? reason, sendVisualEvent);
        foreach (var (race, amount) in shards.Where(entry => entry.Value != 0)) ShardManager.AddGlubShards(race, amount, reason);
        foreach (var id in artefactIds) ArtefactManager.Instance.UnlockArtefact(id, reason);
        foreach (var (id, amount) in artefactShards.Where(entry => entry.Value != 0)) ArtefactShardManager.AddShards(id, amount, reason);

        foreach (var _ in randomGlubsOfRarity) Runtime.Current.Log.Error("trying to apply a random rarity reward");
        if (shardsForGlubGiven > 0) Runtime.Current.Log.Error("trying to give abstract shards");
        meta.PlayerProgress.SaveToPrefs();
    }

    /// <summary>The first reason for which the player can't have all of it now.</summary>
    public RewardAvailabilityStatus CanGiveFullReward()
    {
        var progress = MetagameInfo.Instance.PlayerProgress;
        if (glubs.Exists(progress.IsGlubUnlocked) || randomGlubsOfRarity.Exists(progress.AreAllGlubsUnlocked)) return RewardAvailabilityStatus.GLUB_OWNED;

        // Shards may be for what the same reward unlocks.
        var obstacle = FirstObstacle(shards.Keys.Except(glubs), ShardManager.CanGiveShardsToPlayer);
        if (obstacle != RewardAvailabilityStatus.CAN_GIVE) return obstacle;
        if (GetCurrency(CurrencyType.LeaderboardToken) > 0 && !LeaderboardManager.Instance.IsLeaderboardActive)
            return RewardAvailabilityStatus.TOKENS_FOR_INACTIVE_LEADERBOARD;

        var needsArtefacts = GetCurrency(CurrencyType.MagicCurrency) > 0 || artefactIds.Count + artefactShards.Count > 0;
        if (needsArtefacts && !ArtefactTutorialController.IsFeatureUnlocked()) return RewardAvailabilityStatus.ARTEFACT_FEATURE_LOCKED;
        if (artefactIds.Exists(ArtefactManager.Instance.IsArtefactUnlocked)) return RewardAvailabilityStatus.ARTEFACT_OWNED;
        return FirstObstacle(artefactShards.Keys.Except(artefactIds), ArtefactShardManager.CanGiveShardsToPlayer);
    }

    /// <summary>Decides which races and whose shards it is. Races that other rewards give at the same time are left to them.</summary>
    public void Resolve(List<Reward>? otherRewards)
    {
        otherRewards ??= [];
        foreach (var rarity in randomGlubsOfRarity) ResolveRandomGlubOfRarity(rarity, otherRewards);
        randomGlubsOfRarity.Clear();
        if (shardsForGlubGiven > 0) ResolveShardsForGivenGlub(shardsForGlubGiven, otherRewards);
    }

    /// <summary>Puts everything together and takes it apart again, so that each kind comes once.</summary>
    public static List<Reward> GroupAndSort(List<Reward> rewardList, bool resolve)
    {
        var all = new Reward();
        foreach (var reward in rewardList) all.MergeWith(reward);
        if (resolve) all.Resolve(null);
        return all.SplitSorted();
    }

    static RewardAvailabilityStatus FirstObstacle<T>(IEnumerable<T> owners, Func<T, RewardAvailabilityStatus> test) =>
        owners.Select(test).FirstOrDefault(status => status != RewardAvailabilityStatus.CAN_GIVE);

    void ResolveRandomGlubOfRarity(GlubRarity rarity, List<Reward> otherRewards)
    {
        var meta = MetagameInfo.Instance;
        var candidates = meta.GlubsData.GetGlubsIDs(rarity)
            .FindAll(race => !meta.PlayerProgress.IsGlubUnlocked(race) && !glubs.Contains(race) && !otherRewards.Exists(other => other.glubs.Contains(race)));
        if (candidates.Count > 0) AddGlub(candidates[Runtime.Current.Random.Range(0, candidates.Count)], false);
    }

    void ResolveShardsForGivenGlub(int amount, List<Reward> otherRewards)
    {
        var giver = glubs.Count > 0 ? this : otherRewards.Find(other => other.glubs.Count > 0);
        if (giver != null) AddShards(giver.glubs[0], amount);
        else Runtime.Current.Log.Error("can't give shards to given glub");
        shardsForGlubGiven = 0;
    }
}
