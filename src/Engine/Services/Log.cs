namespace Engine;

/// <summary>Where the game says what happens. Any thread may write; listeners are called on the writer's thread.</summary>
public sealed class Log
{
    public event Action<LogEntry>? Written;

    public void Write(string text, object? context = null) => Add(new(LogLevel.Message, "", text, context, null));

    public void Warn(string text, object? context = null) => Add(new(LogLevel.Warning, "", text, context, null));

    public void Error(string text, object? context = null) => Add(new(LogLevel.Error, "", text, context, null));

    public void Error(Exception exception, object? context = null) =>
        Add(new(LogLevel.Error, "", exception.Message, context, exception));

    /// <summary>The same log under the name of one part of the game, whose <paramref name="tag"/> precedes every text.</summary>
    public LogChannel Channel(string name, string tag = "") => new(this, name, tag);

    internal void Add(in LogEntry entry) => Written?.Invoke(entry);
}
