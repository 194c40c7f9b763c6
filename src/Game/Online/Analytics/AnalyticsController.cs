/*
 * Sets up the analytics module and holds the helpers that the event methods rely on. An event
 * method builds its parameters, using GlubId, WorldId and CurrencyId for names, and calls Track,
 * which hands them to the tracker. Lasting counters go through the Increment methods into
 * preferences. Services are looked up in Runtime.Current on each use, so none is cached here.
 */
using KModules.Ads;
using KModules.Analytics;
using KModules.GameConfiguration;
using KModules.ShopCore;
using KModules.UserConsent;
using ETrackingEndpoint = KModules.Analytics.AnalyticsModule.ETrackingEndpoint;

namespace Tumbloo;

/// <summary>
/// The one place that is told what happens in the game: it puts every event into words, and counts some for good.
/// </summary>
public sealed partial class AnalyticsController
{
    /// <summary>
    /// The trackers are added to the settings before Initialize runs, so that the module starts
    /// with the full list. Create this once: a second instance would add the trackers again and
    /// handle each GlubUnlocked twice.
    /// </summary>
    public AnalyticsController()
    {
        var managers = Runtime.Current.Managers;
        managers.Get<AnalyticsModuleSettings>().trackers.AddRange(
        [
            Tracker, managers.Get<GameConfigurationTracker>(), managers.Get<UserConsentTracker>(),
            managers.Get<ShopCoreTracker>(), managers.Get<AdsModuleTracker>(),
        ]);
        AnalyticsModule.Initialize();
        EventManager.Instance.AddListener<GlubUnlocked>(unlocked => OnGlubUnlocked(unlocked.glubRaceId, unlocked.reason));
    }

    public static AnalyticsController Instance => Runtime.Current.Managers.Get<AnalyticsController>();

    static Preferences Preferences => Runtime.Current.Preferences;

    static AnalyticsTracker Tracker => Runtime.Current.Managers.Get<AnalyticsTracker>();

    /// <summary>
    /// Reads, adds and writes back, with a missing key counting as zero: a stored 5 and a value of
    /// 3 leave 8.
    /// </summary>
    public void IncrementPrefsInt(string key, int value) => Preferences.WriteInt(key, Preferences.ReadInt(key) + value);

    public void IncrementPrefsFloat(string key, float value) => Preferences.WriteFloat(key, Preferences.ReadFloat(key) + value);

    /// <summary>
    /// Uses the local clock, so the day changes at the player's midnight. Year first and padded
    /// months and days make the texts sort by date.
    /// </summary>
    public string NowDate() => Runtime.Current.Clock.LocalNow.ToString("yyyy-MM-dd");

    /// <summary>Sends an event that the game puts into words itself.</summary>
    public void LogEvent(string eventName, Dictionary<string, object?>? parameters, ETrackingEndpoint endpoint) =>
        Tracker.LogEvent(eventName, parameters, endpoint);

    /// <summary>
    /// Goes to product analytics unless told otherwise, while LogEvent makes its caller name the
    /// endpoint.
    /// </summary>
    static void Track(string eventName, Dictionary<string, object?>? parameters = null, ETrackingEndpoint endpoint = ETrackingEndpoint.PRODUCT_ANALYTICS) =>
        Tracker.LogEvent(eventName, parameters, endpoint);

    static string GlubId(GlubRaceID race) => MetagameInfo.Instance.GlubsData.GetAnalyticsName(race);

    static string WorldId(WorldID world) => MetagameInfo.Instance.WorldsData.GetAnalyticsKey(world);

    static string CurrencyId(CurrencyType currency) => MetagameInfo.Instance.CurrencyManager.GetCurrencyAnalyticsID(currency);
}
