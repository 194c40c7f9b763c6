using System.Text.Json.Serialization;

namespace Tumbloo;

/// <summary>The chests that battle points buy: first those for beginners, once each, then the others again and again.</summary>
public sealed class EngagementChestsSettings
{
    public List<EngagementChestData> tutorialChests = [];
    public List<EngagementChestData> engagementChests = [];

    static EngagementChestsSettings Current => Runtime.Current.Managers.Get<EngagementChestsSettings>();

    static PlayerProgressManager Progress => MetagameInfo.Instance.PlayerProgress;

    public static void Load(string path)
    {
        var settings = Runtime.Current.Managers.Set(SettingsFile.Read<EngagementChestsSettings>(path));
        for (var i = 0; i < settings.tutorialChests.Count; i++) (settings.tutorialChests[i].IsTutorial, settings.tutorialChests[i].Index) = (true, i);
        for (var i = 0; i < settings.engagementChests.Count; i++) settings.engagementChests[i].Index = i;
    }

    public static int GetTutorialChestAmount() => Current.tutorialChests.Count;

    public static int GetEngagementChestAmount() => Current.engagementChests.Count;

    public static EngagementChestData? GetTutorialChestByIdx(int idx) => At(Current.tutorialChests, idx, "tutorialChests");

    public static EngagementChestData? GetEngagementChestByIdx(int idx) => At(Current.engagementChests, idx, "engagement");

    /// <summary>What the next chest costs; 0 where there are none.</summary>
    public static int GetCurrentChestPrice() => GetCurrentChest(updateProgress: false)?.battlePointPrice ?? 0;

    /// <summary>First the chests for beginners, once each, then the others round and round. None where there are no chests.</summary>
    /// <param name="updateProgress">The player has just bought one: gives the one after it.</param>
    public static EngagementChestData? GetCurrentChest(bool updateProgress)
    {
        var (index, count) = (Progress.GetCurrentTutorialChestIdx(), GetTutorialChestAmount());
        if (index >= count) return GetEngagementChest(updateProgress);
        if (updateProgress) Progress.UpdateTutorialChestProgression(++index);
        return index < count ? GetTutorialChestByIdx(index) : GetEngagementChest(updateProgress: false);
    }

    static EngagementChestData? GetEngagementChest(bool updateProgress)
    {
        var (index, count) = (Progress.GetCurrentEngagementChestIdx(), GetEngagementChestAmount());
        if (index < 0 || index >= count)
        {
            Runtime.Current.Log.Error($"Invalid chestIdx for engagement chest!! Fallback to zero. Id: {index}");
            index = 0;
        }

        if (updateProgress) Progress.UpdateEngagementChestProgression(index = (index + 1) % Math.Max(1, count));
        return GetEngagementChestByIdx(index);
    }

    /// <summary>None only where there are no chests at all.</summary>
    static EngagementChestData? At(List<EngagementChestData> chests, int idx, string kind)
    {
        if (idx >= 0 && idx < chests.Count) return chests[idx];
        Runtime.Current.Log.Error($"Wrong index for {kind} chest! returning first element as fallback idx: {idx}");
        return chests.FirstOrDefault();
    }
}

/// <summary>A chest and its price in battle points.</summary>
public sealed class EngagementChestData
{
    public string chestId = "";
    public int battlePointPrice;

    [JsonIgnore] public bool IsTutorial { get; set; }

    /// <summary>Its place in its own list.</summary>
    [JsonIgnore] public int Index { get; set; }

    public override string ToString() => $"Id: {chestId}, index: {Index}, tutorial: {IsTutorial}";
}
