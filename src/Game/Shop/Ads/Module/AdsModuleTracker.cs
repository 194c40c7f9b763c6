/*
 * Listens to the events of both kinds of ads, keeps running totals in AdsModuleUserData and sends
 * analytics for each step. AdsModule sets the placement before an ad starts, and the events that
 * follow carry it until the next one is set. Both kinds share the same totals, the same eventData
 * and the same interruptionToken.
 */
using KModules.Analytics;
using static KModules.Analytics.AnalyticsModule.ETrackingEndpoint;

namespace KModules.Ads;

/// <summary>Reports ads, and counts them.</summary>
public sealed class AdsModuleTracker : AScriptableTracker<AdsModuleUserData>
{
    string m_placement = "";

    protected override string preferencesKey => "AdsModule_Analytics_UserData";

    /// <summary>Where in the game the ad is shown.</summary>
    public void SetPlacement(string placement) => m_placement = placement;

    /// <summary>
    /// Meant to run once: each run adds new handlers, so a second one would count every ad twice.
    /// </summary>
    public override void Initialize()
    {
        Listen(AdsModule.Interstitial, "insterstitial");
        Listen(AdsModule.RewardedVideo, "rewarded");
    }

    void Listen(AdEvents ads, string type)
    {
        ads.OnAdStartShow += () =>
        {
            // Stays active while the ad is on screen. Success and failure both have to clear it,
            // or the game would still count as interrupted after the ad.
            interruptionToken.isActive = true;
            userData.adsStartedCount++;
            Count("ADS_AD_STARTED", type);
        };
        ads.OnAdEndSuccess += () =>
        {
            interruptionToken.isActive = false;
            // Counts closed ads, also those left early, since a close is reported as a success
            // either way. Rewards have a count of their own.
            userData.adsEndedCount++;
            Count("ADS_AD_OVER", type);
            TrackEvent("ADS_AD_WATCHED", null, ATTRIBUTION);
            TrackMilestone(userData.adsEndedCount);
        };
        ads.OnAdEndFail += error =>
        {
            interruptionToken.isActive = false;
            Track("ADS_AD_FAILED", type, $"{error}");
        };
        ads.OnAdClicked += () =>
        {
            userData.adsClickedCount++;
            Count("ADS_AD_CLICKED", type);
        };
        ads.OnAdRewarded += _ =>
        {
            userData.adsRewardedCount++;
            Count("ADS_AD_REWARDED", type);
        };
    }

    void Count(string eventName, string type)
    {
        // Saves the total that the caller has just raised, before the event goes out.
        userData.Save();
        Track(eventName, type);
    }

    void Track(string eventName, string type, string? reason = null)
    {
        // The dictionary is reused; without clearing it, the reason of a failed ad would stick to
        // later events.
        eventData.Clear();
        eventData["placement"] = m_placement;
        eventData["type"] = type;
        if (reason != null) eventData["reason"] = reason;
        TrackEvent(eventName, eventData, PRODUCT_ANALYTICS);
    }

    /// <summary>
    /// Matches exact totals, so each milestone goes out as the count passes it: three interstitials
    /// and two rewarded videos make 5. Up to 15 it goes to two endpoints, from 20 on to attribution
    /// only.
    /// </summary>
    void TrackMilestone(int ended)
    {
        var name = ended switch
        {
            5 => "ADS_FIVE_WATCHED",
            10 => "ADS_TEN_WATCHED",
            15 => "ADS_FIFTEEN_WATCHED",
            20 => "ADS_TWENTY_WATCHED",
            25 => "ADS_TWENTYFIFE_WATCHED",
            50 => "ADS_FIFTY_WATCHED",
            _ => null,
        };
        if (name == null) return;
        TrackEvent(name, null, ATTRIBUTION);
        if (ended <= 15) TrackEvent(name, null, APP_ANALYTICS);
    }
}

/// <summary>How many ads the player saw so far.</summary>
public sealed class AdsModuleUserData : AUserData
{
    public int adsStartedCount;
    public int adsEndedCount;
    public int adsRewardedCount;
    public int adsClickedCount;

    /// <summary>
    /// Zero is valid. Only the first negative count is logged, as the chain stops there.
    /// </summary>
    public override bool IsValid()
    {
        if (adsStartedCount < 0) AdsDebug.Log($"ads started count is invalid :: {adsStartedCount}");
        else if (adsEndedCount < 0) AdsDebug.Log($"ads ended count is invalid :: {adsEndedCount}");
        else if (adsRewardedCount < 0) AdsDebug.Log($"ads rewarded count is invalid :: {adsRewardedCount}");
        else if (adsClickedCount < 0) AdsDebug.Log($"ads clicked count is invalid :: {adsClickedCount}");
        else return true;
        return false;
    }

    public override void Populate(Dictionary<string, object?> data)
    {
        data["ads_started"] = adsStartedCount;
        data["ads_ended"] = adsEndedCount;
        // Takes the rewarded count, not the ended one: an ad closed early is missing here.
        data["ads_watched"] = adsRewardedCount;
        data["ads_clicked"] = adsClickedCount;
        data["ads_module_version"] = AdsModule.VERSION;
    }
}
