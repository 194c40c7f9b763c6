using GoalType = Tumbloo.DailyMissionsSettings.GoalType;
using Mission = System.Collections.Generic.KeyValuePair<Tumbloo.MissionKey, Tumbloo.DailyMissionsManager.MissionProgress>;

namespace Tumbloo;

/// <summary>Gives the player missions, first those of beginners and then new ones every day at noon, and counts what is done for them.</summary>
public sealed partial class DailyMissionsManager
{
    public static DailyMissionsManager instance => Runtime.Current.Managers.Find<DailyMissionsManager>() ?? Begin();

    static DailyMissionsDataProxy Data => MetagameInfo.Instance.MissionsData;

    static DateTimeOffset Now => Runtime.Current.Clock.LocalNow;

    /// <summary>Sets the countdown to the next missions by the clock. Harmless at any moment.</summary>
    public void ArmReset()
    {
        if (progress is not { tutorialMissionsCounter: <= 0 } record) return;
        if (SecondsUntilReset(record) > Data.GetCycleDuration())
        {
            // Somebody who set the clock back waits no longer than anybody else. But the date may be wrong now.
            record.laterResetTime ??= record.resetTime;
            record.SetResetTime(GetClosestResetDateTime());
            Store(record);
        }
        else if (record.laterResetTime is { } later && StoredTime.Read(later) <= GetClosestResetDateTime())
        {
            (record.resetTime, record.laterResetTime) = (later, null);
            Store(record);
        }

        TimersManager.Instance.SetupTimer(TimerId.DailyMissionsReset, (float)SecondsUntilReset(record));
    }

    public void ScheduleLocalNotifications()
    {
        NotificationsManager.Instance.CancelLocalNotification(LocalNotificationsId.DailyMissionsReset);
        var seconds = GetResetSeconds() - Data.GetPrematurityNotificationOffset();
        if (seconds > 0) NotificationsManager.Instance.ScheduleLocalNotification(LocalNotificationsId.DailyMissionsReset, seconds);
    }

    /// <summary>Noon, and whole cycles before and after it, as the player's clock shows them.</summary>
    public static DateTimeOffset GetClosestResetDateTime()
    {
        var (now, cycle) = (Now, TimeSpan.FromSeconds(Data.GetCycleDuration()));
        var tomorrowNoon = new DateTimeOffset(now.Date.AddDays(1.5), now.Offset);
        var left = new TimeSpan((tomorrowNoon - now).Ticks % cycle.Ticks);
        return now + (left > TimeSpan.Zero ? left : cycle);
    }

    /// <summary>Counts for the mission with this name, if the player has it and isn't done.</summary>
    public void ApplyProgressIfNeeded(MissionKey key, int delta)
    {
        if (progress is not { } record) return;
        var normal = ApplyProgress(record, key, isGlubPass: false, delta);
        var glubPass = ApplyProgress(record, key, isGlubPass: true, delta);
        if (normal == null && glubPass == null) return;
        Store(record);
        if (normal != null) TellIfCompleted(new(key, normal), isGlubPass: false);
        if (glubPass != null) TellIfCompleted(new(key, glubPass), isGlubPass: true);
    }

    /// <summary>For developers.</summary>
    public void CompleteAllActiveMissions()
    {
        var active = GetActiveMissions(sorted: false);
        foreach (var key in active.normalMissions) Complete(key, isGlubPass: false);
        foreach (var key in active.glubPassMissions) Complete(key, isGlubPass: true);

        void Complete(MissionKey key, bool isGlubPass)
        {
            var (done, goal) = GetDailyMissionProgress(key, isGlubPass);
            ApplyProgressIfNeeded(key, goal - done);
        }
    }

    /// <summary>
    /// Pays a completed mission and marks it in the same frame, so that both or none of it reach the disk. Whoever asks a
    /// second time, or too late, gets nothing.
    /// </summary>
    /// <returns>What was paid.</returns>
    public CurrencyItem? Collect(MissionKey key, bool isGlubPass, float multiplier = 1)
    {
        if (FindMission(key, isGlubPass) is not { state: DailyMissionState.Completed }) return null;
        var (type, amount) = GetDailyMissionReward(key, isGlubPass);
        var paid = new CurrencyItem { type = type, amount = (int)MathF.Round(multiplier * amount) };
        MetagameInfo.Instance.CurrencyManager.IncreaseBalance(
            type, paid.amount, AnalyticsKeys.PurchaseReasons.MissionCollect, AnalyticsKeys.PurchaseTypes.Free, "");
        EventManager.Instance.Raise(new DailyMissionCollected { missionKey = key, isGlubPass = isGlubPass });
        return paid;
    }

