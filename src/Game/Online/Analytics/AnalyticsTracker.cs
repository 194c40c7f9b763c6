using KModules.Analytics;

namespace Tumbloo;

/// <summary>Through it the game's own events reach analytics, once that has started.</summary>
public sealed class AnalyticsTracker : AScriptableTracker<EmptyUserData>
{
    protected override string preferencesKey => "analytics_global_data";

    public void LogEvent(string eventName, Dictionary<string, object?>? parameters, AnalyticsModule.ETrackingEndpoint endPoint)
    {
        if (AnalyticsModule.isInitialized) TrackEvent(eventName, parameters, endPoint);
    }
}
