namespace Tumbloo.GameEvents;

/// <summary>Videos became available, or the opposite.</summary>
public sealed class RewardedVideoAvailabilityChanged : GameEvent
{
    public bool available;
}

/// <summary>A video began.</summary>
public sealed class RewardedVideoStarted : GameEvent
{
    public AdsManager.Placement placement;
}

/// <summary>A video could not be shown.</summary>
public sealed class RewardedVideoFailed : GameEvent
{
    public AdsManager.Placement placement;
    public int errorCode;
    public string errorDescription = "";
}

/// <summary>A video was closed.</summary>
public sealed class RewardedVideoFinished : GameEvent
{
    public AdsManager.Placement placement;
}

/// <summary>The player earned a video's reward.</summary>
public sealed class RewardedVideoRewarded : GameEvent
{
    public AdsManager.Placement placement;
    public string placementName = "";
    public string rewardName = "";
    public int rewardAmount;
}
