using System.Diagnostics;

namespace KModules.GameConfiguration;

/// <summary>What the reader of the game's configuration has to say.</summary>
public static class GameConfigDebug
{
    const string Tag = "<color=#D9E042>[Game Configuration] </color>";

    [Conditional("GameConfiguration_LOG")]
    public static void Log(object? message) => Runtime.Current.Log.Write(Tag + message);

    [Conditional("GameConfiguration_EXCEPTION")]
    public static void LogException(Exception exception) => Runtime.Current.Log.Error(exception);
}
