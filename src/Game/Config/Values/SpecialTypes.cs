using Tumbloo;

namespace KModules.GameConfiguration.SpecialTypes;

/// <summary>An amount of something the player can own.</summary>
public sealed class Currency
{
    public CurrencyType type;
    public int amount;
}

/// <summary>A number of one race's shards.</summary>
public sealed class GlubShards
{
    public GlubRaceID glubRace;
    public int amount;
}

/// <summary>How often a race is drawn among others.</summary>
public sealed class WeightedGlubRace
{
    public GlubRaceID glubRaceId;
    public float weight;
}

/// <summary>A step of a win streak: from which win on it multiplies the points, and what saving it costs.</summary>
public sealed class WinstreakData
{
    public int winCount;
    public float multiplierValue;
    public int recoveryCost;
}

/// <summary>By how much a mission with a goal of one size can pay more.</summary>
public sealed class DailyMissionMultiplier
{
    public DailyMissionsSettings.GoalType goalType;
    public float multiplier;
}
