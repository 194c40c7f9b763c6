/*
 * Tags purchase messages and passes them to the running game's log; a call exists only where the
 * calling code is compiled with that severity's symbol.
 */
using System.Diagnostics;

namespace KModules.ShopCore;

/// <summary>What the purchase module has to say.</summary>
public static class ShopCoreDebug
{
    const string Tag = "<color=#FF4CCC>[Shop Core] </color>";

    [Conditional("SHOP_CORE_LOG")]
    public static void Log(object? message) => Runtime.Current.Log.Write(Tag + message);

    [Conditional("SHOP_CORE_WARNING")]
    public static void LogWarning(object? message) => Runtime.Current.Log.Warn(Tag + message);

    [Conditional("SHOP_CORE_ERROR")]
    public static void LogError(object? message) => Runtime.Current.Log.Error(Tag + message);

    /// <summary>
    /// Switched by the same symbol as the plain error; the context is passed on beside the message
    /// and isn't part of its text.
    /// </summary>
    [Conditional("SHOP_CORE_ERROR")]
    public static void LogError(object? message, object? context) => Runtime.Current.Log.Error(Tag + message, context);
}
