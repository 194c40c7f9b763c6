namespace Engine;

/// <summary>The log as one part of the game writes to it.</summary>
public readonly record struct LogChannel(Log Log, string Name, string Tag)
{
    public void Write(string text, object? context = null) => Log.Add(new(LogLevel.Message, Name, Tag + text, context, null));

    public void Warn(string text, object? context = null) => Log.Add(new(LogLevel.Warning, Name, Tag + text, context, null));

    public void Error(string text, object? context = null) => Log.Add(new(LogLevel.Error, Name, Tag + text, context, null));
}
