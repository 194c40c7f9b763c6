using KModules.Logger;
using GoalType = Tumbloo.DailyMissionsSettings.GoalType;

namespace Tumbloo;

// What others may know of the missions.
public sealed partial class DailyMissionsManager
{
    const string m_preferencesIntroKey = "dailyMissionsIntroduced";
    const string m_preferencesCompletedMissionsKey = "dailyMissionsCompleted";
    const string m_preferencesCollectedMissionsKey = "dailyMissionsCollected";

    /// <summary>The names of the missions that the player has, in their order or those to be collected first.</summary>
    public DailyMissionsActiveData GetActiveMissions(bool sorted)
    {
        var record = progress ?? new();
        return new(Keys(record.glubPassMissionProgressMap), Keys(record.missionsProgresses));

        List<MissionKey> Keys(OrderedDictionary<MissionKey, MissionProgress> missions) =>
            [.. sorted ? missions.Keys.OrderBy(key => Rank(missions[key].state)) : missions.Keys.AsEnumerable()];

        static int Rank(DailyMissionState state) => state switch { DailyMissionState.Completed => 0, DailyMissionState.InProgress => 1, _ => 2 };
    }

    // What is asked about a mission that the player doesn't have is 0 or none.

    public (int progress, int goal) GetDailyMissionProgress(MissionKey key, bool isGlubPass)
    {
        if (FindMission(key, isGlubPass) is not { } mission) return default;
        KDebug.Log($"GetDailyMissionProgress - {key.GetDailyMissionIdFromKeyValue()} - {mission.progress}");
        return (mission.progress, GoalOf(new(key, mission)));
    }

    public (CurrencyType currency, int amount) GetDailyMissionReward(MissionKey key, bool isGlubPass)
    {
        if (FindMission(key, isGlubPass) is not { } mission) return default;
        var amount = mission.goalType == GoalType.Tutorial
            ? Data.GetTutorialMissionRewardAmount(key.GetDailyMissionIdFromKeyValue())
            : Data.GetReward(mission.rewardCurrency, mission.goalType);
        return (mission.rewardCurrency, amount);
    }

    public DailyMissionState GetDailyMissionState(MissionKey key, bool isGlubPass) => FindMission(key, isGlubPass)?.state ?? default;

    public CurrencyType GetDailyMissionRewardCurrency(MissionKey key, bool isGlubPass) => FindMission(key, isGlubPass)?.rewardCurrency ?? default;

    /// <summary>How many matches ended without completing it.</summary>
    public int GetDailyMissionMatchesSeen(MissionKey key, bool isGlubPass) => FindMission(key, isGlubPass)?.matchesSeen ?? 0;

    public GoalType GetDailyMissionGoalType(MissionKey key, bool isGlubPass) => FindMission(key, isGlubPass)?.goalType ?? default;

    /// <summary>How many wait to be collected.</summary>
    public int CompletedDailyMissionsCount() => progress?.missionsProgresses.Values.Count(mission => mission.state == DailyMissionState.Completed) ?? 0;

    public bool IsEverythingCollected() => progress is not { } record || record.All().All(mission => mission.state == DailyMissionState.Collected);

    public int GetTotalAvailableMissions() => GetActiveMissions(sorted: false).Count;

    /// <summary>Ever reached, and ever collected.</summary>
    public int GetTotalCompletedMissions() => Preferences.ReadInt(m_preferencesCompletedMissionsKey);

    public int GetTotalCollectedMissions() => Preferences.ReadInt(m_preferencesCollectedMissionsKey);

    /// <summary>Whether the player has seen the list of missions.</summary>
    public bool AreDailyMissionsIntroduced() => Preferences.ReadInt(m_preferencesIntroKey) > 0;

    public void DailyMissionsAreIntroduced() => Preferences.WriteInt(m_preferencesIntroKey, 1);

    /// <summary>False as long as the missions of beginners last.</summary>
    public bool IsMissionTimerActivated() => progress is { } record && record.GetResetTime() != default;

    /// <summary>Until the next missions; far below 0 while none are due.</summary>
    public long GetResetSeconds() => progress is { } record ? (long)SecondsUntilReset(record) : 0;

    /// <summary>Whether so many missions of beginners were collected, and one more.</summary>
    public bool IsTutorialIndexMissionClaimed(int index) => progress is { } record && record.tutorialMissionsCounter < Data.GetTutorialMissionsAmount() - index;

    static MissionProgress? FindMission(MissionKey key, bool isGlubPass) => progress?.Missions(isGlubPass).GetValueOrDefault(key);

    static void IncrementKey(string key) => Preferences.WriteInt(key, Preferences.ReadInt(key) + 1);

    public sealed record DailyMissionsActiveData(List<MissionKey> glubPassMissions, List<MissionKey> normalMissions)
    {
        public int Count => glubPassMissions.Count + normalMissions.Count;
    }
}
