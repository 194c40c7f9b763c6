/*
 * Turns one drawn pool item into a reward and changes into coins what the player has no room or
 * use for. GetRewardFromPool switches on the item's type, lets the Choose methods pick a race or
 * artefact, and lets Fit split amounts into what fits and what is converted. The opening holds
 * what earlier items of the same opening brought; it is only read here, so the caller must record
 * each result before resolving the next item.
 */
using Opening = Tumbloo.GachaManager.GachaTempContainer;

namespace Tumbloo;

/// <summary>Makes a reward of what was drawn from a pool. What the player can't use becomes coins. Nothing is given yet.</summary>
public static class GachaItemResolver
{
    static GlubsDataProxy GlubsData => MetagameInfo.Instance.GlubsData;

    static PlayerProgressManager PlayerProgress => MetagameInfo.Instance.PlayerProgress;

    /// <param name="multiplier">The chest's own, for what is scalable.</param>
    public static ResolveRewards GetRewardFromPool(PoolItemSetting item, float multiplier, GachaItemSetting itemSettings, Opening opening)
    {
        // Without settings the rate is 0, so whatever doesn't fit is lost without coins, and
        // amounts aren't scaled.
        var settings = itemSettings.GetItemSettings(item);
        var rate = settings?.conversionRate ?? 0;
        var resolved = new ResolveRewards();
        var reward = resolved.mainReward;
        switch (item.itemType)
        {
            case PoolItemType.Currency:
                reward.AddCurrency(item.currencyType, Amount());
                break;
            case PoolItemType.Energy:
                // Energy drawn earlier in this opening isn't in the player's stock yet, so it is
                // taken off the room.
                var energy = Fit(Amount(), "energy", EnergyManager.Instance.EnergyMissing() - opening.energy, rate, out resolved.convertedEnergy);
                if (energy > 0) reward.AddEnergy(energy);
                break;
            case PoolItemType.Shard:
                var owned = ChooseShard(itemSettings, opening);
                var factor = itemSettings.GetRarityCountMultiplier(GlubsData.GetGlubRarity(owned));
                // A factor of 0 or less means no scaling by rarity. Rounding up keeps a small
                // factor from turning a positive amount into 0. Either way the amount is rolled
                // once.
                var count = factor > 0 ? (int)MathF.Ceiling(factor * Amount()) : Amount();
                // Shards from earlier items in this opening count as held, or together they could
                // exceed what the race can use.
                AddShards(owned, count, ShardManager.GetGlubShards(owned) + opening.GetShardsFor(owned));
                break;
            case PoolItemType.SpecificShard:
                AddShards(item.glubRace, Amount(), ShardManager.GetGlubShards(item.glubRace));
                break;
            case PoolItemType.Glub or PoolItemType.AnyGlub:
                var race = item.itemType == PoolItemType.Glub ? ChooseNewGlub(item.glubRarity, opening) : ChooseAnyGlub(opening, itemSettings);
                // Null means that no locked race is left to choose, and the item becomes coins at
                // its rate.
                if (race is { } found) reward.AddGlub(found, surprise: true);
                else resolved.convertedGlubs = (int)MathF.Ceiling(rate);
                break;
            case PoolItemType.SpecificGlub:
                if (IsLocked(item.glubRace, opening)) reward.AddGlub(item.glubRace, surprise: false);
                else resolved.convertedGlubs = (int)MathF.Round(rate);
                break;
            case PoolItemType.Artefact or PoolItemType.AnyArtefact:
                // These coins go straight into the reward; no converted field counts them.
                if (ChooseNewArtefact(item.artefactRarity, opening) is { } artefact) reward.AddArtefact(artefact);
                else AddCoins((int)MathF.Ceiling(rate));
                break;
            case PoolItemType.ArtefactShard:
                var id = ChooseArtefactShard(opening);
                // Without an artefact the room is 0, so the whole amount becomes coins and the
                // null id is never used below.
                var room = id == null ? 0 : ArtefactShardManager.GetShardsCap(id, -1) - ArtefactShardManager.GetShards(id);
                var pieces = Fit(Amount(), $"{id} artefact shards", room, rate, out var coins);
                if (pieces > 0) reward.AddArtefactShards(id!, pieces);
                AddCoins(coins);
                break;
        }

        // Artefacts and their shards have paid their coins in their own cases, so adding them here
        // would pay twice.
        AddCoins(resolved.convertedGlubs + resolved.convertedEnergy + resolved.convertedShards);
        LogChannels.Gacha.Write($"{item.itemId} gives {reward.GetFullString()}");
        return resolved;

        // Rolls anew at each call, so call it once per item. The upper end of Range is exclusive,
        // hence the 1 added to let max come up. A scalable 10 with a multiplier of 1.5 gives 15.
        int Amount()
        {
            var amount = Runtime.Current.Random.Range(item.min, item.max + 1);
            return settings is { scalable: true } ? (int)MathF.Round(amount * multiplier) : amount;
        }

        void AddShards(GlubRaceID race, int amount, int held)
        {
            var shards = Fit(amount, $"{race} shards", ShardManager.GetMaxShardGlubCarReceive(race) - held, rate, out resolved.convertedShards);
            if (shards > 0) reward.AddShards(race, shards);
        }

        // Skips 0, so that a reward without coins doesn't get an empty currency entry.
        void AddCoins(int amount)
        {
            if (amount > 0) reward.AddCurrency(CurrencyType.Soft, amount);
        }
    }

