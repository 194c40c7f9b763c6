using System.Text.RegularExpressions;

namespace Engine;

/// <summary>Prints a log as plain text, one line an entry.</summary>
public sealed partial class LogPrinter
{
    readonly TextWriter m_output;
    readonly LogLevel m_lowest;

    /// <param name="lowest">What matters less is left out.</param>
    public LogPrinter(Log log, TextWriter output, LogLevel lowest = LogLevel.Message)
    {
        m_output = TextWriter.Synchronized(output);
        m_lowest = lowest;
        log.Written += Print;
    }

    void Print(LogEntry entry)
    {
        if (entry.Level < m_lowest) return;
        var level = entry.Level == LogLevel.Message ? "" : entry.Level + ": ";
        var channel = entry.Channel == "" ? "" : $"[{entry.Channel}] ";
        var details = entry.Exception == null ? "" : Environment.NewLine + entry.Exception;
        try
        {
            m_output.WriteLine(level + channel + ColourMarks().Replace(entry.Text, "") + details);
        }
        catch (Exception e) when (e is IOException or ObjectDisposedException)
        {
            // The console was closed; the game goes on.
        }
    }

    [GeneratedRegex("</?color[^>]*>")]
    private static partial Regex ColourMarks();
}
