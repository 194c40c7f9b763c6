/*
 * Tags messages about texts and passes them to the running game's log, if the calling code is
 * compiled with the symbol for that severity.
 */
using System.Diagnostics;

namespace KModules.Localization;

/// <summary>What the localisation has to say.</summary>
public static class LocalizationDebug
{
    const string Tag = "<color=#00B2AB>[Localization] </color>";

    [Conditional("LOCALIZATION_LOG")]
    public static void Log(object? message) => Runtime.Current.Log.Write(Tag + message);

    [Conditional("LOCALIZATION_WARNING")]
    public static void LogWarning(object? message) => Runtime.Current.Log.Warn(Tag + message);

    [Conditional("LOCALIZATION_ERROR")]
    public static void LogError(object? message) => Runtime.Current.Log.Error(Tag + message);

    /// <summary>
    /// Shares its symbol with the overload above, so both are switched together; the context goes
    /// along as a separate argument, outside the tagged message.
    /// </summary>
    [Conditional("LOCALIZATION_ERROR")]
    public static void LogError(object? message, object? context) => Runtime.Current.Log.Error(Tag + message, context);
}
