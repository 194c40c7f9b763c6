using Opening = Tumbloo.GachaManager.GachaTempContainer;

namespace Tumbloo;

/// <summary>Draws from the pools of chests. What a pool has given before counts, whichever chest it came from.</summary>
public static class PoolManager
{
    static PlayerProgressManager PlayerProgress => MetagameInfo.Instance.PlayerProgress;

    /// <param name="itemInd">The number of this draw from the pool, from 0 with each opening.</param>
    /// <returns>None when the pool has nothing for this player now.</returns>
    public static PoolItemSetting? GetItemFromPool(GachaPoolSettings pool, GachaItemSetting itemSettings, Opening opening, int itemInd)
    {
        if (GetStoredPoolSettings(pool.GetPoolId()) is not { } stored) return null;
        if (pool.GetPredeterminedPull(stored.numberOfOpens) is { } pull)
        {
            var next = pull.ElementAtOrDefault(itemInd);
            if (next != null) LogChannels.Gacha.Write($"selected predetermined {next.itemId}");
            return next;
        }

        var weights = GetUpdatedPoolWeights(pool, stored, itemSettings, opening);
        if (weights.Count == 0) return null;
        LogChannels.Gacha.Write($"weights {string.Join(", ", weights.Select(entry => $"{entry.Key.itemId} {entry.Value}"))}");
        var item = Helper.Distribution.GetRandomButWeight(weights)!;
        OnItemDrawnFromPool(stored, item);
        LogChannels.Gacha.Write($"selected item {item.itemId}");
        return item;
    }

    /// <summary>Belongs after the last draw of an opening: stores what all of them changed.</summary>
    public static void FinishOpeningPool(GachaPoolSettings pool)
    {
        if (GetStoredPoolSettings(pool.GetPoolId()) is not { } stored) return;
        stored.numberOfOpens++;
        PlayerProgress.SaveGachaValues();
    }

    /// <summary>What the pool has given so far; stored with the next draw when it is new.</summary>
    public static GachaStoredValues.StoredPoolSettings? GetStoredPoolSettings(string poolId)
    {
        if (PlayerProgress.GetStoredGachaValues() is not { } values) return null;
        var pools = values.poolSettings ??= [];
        if (pools.Find(pool => pool.poolId == poolId) is { } known) return known;
        var added = new GachaStoredValues.StoredPoolSettings { poolId = poolId };
        pools.Add(added);
        return added;
    }

    /// <summary>For the debug pages.</summary>
    public static void PrintStoredPoolData()
    {
        foreach (var pool in PlayerProgress.GetStoredGachaValues()?.poolSettings ?? [])
        {
            LogChannels.Gacha.Write("---");
            LogChannels.Gacha.Write($"pool: {pool.poolId}");
            LogChannels.Gacha.Write($"drawn: {pool.numberOfDraws}");
            LogChannels.Gacha.Write($"since lucky draw: {pool.numberOfDrawsSinceLastLuckyItem}");
        }
    }

    /// <summary>What can be drawn now, and how often. Lucky items become likelier the longer none came.</summary>
    static List<KeyValuePair<PoolItemSetting, int>> GetUpdatedPoolWeights(
        GachaPoolSettings pool, GachaStoredValues.StoredPoolSettings stored, GachaItemSetting itemSettings, Opening opening)
    {
        var luck = pool.GetLuckIncrement() * stored.numberOfDrawsSinceLastLuckyItem + 1;
        LogChannels.Gacha.Write($"current luck multiplier {luck}");
        return
        [
            .. from item in pool.GetPoolItems()
            where CanBeDrawn(item)
            let weight = item.isLucky > 0 ? (int)MathF.Ceiling(((luck - 1) * item.isLucky + 1) * item.weight) : item.weight
            where weight > 0
            select KeyValuePair.Create(item, weight),
        ];

        bool CanBeDrawn(PoolItemSetting item)
        {
            if (item.itemType == PoolItemType.Glub && !GachaItemResolver.HaveGlubsToUnlock(item.glubRarity, opening))
            {
                LogChannels.Gacha.Write($"skipping {item.glubRarity} as all glubs are or getting unlocked");
                return false;
            }

            if (itemSettings.GetItemSettings(item) is not { } settings) return true;
            if (!settings.repeatable && opening.HasItemOfType(item))
            {
                LogChannels.Gacha.Write($"excluding {item.itemId} for repetition");
                return false;
            }

            return (!settings.onlyWhenLeaderboard || LeaderboardManager.Instance.IsLeaderboardActive)
                && (!settings.onlyAfterArtefactTutorial || ArtefactTutorialController.IsFeatureUnlocked());
        }
    }

    static void OnItemDrawnFromPool(GachaStoredValues.StoredPoolSettings stored, PoolItemSetting item)
    {
        stored.numberOfDraws++;
        stored.numberOfDrawsSinceLastLuckyItem = item.isLucky > 0 ? 0 : stored.numberOfDrawsSinceLastLuckyItem + 1;
        LogChannels.Gacha.Write($"{(item.isLucky > 0 ? "drawn lucky, reset count" : "drawn unlucky, inc count")} {stored.numberOfDrawsSinceLastLuckyItem}");
    }
}
