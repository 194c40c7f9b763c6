namespace Tumbloo;

// The chest that the menu sells for battle points.
public sealed partial class StageSelection
{
    /// <summary>First the chests for beginners, once each, then the others round and round. None where there are no chests.</summary>
    /// <param name="updateProgress">The player has just bought one: gives the one after it.</param>
    public static EngagementChestData? GetCurrentEngagementChestData(bool updateProgress)
    {
        var (index, count) = (Progress.GetCurrentTutorialChestIdx(), EngagementChestsSettings.GetTutorialChestAmount());
        if (index >= count) return GetEngagementChest(updateProgress);
        if (updateProgress) Progress.UpdateTutorialChestProgression(++index);
        return index < count ? EngagementChestsSettings.GetTutorialChestByIdx(index) : GetEngagementChest(updateProgress: false);
    }

    static EngagementChestData? GetEngagementChest(bool updateProgress)
    {
        var (index, count) = (Progress.GetCurrentEngagementChestIdx(), EngagementChestsSettings.GetEngagementChestAmount());
        if (index < 0 || index >= count)
        {
            Runtime.Current.Log.Error($"Invalid chestIdx for engagement chest!! Fallback to zero. Id: {index}");
            index = 0;
        }

        if (updateProgress) Progress.UpdateEngagementChestProgression(index = (index + 1) % Math.Max(1, count));
        return EngagementChestsSettings.GetEngagementChestByIdx(index);
    }
}
