namespace Tumbloo;

/// <summary>
/// The trophy road: the worlds lie end to end along the mastery points of all races together. What was reached stays open,
/// but a world's bar follows the points that the player has now.
/// </summary>
public static class WorldProgress
{
    static PlayerProgressManager PlayerProgress => MetagameInfo.Instance.PlayerProgress;

    static WorldsDataProxy WorldsData => MetagameInfo.Instance.WorldsData;

    public static int CalculateLeftBound(WorldID worldID) =>
        WorldsData.GetWorldsIds().TakeWhile(world => world != worldID).Sum(WorldsData.GetTrophiesToComplete);

    public static WorldInfo GetWorldInfo(WorldID worldId)
    {
        if (worldId == WorldID.Undefined) return new();
        var (total, length) = (MasteryManager.GetTotalMasteryPoints(), WorldsData.GetTrophiesToComplete(worldId));
        var left = CalculateLeftBound(worldId);
        var info = new WorldInfo
        {
            isUnlocked = left <= PlayerProgress.GetMaxReachedMasteryPoints() || PlayerProgress.IsWorldDebugUnlocked(worldId),
            leftBound = left,
            rightBound = left + length,
            wasCompleted = total >= left + length,
        };
        if (!info.isUnlocked) return info;
        info.currentDisplayValue = Math.Min(total, info.rightBound);
        info.currentLocalValue = Math.Clamp(total - left, 0, length);
        info.currentProgress = info.wasCompleted ? 1 : (float)info.currentLocalValue / Math.Max(1, length);
        return info;
    }

    public static WorldInfo GetCurrentWorldInfo() => GetWorldInfo(MetagameInfo.Instance.GetSelectedWorldId());

    /// <param name="forceMaxAmount">The points to ask about; negative for the most that the player ever had.</param>
    public static bool RewardEarned(WorldInfo worldInfo, TrophyRoadMilestone rewardInfo, int forceMaxAmount = -1) =>
        (forceMaxAmount < 0 ? PlayerProgress.GetMaxReachedMasteryPoints() : forceMaxAmount) >= worldInfo.leftBound + rewardInfo.trophiesToUnlock;

    public static MilestoneInfo GetMilestoneInfo(WorldInfo worldInfo, TrophyRoadMilestone rewardInfo, int forceMaxAmount = -1)
    {
        var length = worldInfo.rightBound - worldInfo.leftBound;
        return new()
        {
            progress = length > 0 ? (float)rewardInfo.trophiesToUnlock / length : 0,
            isUnlocked = RewardEarned(worldInfo, rewardInfo, forceMaxAmount),
        };
    }

    public static WorldID GetHighestUnlockedWorldId() => PlayerProgress.GetHighestUnlockedWorldId();

    /// <summary>Never: what the road has for the player comes by itself.</summary>
    public static bool CanCollectReward() => false;

    public static void OutputWorldStats()
    {
        LogChannels.Mastery.Write($"total points {MasteryManager.GetTotalMasteryPoints()}");
        foreach (var world in WorldsData.GetWorldsIds())
        {
            var info = GetWorldInfo(world);
            LogChannels.Mastery.Write($"{world}: unlocked {info.isUnlocked} {info.leftBound}:{info.rightBound}, "
                + $"display value {info.currentDisplayValue}, progress {info.currentProgress} local progress {info.currentLocalValue}");
        }
    }

    /// <summary>A world's place on the road, and how much of it the player has covered.</summary>
    public sealed class WorldInfo
    {
        public bool isUnlocked;
        public int leftBound;
        public int rightBound;
        public int currentDisplayValue;
        public int currentLocalValue;

        /// <summary>From 0 to 1.</summary>
        public float currentProgress;

        /// <summary>Whether the player has the points for it now.</summary>
        public bool wasCompleted;
    }

    public sealed class MilestoneInfo
    {
        /// <summary>Its place on the world's bar, from 0 to 1.</summary>
        public float progress;
        public bool isUnlocked;
    }
}
