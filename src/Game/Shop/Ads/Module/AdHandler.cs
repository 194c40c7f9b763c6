/*
 * Turns the mediation's callbacks for one kind of ad into AdEvents. Show clears the state of the
 * last ad, announces the start and hands over to the mediation, whose answers come back through
 * Receive. Closing or failing goes through End, while a reward is held until the ad is also
 * closed, in whichever order the two arrive.
 */
namespace KModules.Ads;

/// <summary>Follows the ads of one kind, one at a time, and tells what comes of them.</summary>
sealed class AdHandler(EAdType type, AdEvents events, IAdsMediation mediation)
{
    MediationError? m_currentError;
    MediationPlacement? m_currentPlacement;
    bool m_isVideoClosed;
    bool m_isRewardedReceived;
    bool m_isPaid;

    public bool IsShowing { get; private set; }

    public bool IsAvailable => mediation.IsAvailable(type);

    public void Show()
    {
        (m_currentError, m_currentPlacement) = (null, null);
        m_isVideoClosed = m_isRewardedReceived = m_isPaid = false;
        IsShowing = true;
        Tell(ECallbackType.AdStartShow);
        mediation.Show(type);
    }

    public void Receive(AdsCallbackData data)
    {
        switch (data.callbackType)
        {
            case ECallbackType.AdEndSucceded:
                m_isVideoClosed = true;
                End();
                break;
            case ECallbackType.AdEndFail:
                // End tells failure from success by this field alone, so a failure without details
                // still needs an error here, or it would be told as a success.
                m_currentError = data.error ?? new(0, "");
                End();
                break;
            case ECallbackType.AdRewardReceived:
                (m_currentPlacement, m_isRewardedReceived) = (data.placement, true);
                RewardOnce();
                break;
            default:
                Tell(data.callbackType);
                break;
        }
    }

    public void Tell(ECallbackType what)
    {
        var error = what == ECallbackType.AdEndFail ? m_currentError : null;
        if (error != null) AdsDebug.LogWarning($"{type}: {what} error: {error}");
        else AdsDebug.Log($"{type}: {what}");
        switch (what)
        {
            case ECallbackType.AdStartShow: events.OnAdStartShow?.Invoke(); break;
            case ECallbackType.AdEndSucceded: events.OnAdEndSuccess?.Invoke(); break;
            case ECallbackType.AdEndFail: events.OnAdEndFail?.Invoke(error!); break;
            case ECallbackType.AdRewardReceived: events.OnAdRewarded?.Invoke(m_currentPlacement); break;
            case ECallbackType.AdClicked: events.OnAdClicked?.Invoke(); break;
            // Both availability callbacks land here, and listeners get what the mediation says
            // now, not what the callback said.
            default: events.OnAvailabilityChanged?.Invoke(IsAvailable); break;
        }
    }

    void End()
    {
        // Cleared before listeners run: if one throws, the handler must not stay marked as
        // showing, or AdsModule.Show would refuse the ads that follow.
        IsShowing = false;
        // Whatever a listener does, the player gets what was earned.
        try { Tell(m_currentError != null ? ECallbackType.AdEndFail : ECallbackType.AdEndSucceded); }
        finally { RewardOnce(); }
        // The next one has to be loaded first.
        if (type == EAdType.INTERSTITIAL) Tell(ECallbackType.AdNotAvailable);
    }

    void RewardOnce()
    {
        // With EmptyVideos the reward comes first and stops here, as the video is still open; the
        // close that follows pays it. After a failure m_isVideoClosed is still false, so nothing
        // is paid.
        if (!m_isVideoClosed || !m_isRewardedReceived || m_isPaid) return;
        m_isPaid = true;
        Tell(ECallbackType.AdRewardReceived);
    }
}
