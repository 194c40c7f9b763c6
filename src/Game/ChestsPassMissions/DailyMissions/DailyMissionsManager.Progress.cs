using System.Text.Json.Serialization;
using KModules.Logger;
using DailyMissionId = Tumbloo.DailyMissionsSettings.DailyMissionId;
using GoalType = Tumbloo.DailyMissionsSettings.GoalType;

namespace Tumbloo;

// What is stored of the missions.
public sealed partial class DailyMissionsManager
{
    const string m_preferencesKey = "dailyMissionsProgress";

    /// <summary>
    /// A new copy each time, or none where there is nothing. Whoever changes it stores it before anybody else is called:
    /// listeners change the missions themselves.
    /// </summary>
    static Progress? progress
    {
        get
        {
            var text = Preferences.ReadText(m_preferencesKey);
            if (text == "") return null;
            if (TumblooJson.TryDeserializeObject<Progress>(text, out var record)) return record;
            if (TumblooJson.TryDeserializeObject<ProgressV_2_2>(text, out var old)) return UpdateProgressFromVersion2_2(old);
            return StoredRecord.Read<Progress>(m_preferencesKey);
        }
    }

    static Preferences Preferences => Runtime.Current.Preferences;

    static void Store(Progress record) => StoredRecord.Write(m_preferencesKey, record);

    /// <summary>Until 2.2 a mission was only known by its kind.</summary>
    static Progress UpdateProgressFromVersion2_2(ProgressV_2_2 old)
    {
        KDebug.LogWarning(nameof(UpdateProgressFromVersion2_2));
        var record = new Progress
        {
            tutorialMissionsCounter = old.tutorialMissionsCounter,
            resetTime = old.resetTime,
            missionsProgresses = Convert(old.missionsProgresses),
            glubPassMissionProgressMap = Convert(old.glubPassMissionProgressMap),
        };
        Store(record);
        return record;

        static OrderedDictionary<MissionKey, MissionProgress> Convert(OrderedDictionary<DailyMissionId, MissionProgress> missions)
        {
            var converted = new OrderedDictionary<MissionKey, MissionProgress>();
            foreach (var (id, mission) in missions)
            {
                if (!MissionIsDeprecated(id)) converted[new(id, mission.glubRaceDependency)] = mission;
            }

            while (converted.Count < missions.Count && GetEmptyMissionProgress(converted.Keys, GoalType.Undefined) is { } mission)
                converted.Add(mission.Key, mission.Value);
            return converted;
        }
    }

    static bool MissionIsDeprecated(DailyMissionId id) => id is DailyMissionId.Undefined or DailyMissionId.BuyGlubsUpgrades or DailyMissionId.UnlockGlub;

    public enum DailyMissionState
    {
        InProgress = 0,
        Completed = 1,
        Collected = 2,
    }

    /// <summary>How far the player is with one mission.</summary>
    public sealed class MissionProgress : GrowingRecord
    {
        public DailyMissionsSettings.GoalType goalType;
        public CurrencyType rewardCurrency;
        public int progress;
        public DailyMissionState state;
        public int matchesSeen;
        public GlubRaceID glubRaceDependency = GlubRaceID.Undefined;
    }

    /// <summary>All that is stored, with missions under names of this kind.</summary>
    class Record<TKey> : GrowingRecord where TKey : notnull
    {
        public int tutorialMissionsCounter;

        /// <summary>The missions of beginners stay until they are collected: the time is the first of all.</summary>
        public string resetTime = StoredTime.Never;

        /// <summary>What the time was before it seemed too far away. It comes back when it no longer does.</summary>
        [JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingNull)]
        public string? laterResetTime;

        public OrderedDictionary<TKey, MissionProgress> missionsProgresses = [];
        public OrderedDictionary<TKey, MissionProgress> glubPassMissionProgressMap = [];
    }

    sealed class Progress : Record<MissionKey>
    {
        public OrderedDictionary<MissionKey, MissionProgress> Missions(bool isGlubPass) => isGlubPass ? glubPassMissionProgressMap : missionsProgresses;

        public IEnumerable<MissionProgress> All() => missionsProgresses.Values.Concat(glubPassMissionProgressMap.Values);

        public void SetResetTime(DateTimeOffset time) => resetTime = time.ToString("yyyy-MM-dd'T'HH:mm:ss.FFFFFFFzzz");

        public DateTimeOffset GetResetTime() => StoredTime.Read(resetTime);
    }

    sealed class ProgressV_2_2 : Record<DailyMissionId>;
}
