namespace KModules.Ads;

/// <summary>What happens in the ads module. Listeners can come before it is there.</summary>
public sealed class AdsModuleEvents
{
    public AdEvents Interstitial { get; } = new();
    public AdEvents RewardedVideo { get; } = new();
}

/// <summary>What happens to ads of one kind, always on the game's thread.</summary>
public sealed class AdEvents
{
    public Action<bool>? OnAvailabilityChanged;
    public Action? OnAdStartShow;
    public Action? OnAdEndSuccess;
    public Action<MediationError>? OnAdEndFail;
    public Action? OnAdClicked;

    /// <summary>Once for each video that was watched to its end and closed.</summary>
    public Action<MediationPlacement?>? OnAdRewarded;
}
