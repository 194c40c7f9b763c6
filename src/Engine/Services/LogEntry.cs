namespace Engine;

public enum LogLevel { Message, Warning, Error }

/// <summary>One line of the log, as its listeners get it.</summary>
/// <param name="Channel">The part of the game that speaks; empty for none.</param>
/// <param name="Text">Tag and message, colour marks included.</param>
/// <param name="Context">The object concerned, if the writer named one.</param>
/// <param name="Exception">Set when a failure was caught rather than noticed.</param>
public readonly record struct LogEntry(LogLevel Level, string Channel, string Text, object? Context, Exception? Exception)
{
    public override string ToString() => Channel == "" ? $"{Level}: {Text}" : $"{Level} [{Channel}]: {Text}";
}
