/*
 * Receives reports of game events and passes them to AnalyticsTracker. The constructor starts the
 * analytics module and then listens for unlocked races; other reports arrive as direct calls on
 * Instance. Track gives each event the product analytics endpoint, and the Increment methods keep
 * running totals in the preferences.
 */
using System.Globalization;
using Engine;
using KEventManager;
using KModules.Analytics;
using Tumbloo.GameEvents;

namespace Tumbloo;

/// <summary>
/// The one place that is told what happens in the game: it puts every event into words, and counts some for good.
/// </summary>
public sealed partial class AnalyticsController
{
    public AnalyticsController()
    {
        AnalyticsModule.Initialize();
        // A second controller would add a second listener, and each unlock would then be counted
        // and reported twice.
        EventManager.Instance.AddListener<GlubUnlocked>(unlocked => OnGlubUnlocked(unlocked.glubRaceId, unlocked.reason));
    }

    public static AnalyticsController Instance => Runtime.Current.Managers.Get<AnalyticsController>();

    static Preferences Preferences => Runtime.Current.Preferences;

    /// <summary>
    /// Reads, adds and writes as separate steps, so two threads at once could lose a count. A
    /// negative value lowers the total.
    /// </summary>
    public void IncrementPrefsInt(string key, int value) => Preferences.WriteInt(key, Preferences.ReadInt(key) + value);

    public void IncrementPrefsFloat(string key, float value) => Preferences.WriteFloat(key, Preferences.ReadFloat(key) + value);

    /// <summary>
    /// The player's local day, not that of UTC. The invariant culture keeps the Gregorian calendar
    /// whatever the system's language.
    /// </summary>
    public string NowDate() => Runtime.Current.Clock.LocalNow.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);

    static void Track(string eventName, Dictionary<string, object?>? parameters = null) =>
        Runtime.Current.Managers.Get<AnalyticsTracker>().LogEvent(eventName, parameters, AnalyticsModule.ETrackingEndpoint.PRODUCT_ANALYTICS);

    static string GlubId(GlubRaceID race) => race.ToString();

    static string WorldId(WorldID world) => world.ToString();

    static string CurrencyId(CurrencyType currency) => currency.ToString();
}