    /// <summary>Whether a chest can give a new race of this rarity.</summary>
    public static bool HaveGlubsToUnlock(GlubRarity rarity, Opening opening) =>
        GlubsData.GetGlubsIDs(rarity).Exists(race => IsLocked(race, opening));

    public static GlubRaceID? ChooseNewGlub(GlubRarity rarity, Opening opening)
    {
        // Each locked race of the rarity is equally likely, unlike in ChooseAnyGlub, which goes by
        // weight.
        var candidates = GlubsData.GetGlubsIDs(rarity).FindAll(race => IsLocked(race, opening));
        return candidates.Count == 0 ? null : candidates[Runtime.Current.Random.Range(0, candidates.Count)];
    }

    public static GlubRaceID? ChooseAnyGlub(Opening opening, GachaItemSetting itemSettings)
    {
        // Only locked races get a weight, so one that was drawn earlier in this opening can't come
        // again.
        var weights = GlubsData.GetGlubsIDs().Where(race => IsLocked(race, opening)).ToDictionary(race => race, itemSettings.GetGlubWeight);
        return weights.Count == 0 ? null : Helper.Distribution.GetRandomButWeight(weights);
    }

    /// <summary>The owned race that gets shards. The more it still needs, the likelier it is.</summary>
    public static GlubRaceID ChooseShard(GachaItemSetting itemSettings, Opening opening)
    {
        // Rounding up keeps a race in the draw while it needs anything: 0.02 missing at a rarity
        // weight of 10 is 0.2 and counts as 1. A finished race gets 0.
        var weights = PlayerProgress.GetUnlockedGlubs().ToDictionary(
            race => race,
            race => (int)MathF.Ceiling(GetGlubWeight(race, opening) * itemSettings.GetRarityWeight(GlubsData.GetGlubRarity(race))));
        var chosen = Helper.Distribution.GetRandomButWeight(weights);
        LogChannels.Gacha.Write($"choosing shards: {string.Join(", ", weights.Select(entry => $"{entry.Key} {entry.Value}"))} -> {chosen}");
        return chosen;
    }

    /// <summary>How much of all the shards that a race can ever use is missing, from 0 to 1.</summary>
    public static float GetGlubWeight(GlubRaceID race, Opening opening)
    {
        // Of 200 usable shards, 120 earned and 30 from this opening leave 0.25. A total of 0 gives
        // 0 instead of a division by zero, and earning more than the total can't make the weight
        // negative.
        var total = ShardManager.GetMaxShardGlubCarReceive(race, startWithLevel: 0);
        return total <= 0 ? 0 : Math.Max(0, 1 - (ShardManager.GetTotalShardsEarnt(race) + opening.GetShardsFor(race)) / (float)total);
    }

    /// <param name="artefactRarity">Any when empty.</param>
    public static string? ChooseNewArtefact(string artefactRarity, Opening opening) =>
        Helper.Distribution.GetRandomButWeight(ArtefactManager.Instance.GetLockedArtefactWeights(artefactRarity, opening.newUnlockedArtefactIds));

    /// <summary>None for whoever has no artefact yet, or only finished ones.</summary>
    public static string? ChooseArtefactShard(Opening opening)
    {
        // Artefacts unlocked earlier in this opening are passed along, as the player's progress
        // doesn't know them yet.
        var weights = ArtefactManager.Instance.GetUnlockedArtefactWeights(opening.newUnlockedArtefactIds);
        if (weights.Count == 0) LogChannels.Gacha.Write("no artefacts to give shards for");
        return Helper.Distribution.GetRandomButWeight(weights);
    }

    /// <summary>
    /// A race that came up earlier in this opening counts as unlocked, although it hasn't been
    /// given yet.
    /// </summary>
    static bool IsLocked(GlubRaceID race, Opening opening) =>
        !PlayerProgress.IsGlubUnlocked(race) && !opening.newUnlockedGlubs.Contains(race);

    /// <summary>As much as there is room for, and the coins for the rest.</summary>
    static int Fit(int amount, string what, int room, float rate, out int coins)
    {
        // A negative room counts as 0. With 10 to give, room for 4 and a rate of 2.5, 4 fit and
        // the other 6 become 15 coins.
        var fits = Math.Min(amount, Math.Max(0, room));
        coins = (int)MathF.Round(rate * (amount - fits));
        if (fits < amount) LogChannels.Gacha.Write($"trying to give {amount} {what}; converting {amount - fits} to {coins} gold");
        return fits;
    }

    /// <summary>What one item brings, coins for the useless part included, and how many of the coins are such.</summary>
    public sealed class ResolveRewards
    {
        public Reward mainReward = new();
        /// <summary>
        /// These tell where coins came from; the coins themselves are already in mainReward and
        /// must not be given again. They are fields because Fit writes to some of them through out.
        /// </summary>
        public int convertedShards;
        public int convertedGlubs;
        public int convertedEnergy;
    }
}
