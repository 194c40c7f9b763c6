/*
 * Draws new missions into a record and, in GenerateMissions, replaces the stored one and sets
 * timer and notification by it. Migrations, refreshed missions and unlocked worlds use the smaller
 * steps too. Each draw goes through GetEmptyMissionProgress, which picks among the keys that
 * Candidates offers. Only GenerateMissions stores: whoever calls the other steps has to store the
 * record afterwards.
 */
using KModules.Logger;
using DailyMissionId = Tumbloo.DailyMissionsSettings.DailyMissionId;
using GoalType = Tumbloo.DailyMissionsSettings.GoalType;
using Mission = System.Collections.Generic.KeyValuePair<Tumbloo.MissionKey, Tumbloo.DailyMissionsManager.MissionProgress>;

namespace Tumbloo;

// Where missions come from.
public sealed partial class DailyMissionsManager
{
    /// <summary>Takes all missions away, collected or not, and gives new ones: those of beginners, or a day's.</summary>
    public void GenerateMissions(bool isTutorial)
    {
        // Stored first, because ArmReset and ScheduleLocalNotifications read the record back from
        // the preferences.
        Store(isTutorial ? GenerateTutorialMissions() : GenerateTimedDailyMissions());
        // ArmReset leaves the timer alone while tutorialMissionsCounter is above 0, so an old
        // countdown would go on and replace the missions of beginners.
        TimersManager.Instance.StopTimer(TimerId.DailyMissionsReset);
        ArmReset();
        ScheduleLocalNotifications();
    }

    static Progress GenerateTutorialMissions()
    {
        // Each collected mission takes one off this counter, and the step from 1 to 0 brings the
        // daily ones.
        var record = new Progress { tutorialMissionsCounter = Data.GetTutorialMissionsAmount() };
        foreach (var id in Data.GetTutorialMissionIdData())
        {
            var mission = new MissionProgress { goalType = GoalType.Tutorial, rewardCurrency = CurrencyType.BattlePoint };
            AddMission(record, isGlubPass: false, new(new(id, GlubRaceID.Undefined), mission));
        }

        return record;
    }

    static Progress GenerateTimedDailyMissions()
    {
        var record = new Progress();
        // With a cycle of a day, 09:00 leads to noon of the same day, as 27 hours % 24 leave 3.
        record.SetResetTime(GetClosestResetDateTime());
        AddMissions(record, isGlubPass: false, Data.GetMissionsNumber(MetagameInfo.Instance.PlayerProgress.NumUnlockedWorlds()));
        // Comes after the normal ones, so that AddMissions can exclude their keys.
        GenerateGlubPassMissions(record);
        return record;
    }

    static void GenerateGlubPassMissions(Progress record) => AddMissions(record, isGlubPass: true, Data.GetGlubPassMissionsAmount());

    /// <summary>All different, the first one with a large goal.</summary>
    static void AddMissions(Progress record, bool isGlubPass, int count)
    {
        List<MissionKey> known = [.. record.missionsProgresses.Keys, .. record.glubPassMissionProgressMap.Keys];
        for (var i = 0; i < count && GetEmptyMissionProgress(known, i == 0 ? GoalType.Large : GoalType.Undefined) is { } mission; i++)
        {
            AddMission(record, isGlubPass, mission);
            known.Add(mission.Key);
        }
    }

    static void AddMission(Progress record, bool isGlubPass, Mission mission)
    {
        // A key is a kind with a race, so one kind may be here for two races. If the key is taken,
        // the old mission stays.
        if (!record.Missions(isGlubPass).TryAdd(mission.Key, mission.Value))
        {
            KDebug.LogError("Adding duplicated mission id! Not supported. Id: " + mission.Key);
            return;
        }

        KDebug.Log($"Adding mission Id: {mission.Key}, weight: {mission.Value.goalType}");
        AnalyticsController.Instance.OnMissionAdded(mission, isGlubPass, GoalOf(mission));
    }

    /// <summary>Draws a mission that is none of these; none when there is no other.</summary>
    /// <param name="forcedGoalType">Undefined lets the dice choose.</param>
    static Mission? GetEmptyMissionProgress(IReadOnlyCollection<MissionKey> excluded, GoalType forcedGoalType)
    {
        // A refresh passes the keys of one map only, so it may draw what the other map has.
        var candidates = Data.GetDailyMissionIds().SelectMany(Candidates).Where(candidate => !excluded.Contains(candidate.Key)).ToList();
        if (candidates.Count == 0)
        {
            KDebug.LogError($"There is no mission left besides {string.Join(", ", excluded)}");
            return null;
        }

        var key = Helper.Distribution.GetRandomButWeight<MissionKey>(candidates);
        return new(key, new()
        {
            goalType = forcedGoalType == GoalType.Undefined ? Helper.Distribution.GetRandomButWeight<GoalType>(Data.GetGoalsWeights()) : forcedGoalType,
            rewardCurrency = CurrencyType.BattlePoint,
            glubRaceDependency = key.GetGlubRaceIDFromKeyValue(),
        });
    }

    /// <summary>Missions about a race share the weight of their kind.</summary>
    static IEnumerable<KeyValuePair<MissionKey, float>> Candidates(DailyMissionId id)
    {
        float weight = Data.GetDailyMissionBaseWeightKey(id);
        if (!IsRaceDependantMission(id)) return [new(new(id, GlubRaceID.Undefined), weight)];
        // Without a distribution there is no race to choose, so this kind isn't drawn at all.
        if (Data.GetMissionGlubDistribution(id) is not { } distribution) return [];
        var races = distribution.WeightedGlubRaceList;
        var sum = races.Sum(distribution.WeightOf);
        // With a weight of 10, races that weigh 1 and 3 get 2.5 and 7.5, so more races don't make
        // the kind likelier.
        return races.Select(race => KeyValuePair.Create(new MissionKey(id, race.glubRaceId), distribution.WeightOf(race) / sum * weight));
    }

    /// <summary>
    /// A kind about a race that is missing here would be offered with the race Undefined.
    /// </summary>
    static bool IsRaceDependantMission(DailyMissionId id) => id
        is DailyMissionId.PlayMatchesWithGlub or DailyMissionId.WinMatchesWithGlub
        or DailyMissionId.EatTreesBushesWithGlub or DailyMissionId.SpawnGlubsWithGlub;
}
