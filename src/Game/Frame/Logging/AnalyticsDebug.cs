/*
 * Tags messages and passes them to the running game's log, with a compilation symbol for each
 * severity. Without the symbol a call is left out and its arguments are never evaluated.
 */
using System.Diagnostics;

namespace KModules.Analytics;

/// <summary>What the analytics module has to say.</summary>
public static class AnalyticsDebug
{
    const string Tag = "<color=#00B6FF>[Analytics Module] </color>";

    [Conditional("ANALYTICS_LOG")]
    public static void Log(object? message) => Runtime.Current.Log.Write(Tag + message);

    [Conditional("ANALYTICS_WARNING")]
    public static void LogWarning(object? message) => Runtime.Current.Log.Warn(Tag + message);

    [Conditional("ANALYTICS_ERROR")]
    public static void LogError(object? message) => Runtime.Current.Log.Error(Tag + message);

    /// <summary>
    /// The exception itself is handed over, so no tag is added.
    /// </summary>
    [Conditional("ANALYTICS_EXCEPTION")]
    public static void LogException(Exception exception) => Runtime.Current.Log.Error(exception);
}
