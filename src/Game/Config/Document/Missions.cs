using KModules.GameConfiguration.SpecialTypes;

namespace KModules.GameConfiguration.ConfigLoader;

/// <summary>How many missions there are, and what they pay.</summary>
public sealed class DailyMissionsSettingsData : ABaseConfigClass
{
    public int cycleDuration;
    public int prematurityNotificationOffset;
    public string missionsByWorlds = "";
    public int goalWeightSmall;
    public int goalWeightMedium;
    public int goalWeightLarge;
    public int battlePointRewardsSmall;
    public int battlePointRewardsMedium;
    public int battlePointRewardsLarge;
    public int glubPassMissionAmount;
    public bool refreshable;
    public string refreshCurrencyType = "";
    public int refreshPrice;
}

/// <summary>A daily mission.</summary>
public sealed class MissionsData : ABaseConfigClass
{
    public string descriptionStrId = "";
    public int baseWeight;
    public int triggerWeight;
    public int goalSmall;
    public int goalMedium;
    public int goalLarge;
    public string glubDistribution = "";
}

/// <summary>A mission of the first minutes.</summary>
public sealed class TutorialMissionsData : ABaseConfigClass
{
    public string glubRaceId = "";
    public int goalValue;
    public int rewardValue;
    public string glubDistribution = "";
}

/// <summary>A way to choose the race of a mission.</summary>
public sealed class MissionGlubDistributions : ABaseConfigClass
{
    public bool onlyOwnedGlubs;
    public List<WeightedGlubRace> weightedList = [];
}