    static DailyMissionsManager Begin()
    {
        // Known before it begins: reports of its first missions ask for it.
        var manager = Runtime.Current.Managers.Set(new DailyMissionsManager());
        DailyMissionListener.Listen(manager);
        // Whoever collected those of beginners once, doesn't get them again if the record is lost.
        if (progress == null) manager.GenerateMissions(isTutorial: manager.GetTotalCollectedMissions() < Data.GetTutorialMissionsAmount());
        else manager.ArmReset();

        var events = EventManager.Instance;
        events.AddListener<TimerFired>(manager.OnTimerFired);
        events.AddListener<DailyMissionCollected>(collected => manager.OnMissionCollected(collected.missionKey, collected.isGlubPass));
        events.AddListener<DailyMissionRefreshed>(refreshed => OnMissionRefreshed(refreshed.missionKey, refreshed.isGlubPass));
        events.AddListener<WorldUnlocked>(_ => OnWorldUnlocked());
        // After the listener's own: the match that completes a mission isn't one of those that it was seen in.
        events.AddListener<MatchPlayed>(_ => OnMatchPlayed());
        return manager;
    }

    /// <summary>Countdowns run ahead of the clock when the window was minimised: what is stored decides.</summary>
    void OnTimerFired(TimerFired fired)
    {
        if (fired.timerId != TimerId.DailyMissionsReset) return;
        if (progress is { } record && SecondsUntilReset(record) > 0) ArmReset();
        else GenerateMissions(isTutorial: false);
    }

    static void OnMatchPlayed()
    {
        if (progress is not { } record) return;
        foreach (var mission in record.All())
        {
            if (mission.state == DailyMissionState.InProgress) mission.matchesSeen++;
        }

        Store(record);
    }

    void OnMissionCollected(MissionKey key, bool isGlubPass)
    {
        if (progress is not { } record || record.Missions(isGlubPass).GetValueOrDefault(key) is not { } mission) return;
        if (mission.state == DailyMissionState.Collected) return;
        mission.state = DailyMissionState.Collected;
        var wasLastOfTutorial = record.tutorialMissionsCounter == 1;
        if (record.tutorialMissionsCounter > 0) record.tutorialMissionsCounter--;
        Store(record);
        IncrementKey(m_preferencesCollectedMissionsKey);
        AnalyticsController.Instance.OnMissionCollected(new(key, mission), isGlubPass, GoalOf(new(key, mission)));
        if (wasLastOfTutorial) GenerateMissions(isTutorial: false);
    }

    /// <summary>Replaces a mission by one that the player doesn't have.</summary>
    static void OnMissionRefreshed(MissionKey key, bool isGlubPass)
    {
        if (progress is not { } record || record.Missions(isGlubPass) is var missions && !missions.ContainsKey(key)) return;
        if (GetEmptyMissionProgress(missions.Keys, GoalType.Undefined) is not { } replacement) return;
        missions.Remove(key);
        AddMission(record, isGlubPass, replacement);
        Store(record);
    }

    /// <summary>One more mission at once, rather than on the next day.</summary>
    static void OnWorldUnlocked()
    {
        var metagame = MetagameInfo.Instance;
        if (!metagame.TutorialStagesFinished || progress is not { } record) return;
        if (record.missionsProgresses.Count >= Data.GetMissionsNumber(metagame.PlayerProgress.NumUnlockedWorlds())) return;
        if (GetEmptyMissionProgress(record.missionsProgresses.Keys, GoalType.Undefined) is not { } mission) return;
        AddMission(record, isGlubPass: false, mission);
        Store(record);
    }

    /// <summary>The mission, if anything changed.</summary>
    static MissionProgress? ApplyProgress(Progress record, MissionKey key, bool isGlubPass, int delta)
    {
        if (record.Missions(isGlubPass).GetValueOrDefault(key) is not { state: DailyMissionState.InProgress } mission) return null;
        mission.progress += delta;
        if (mission.progress >= GoalOf(new(key, mission))) mission.state = DailyMissionState.Completed;
        return mission;
    }

    static void TellIfCompleted(Mission mission, bool isGlubPass)
    {
        if (mission.Value.state != DailyMissionState.Completed) return;
        IncrementKey(m_preferencesCompletedMissionsKey);
        AnalyticsController.Instance.OnMissionCompleted(mission, isGlubPass, GoalOf(mission));
        EventManager.Instance.Raise(new DailyMissionCompleted { missionKey = mission.Key, isGlubPass = isGlubPass });
    }

    static int GoalOf(Mission mission) => Data.GetDailyMissionGoal(mission.Key.GetDailyMissionIdFromKeyValue(), mission.Value.goalType);

    static double SecondsUntilReset(Progress record) => (record.GetResetTime() - Now).TotalSeconds;
}
