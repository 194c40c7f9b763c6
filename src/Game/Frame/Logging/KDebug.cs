/*
 * Tags general messages for the running game's log, each severity switched on by its own symbol in
 * the calling code. Arguments of a left-out call don't run, so they must have no needed side
 * effects.
 */
using System.Diagnostics;

namespace KModules.Logger;

/// <summary>What the game itself has to say.</summary>
public static class KDebug
{
    const string Tag = "<color=#FFC700>[KDebug] </color>";

    [Conditional("KDEBUG_LOG")]
    public static void Log(object? message) => Runtime.Current.Log.Write(Tag + message);

    [Conditional("KDEBUG_WARNING")]
    public static void LogWarning(object? message) => Runtime.Current.Log.Warn(Tag + message);

    [Conditional("KDEBUG_ERROR")]
    public static void LogError(object? message) => Runtime.Current.Log.Error(Tag + message);
}
