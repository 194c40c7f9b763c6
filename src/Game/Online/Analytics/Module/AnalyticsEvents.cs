/*
 * Names the events that AnalyticsModuleTracker reports unasked: first launch, start and end of a
 * session, and arrival of install data.
 */
namespace KModules.Analytics;

/// <summary>What the module itself reports.</summary>
public static class AnalyticsEvents
{
    public const string LAUNCH_FIRST_TIME = "LAUNCH_FIRST_TIME";
    public const string LAUNCH_SESSION_STARTED = "LAUNCH_SESSION_STARTED";
    public const string LAUNCH_SESSION_COMPLETED = "LAUNCH_SESSION_COMPLETED";
    public const string INSTALL_PARAMETERS_RECEIVED = "INSTALL_PARAMETERS_RECEIVED";
}
