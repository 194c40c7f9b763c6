using KModules.GameConfiguration.SpecialTypes;

namespace KModules.GameConfiguration.ConfigLoader;

/// <summary>When timed offers come and go.</summary>
public sealed class TimedOffer : ABaseConfigClass
{
    public Duration duration = new();
    public Duration prematurityNotificationsOffset = new();
    public int matchesBeforeFirstAppearance;
    public int matchesBeforeEachNextAppearance;
}

/// <summary>The timed offer of one rarity.</summary>
public sealed class TimedOffersRarity : ABaseConfigClass
{
    public float discount;
    public string gameItemId = "";
    public string currencyType = "";
    public int currencyAmount;
}

/// <summary>The offer that comes with one world.</summary>
public sealed class WorldOffer : ABaseConfigClass
{
    public float milestonePercentage;
    public string glubRarity = "";
    public string gameItemId = "";
    public string currencyType = "";
    public int currencyAmount;
}

/// <summary>How often offers pick one race.</summary>
public sealed class OffersDistributionWeight : ABaseConfigClass
{
    public int weight;
}

/// <summary>Products that the shop leaves out.</summary>
public sealed class InApps : ABaseConfigClass
{
    public List<string> exclusions = [];
}

/// <summary>Where a video may be watched for a reward.</summary>
public sealed class Ads : ABaseConfigClass
{
    public bool mainScreenActive;
    public Currency mainScreenReward = new();
    public int mainScreenSequenceLength;
    public bool resultScreenActive;
    public float resultScreenMultiplier;
    public bool refreshMissionActive;
    public bool multiplyMissionRewardActive;
    public float multiplyMissionRewardPercentage;
    public List<DailyMissionMultiplier> multiplyMissionRewardMultipliers = [];
    public bool shopFreeGachaBoxActive;
}

/// <summary>When the player is asked for a rating.</summary>
public sealed class Popups : ABaseConfigClass
{
    public int rateMeVictoryThreshold;
    public int rateMeAnyThreshold;
    public int rateMeShowLimit;
    public int rateMeShopGap;
}
