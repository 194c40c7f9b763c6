/*
 * Tags the loader's messages and sends them to the running game's log. Each severity needs its own
 * symbol where the caller is compiled; symbols are case-sensitive, so these must be spelled in
 * this mixed case.
 */
using System.Diagnostics;

namespace KModules.GameConfiguration;

/// <summary>What the loader of the game's configuration has to say.</summary>
public static class BackendDebug
{
    const string Tag = "<color=#D9E042>[Diruve Connect Loader] </color>";

    [Conditional("BackendLoader_LOG")]
    public static void Log(object? message) => Runtime.Current.Log.Write(Tag + message);

    [Conditional("BackendLoader_WARNING")]
    public static void LogWarning(object? message) => Runtime.Current.Log.Warn(Tag + message);

    [Conditional("BackendLoader_ERROR")]
    public static void LogError(object? message) => Runtime.Current.Log.Error(Tag + message);
}
