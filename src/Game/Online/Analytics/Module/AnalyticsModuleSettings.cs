namespace KModules.Analytics;

/// <summary>Who reports events. The parts of the game add their trackers before the module is initialised.</summary>
public sealed class AnalyticsModuleSettings
{
    public List<AScriptableTracker> trackers { get; } = [new AnalyticsModuleTracker()];
}
