using KModules.GameConfiguration.ConfigLoader;
using DailyMissionId = Tumbloo.DailyMissionsSettings.DailyMissionId;
using GoalType = Tumbloo.DailyMissionsSettings.GoalType;
using Names = Tumbloo.Settings.Helper;

namespace Tumbloo;

/// <summary>What the configuration says about daily missions, in its order, which draws depend on.</summary>
public sealed class DailyMissionsDataProxy
{
    readonly OrderedDictionary<DailyMissionId, MissionsData> m_missions = [];
    readonly OrderedDictionary<DailyMissionId, TutorialMissionsData> m_tutorialMissions = [];
    readonly Dictionary<DailyMissionId, MissionRaceDependencyDistr> m_glubIdDistributions = [];
    DailyMissionsSettingsData m_settings = new();
    SortedDictionary<int, int> m_missionNumberData = [];

    public void Init()
    {
        m_settings = Temp.Settings.dailyMissionsSettingsData ?? new() { cycleDuration = TimersManager.secondsInDay };
        if (m_settings.cycleDuration <= 0) LogChannels.Configs.Error($"Missions can't last {m_settings.cycleDuration} seconds: they last a day");
        m_missionNumberData = ReadMissionNumbers(m_settings.missionsByWorlds);
        ReadRows(Temp.Settings.missionsData, m_missions);
        ReadRows(Temp.Settings.tutorialMissionsData, m_tutorialMissions);
        m_glubIdDistributions.Clear();
        foreach (var (mission, row) in m_missions)
        {
            if (row.glubDistribution == "") continue;
            if (Temp.Settings.MissionGlubDistributions(row.glubDistribution) is { } distribution) m_glubIdDistributions[mission] = new(distribution);
            else LogChannels.Configs.Error($"The mission {mission} wants an unknown distribution: {row.glubDistribution}");
        }
    }

    // What is asked about a mission that the configuration doesn't have is 0 or none: a stored one may outlive its row.

    public IReadOnlyList<DailyMissionId> GetDailyMissionIds() => m_missions.Keys;

    public int GetDailyMissionBaseWeightKey(DailyMissionId id) => m_missions.GetValueOrDefault(id)?.baseWeight ?? 0;

    /// <summary>How often missions are small, medium and large.</summary>
    public KeyValuePair<GoalType, int>[] GetGoalsWeights() =>
        [new(GoalType.Small, m_settings.goalWeightSmall), new(GoalType.Medium, m_settings.goalWeightMedium), new(GoalType.Large, m_settings.goalWeightLarge)];

    public int GetDailyMissionGoal(DailyMissionId id, GoalType goalType) => goalType switch
    {
        GoalType.Small => m_missions.GetValueOrDefault(id)?.goalSmall ?? 0,
        GoalType.Medium => m_missions.GetValueOrDefault(id)?.goalMedium ?? 0,
        GoalType.Large => m_missions.GetValueOrDefault(id)?.goalLarge ?? 0,
        GoalType.Tutorial => m_tutorialMissions.GetValueOrDefault(id)?.goalValue ?? 0,
        _ => 0,
    };

    public IReadOnlyList<DailyMissionId> GetTutorialMissionIdData() => m_tutorialMissions.Keys;

    public int GetTutorialMissionRewardAmount(DailyMissionId id) => m_tutorialMissions.GetValueOrDefault(id)?.rewardValue ?? 0;

    public int GetTutorialMissionsAmount() => m_tutorialMissions.Count;

    public int GetGlubPassMissionsAmount() => m_settings.glubPassMissionAmount;

    /// <summary>Seconds from one set of missions to the next.</summary>
    public int GetCycleDuration() => m_settings.cycleDuration > 0 ? m_settings.cycleDuration : TimersManager.secondsInDay;

    /// <summary>How many seconds before the next missions the player is reminded.</summary>
    public int GetPrematurityNotificationOffset() => m_settings.prematurityNotificationOffset;

    /// <summary>As many as there are worlds, where the table says nothing else.</summary>
    public int GetMissionsNumber(int unlockedWorldsNumber) => m_missionNumberData.GetValueOrDefault(unlockedWorldsNumber, unlockedWorldsNumber);

    /// <summary>The most that anybody can have at once.</summary>
    public int GetNormalMissionsAmount() => m_missionNumberData.Values.DefaultIfEmpty(0).Max();

    /// <summary>How many worlds it takes to have so many missions.</summary>
    public int GetWorldForMission(int missionIndex) =>
        m_missionNumberData.Where(entry => entry.Value == missionIndex).Select(entry => entry.Key).DefaultIfEmpty(missionIndex).First();

    public int GetReward(CurrencyType currencyType, GoalType goalType)
    {
        if (currencyType != CurrencyType.BattlePoint)
        {
            Runtime.Current.Log.Error("Missions only give BP now!");
            return 0;
        }

        return goalType switch
        {
            GoalType.Small => m_settings.battlePointRewardsSmall,
            GoalType.Medium => m_settings.battlePointRewardsMedium,
            GoalType.Large => m_settings.battlePointRewardsLarge,
            _ => 0,
        };
    }

    /// <summary>None for a mission that any race can do.</summary>
    public MissionRaceDependencyDistr? GetMissionGlubDistribution(DailyMissionId id) => m_glubIdDistributions.GetValueOrDefault(id);

    /// <summary>Whether the player can buy another mission in the place of a collected one.</summary>
    public bool IsRefreshable() => m_settings.refreshable && Names.TryGetEnum<CurrencyType>(m_settings.refreshCurrencyType, out _);

    public CurrencyItem GetRefreshPrice() => Temp.Settings.GetCurrencyItem(m_settings.refreshCurrencyType, m_settings.refreshPrice);

    /// <summary>A server may know missions that this version of the game doesn't.</summary>
    static void ReadRows<T>(IEnumerable<T> rows, OrderedDictionary<DailyMissionId, T> missions) where T : ABaseConfigClass
    {
        missions.Clear();
        foreach (var row in rows)
        {
            if (!Names.TryGetEnum<DailyMissionId>(row.id, out var mission)) LogChannels.Configs.Error($"The configuration names an unknown mission: {row.id}");
            else if (!missions.TryAdd(mission, row)) LogChannels.Configs.Error($"The configuration has the mission {mission} twice");
        }
    }

    static SortedDictionary<int, int> ReadMissionNumbers(string text)
    {
        if (text != "" && Json.Plain.TryRead<SortedDictionary<int, int>>(text, out var numbers, out _)) return numbers;
        if (text != "") LogChannels.Configs.Error($"These are no numbers of missions: {text}");
        return [];
    }
}
