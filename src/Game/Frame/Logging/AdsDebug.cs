/*
 * Puts a coloured tag before each message for the running game's log; calls vanish, arguments
 * included, unless the calling code is compiled with the method's symbol.
 */
using System.Diagnostics;

namespace KModules.Ads;

/// <summary>What the ads module has to say.</summary>
public static class AdsDebug
{
    const string Tag = "<color=#03E271>[Ads Module] </color>";

    [Conditional("ADS_LOG")]
    public static void Log(object? message) => Runtime.Current.Log.Write(Tag + message);

    [Conditional("ADS_WARNING")]
    public static void LogWarning(object? message) => Runtime.Current.Log.Warn(Tag + message);
}
