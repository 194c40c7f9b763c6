namespace Tumbloo;

/// <summary>The shards that artefacts are improved with; each artefact has its own.</summary>
public static class ArtefactShardManager
{
    static ArtefactManager Artefacts => ArtefactManager.Instance;

    public static int GetShards(string artefactId) => Artefacts.GetArtefactStats(artefactId).shards;

    /// <summary>Keeps no more than all levels together cost. Listeners hear the whole amount, not what was kept.</summary>
    public static void AddShards(string artefactId, int value, string reason)
    {
        if (Artefacts.GetArtefactConfigData(artefactId) == null) return;
        Change(artefactId, value, GetShardsCap(artefactId, -1));
        AnalyticsController.Instance.OnArtefactShardsGained(artefactId, value, reason);
    }

    public static void SpendShards(string artefactId, int value, int newArtefactLevel)
    {
        if (Artefacts.GetArtefactConfigData(artefactId) == null) return;
        Change(artefactId, -value, int.MaxValue);
        AnalyticsController.Instance.OnArtefactShardsSpent(artefactId, value, newArtefactLevel);
    }

    /// <summary>For the debug pages; stored with the next change.</summary>
    public static void ResetShards(string artefactId) => Artefacts.GetArtefactStats(artefactId).shards = 0;

    /// <summary>What all levels cost together, or, unless the start is negative, those that are still ahead.</summary>
    public static int GetShardsCap(string artefactId, int startWithLevel)
    {
        var cap = 0;
        var firstLevel = startWithLevel < 0 ? 1 : Artefacts.GetArtefactLevel(artefactId) + 1;
        for (var level = firstLevel; level <= Artefacts.GetMaxLevel(artefactId); level++) cap += Artefacts.GetUpgradeCost(artefactId, level).shards;
        return cap;
    }

    public static Reward.RewardAvailabilityStatus CanGiveShardsToPlayer(string artefactId)
    {
        var stats = Artefacts.GetArtefactStats(artefactId);
        if (!stats.isUnlocked) return Reward.RewardAvailabilityStatus.SHARDS_FOR_MISSING_ARTEFACT;
        return stats.level >= Artefacts.GetMaxLevel(artefactId)
            ? Reward.RewardAvailabilityStatus.SHARDS_FOR_MAX_LVL_ARTEFACT
            : Reward.RewardAvailabilityStatus.CAN_GIVE;
    }

    static void Change(string artefactId, int value, int cap)
    {
        var stats = Artefacts.GetArtefactStats(artefactId);
        stats.shards = (int)Math.Clamp((long)stats.shards + value, 0, cap);
        MetagameInfo.Instance.PlayerProgress.SaveToPrefs();
        EventManager.Instance.Raise(new ArtefactShardsAmountChanged { artefactId = artefactId, count = value });
    }
}
