namespace Tumbloo;

/// <summary>The shards with which races rise. A race holds as many as its levels still need; the rest becomes money.</summary>
public static class ShardManager
{
    const int SoftPerShard = 10;

    static GlubsDataProxy GlubsData => MetagameInfo.Instance.GlubsData;

    static PlayerProgressManager PlayerProgress => MetagameInfo.Instance.PlayerProgress;

    public static int GetGlubShards(GlubRaceID race) => PlayerProgress.GetGlubShardCount(race);

    public static bool GlubHasShards(GlubRaceID race, int amount) => GetGlubShards(race) >= amount;

    /// <summary>0 at the highest level.</summary>
    public static int GetShardsForUpgrade(GlubRaceID race) => PlayerProgress.GetUpgradePrice(race).shards;

    /// <summary>All that the levels from one on still need; a locked race's first level counts too.</summary>
    /// <param name="startWithLevel">Negative for the race's own.</param>
    public static int GetMaxShardGlubCarReceive(GlubRaceID race, int startWithLevel = -1) =>
        SumOfPrices(race, startWithLevel < 0 ? PlayerProgress.GetGlubLevel(race) : startWithLevel, GlubsData.GetMaxLevel(race));

    public static void AddGlubShards(GlubRaceID race, int count, string reason)
    {
        var (room, held) = (GetMaxShardGlubCarReceive(race), GetGlubShards(race));
        // After prices fell a race can hold too many: then this takes some away.
        var added = Math.Min(count, room - held);
        PlayerProgress.AddShards(race, added);
        if (count > added)
        {
            var coins = (int)Math.Min(((long)count - added) * GetGoldEquivalent(race), int.MaxValue);
            MetagameInfo.Instance.CurrencyManager.IncreaseBalance(CurrencyType.Soft, coins, "conversion", AnalyticsKeys.PurchaseTypes.Free, "");
        }

        EventManager.Instance.Raise(new ShardsAmountChanged { glubRace = race, count = added });
        AnalyticsController.Instance.OnShardsGained(race, added, reason);
    }

    public static void ConsumeShards(GlubRaceID race, int count)
    {
        PlayerProgress.AddShards(race, -count);
        EventManager.Instance.Raise(new ShardsAmountChanged { glubRace = race, count = -count });
        // The level that they are for, counted from 1.
        AnalyticsController.Instance.OnShardsSpent(race, count, PlayerProgress.GetGlubLevel(race) + 2);
    }

    /// <summary>What the levels since the first one took.</summary>
    public static int GetShardsEquivalentForSpent(GlubRaceID race) => SumOfPrices(race, 0, PlayerProgress.GetGlubLevel(race));

    public static int GetTotalShardsEarnt(GlubRaceID race) => GetShardsEquivalentForSpent(race) + GetGlubShards(race);

    /// <summary>What a shard too many is worth.</summary>
    public static int GetGoldEquivalent(GlubRaceID race) => SoftPerShard;

    public static Reward.RewardAvailabilityStatus CanGiveShardsToPlayer(GlubRaceID race)
    {
        if (!PlayerProgress.IsGlubUnlocked(race)) return Reward.RewardAvailabilityStatus.SHARDS_FOR_MISSING_GLUB;
        return PlayerProgress.IsGlubAtMaxLevel(race) ? Reward.RewardAvailabilityStatus.SHARDS_FOR_MAX_LVL_GLUB : Reward.RewardAvailabilityStatus.CAN_GIVE;
    }

    static int SumOfPrices(GlubRaceID race, int fromLevel, int toLevel)
    {
        var sum = 0;
        for (var level = fromLevel; level < toLevel; level++) sum += GlubsData.GetNextLevelUpgradePrice(race, level).shards;
        return sum;
    }
}
