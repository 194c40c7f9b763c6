/*
 * Keeps session counts and play time in a stored record and reports launches, sessions and
 * received install data. AnalyticsModule calls it at both ends of a session, and before each event
 * it tracks, whichever tracker sent it, OnBeforeTrackEvent renews the play time and saves the
 * record.
 */
namespace KModules.Analytics;

/// <summary>Counts sessions and the time spent in them, and reports where each begins and ends.</summary>
public sealed class AnalyticsModuleTracker : AScriptableTracker<AnalyticsUserData>
{
    bool m_hasSession;
    int m_timeSpentInGameOnSessionStart;
    TimeSpan m_timeSinceStartupOnSessionStart;

    public override int executionOrder => int.MinValue;

    protected override string preferencesKey => "AnalyticsModule_User_Data";

    static Clock Clock => Runtime.Current.Clock;

    /// <summary>
    /// Whole seconds, cut off rather than rounded: 59.9 gives 59.
    /// </summary>
    int SessionSeconds => (int)(Clock.RealTime - m_timeSinceStartupOnSessionStart).TotalSeconds;

    public void SetIDFA_GAID(string id) => userData.idfa_gaid = id;

    public void OnSessionStart(bool isInterruption)
    {
        var now = Clock.UtcNow.UtcDateTime;
        m_hasSession = true;
        m_timeSinceStartupOnSessionStart = Clock.RealTime;
        m_timeSpentInGameOnSessionStart = userData.timeSpentInGame;
        userData.CountSession(now, isInterruption);
        if (userData.isNewUser)
        {
            Track(AnalyticsEvents.LAUNCH_FIRST_TIME);
            // Reaches storage with the session start event below, because tracking it saves the
            // record.
            userData.isNewUser = false;
        }

        eventData.Clear();
        eventData["session_during_day"] = userData.sessionDuringDayCount;
        // Worked out before the event is sent, since tracking moves lastSeen to now. A last sight
        // at 1000 and a start at 1600 give 600; with none recorded it is 0.
        eventData["time_since_last"] = userData.lastSeen >= 1 ? Clock.UtcNow.ToUnixTimeSeconds() - userData.lastSeen : 0L;
        eventData["session_interrupted"] = isInterruption;
        Track(AnalyticsEvents.LAUNCH_SESSION_STARTED, eventData);
    }

    public void OnSessionEnded(bool isInterruption)
    {
        eventData.Clear();
        eventData["session_time"] = SessionSeconds;
        eventData["session_during_day"] = userData.sessionDuringDayCount;
        eventData["session_interrupted"] = isInterruption;
        Track(AnalyticsEvents.LAUNCH_SESSION_COMPLETED, eventData);
    }

    public void OnConversionDataReceived()
    {
        Track(AnalyticsEvents.INSTALL_PARAMETERS_RECEIVED);
        TrackEvent(AnalyticsEvents.INSTALL_PARAMETERS_RECEIVED, null, AnalyticsModule.ETrackingEndpoint.ATTRIBUTION);
    }

    /// <summary>
    /// Adds to the value at session start, not to the running total: with 100 stored, events after
    /// 10 and 30 seconds give 110 and 130, not 140.
    /// </summary>
    public override void OnBeforeTrackEvent(string eventName)
    {
        // Only up to the last event, so that time in the background never counts.
        if (m_hasSession) userData.timeSpentInGame = m_timeSpentInGameOnSessionStart + SessionSeconds;
        else AnalyticsDebug.LogError($"The event '{eventName}' happened BEFORE Session Start! "
            + "Please report this to the Core Team and try to find reproduction steps.");
        userData.lastSeen = Clock.UtcNow.ToUnixTimeSeconds();
        userData.Save();
    }

    void Track(string eventName, Dictionary<string, object?>? data = null) =>
        TrackEvent(eventName, data, AnalyticsModule.ETrackingEndpoint.PRODUCT_ANALYTICS);
}
