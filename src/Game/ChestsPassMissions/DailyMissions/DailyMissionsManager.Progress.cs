namespace Tumbloo;

public sealed partial class DailyMissionsManager
{
    public enum DailyMissionState
    {
        InProgress = 0,
        Completed = 1,
        Collected = 2,
    }

    /// <summary>How far the player is with one mission.</summary>
    public sealed class MissionProgress
    {
        public DailyMissionsSettings.GoalType goalType;
        public CurrencyType rewardCurrency;
        public int progress;
        public DailyMissionState state;
        public int matchesSeen;
        public GlubRaceID glubRaceDependency = GlubRaceID.Undefined;
    }
}
