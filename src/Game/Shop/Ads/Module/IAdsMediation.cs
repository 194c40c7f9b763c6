namespace KModules.Ads;

public enum EAdType
{
    INTERSTITIAL = 0,
    REWARDED = 1,
}

/// <summary>What happens to an ad.</summary>
public enum ECallbackType
{
    AdAvailable = 0,
    AdNotAvailable = 1,
    AdStartShow = 2,

    /// <summary>It was closed, wherever it stood.</summary>
    AdEndSucceded = 3,
    AdEndFail = 4,

    /// <summary>It was watched to its end. That may be known before or after it is closed.</summary>
    AdRewardReceived = 5,
    AdClicked = 6,
}

/// <summary>Whoever has ads and shows them.</summary>
public interface IAdsMediation
{
    /// <param name="answer">Hears what happens, on whatever thread.</param>
    void Initialize(AdsModuleSettings settings, Action<EAdType, AdsCallbackData> answer);

    /// <summary>Whether ads may follow the player's interests, and data may be sold.</summary>
    void SetConsent(bool allow);

    bool IsAvailable(EAdType type);
    void LoadInterstitial();
    void Show(EAdType type);

    /// <summary>The game went to the background, or came back.</summary>
    void OnApplicationPause(bool paused);
}

public sealed record AdsCallbackData(ECallbackType callbackType, MediationError? error = null, MediationPlacement? placement = null);

public sealed record MediationError(int code, string description)
{
    public override string ToString() => $"{code}: {description}";
}

public sealed record MediationPlacement(string placementName, string rewardName, int rewardAmount);
