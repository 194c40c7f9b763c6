/*
 * Reports how a clash between local and online progress is found and settled. Summaries are
 * flattened into a dictionary under a prefix, so that both sides fit into one event. Where the
 * remote save itself is passed, just its two currency values are read, and each report ends in
 * Track.
 */
using Events = Tumbloo.AnalyticsKeys.Events;

namespace Tumbloo;

public sealed partial class AnalyticsController
{
    public void OnProgressConflictDetected(string conflictType, OnlineSaveSummary localSummary, OnlineSaveSummary remoteSummary)
    {
        Dictionary<string, object?> parameters = new() { ["conflict_type"] = conflictType };
        AddSummary(parameters, "local_", localSummary);
        AddSummary(parameters, "remote_", remoteSummary);
        Track(Events.ConflictDetected, parameters);
    }

    public void SolvedProgressConflictLocal(OnlineSaveSummary localSummary)
    {
        var parameters = new Dictionary<string, object?>();
        AddSummary(parameters, "local_", localSummary);
        Track(Events.SolvingConflictWithLocalProgress, parameters);
    }

    public void SolvedProgressConflictRemote(OnlineSaveData remoteProgress) => Track(Events.SolvingConflictWithRemoteProgress, GetRemoteMoney(remoteProgress));

    public void AppliedRemoteProgress(OnlineSaveData remoteProgress) => Track(Events.AppliedRemoteProgress, GetRemoteMoney(remoteProgress));

    /// <summary>
    /// The keys match those that AddSummary makes with "remote_", so the remote amounts carry the
    /// same names in each event.
    /// </summary>
    static Dictionary<string, object?> GetRemoteMoney(OnlineSaveData progress) => new()
    {
        ["remote_soft"] = progress.GetPreferences("CURRENCY_Soft"),
        ["remote_hard"] = progress.GetPreferences("CURRENCY_Hard"),
    };

    /// <summary>
    /// Joins prefix and name, so "local_" gives "local_soft"; a prefix used twice on one dictionary
    /// overwrites the earlier values.
    /// </summary>
    static void AddSummary(Dictionary<string, object?> parameters, string prefix, OnlineSaveSummary summary)
    {
        parameters[prefix + "soft"] = summary.CurrentSoft;
        parameters[prefix + "hard"] = summary.CurrentHard;
        parameters[prefix + "worlds"] = summary.WorldsUnlocked;
        parameters[prefix + "numpurchases"] = summary.NumPurchases;
        parameters[prefix + "numglubs"] = summary.NumGlubs;
        parameters[prefix + "version"] = summary.Version;
    }
}
