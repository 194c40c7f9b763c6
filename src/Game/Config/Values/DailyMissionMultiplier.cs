using Tumbloo;

namespace KModules.GameConfiguration.SpecialTypes;

/// <summary>By how much a mission with a goal of one size can pay more.</summary>
public sealed class DailyMissionMultiplier
{
    public DailyMissionsSettings.GoalType goalType;
    public float multiplier;
}
