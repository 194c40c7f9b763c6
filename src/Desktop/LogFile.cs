using System.Diagnostics;
using Engine;

namespace Tumbloo.Desktop;

/// <summary>Keeps the log of the latest start beside the player's data, each line with the seconds since the program began.</summary>
sealed class LogFile : IDisposable
{
    readonly StreamWriter? m_file;

    public LogFile(Log log, string folder)
    {
        try
        {
            Directory.CreateDirectory(folder);
            m_file = new(Path.Combine(folder, "log.txt")) { AutoFlush = true };
            _ = new LogPrinter(log, new TimedWriter(m_file));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // Another running game holds it, or the folder is read-only: the console still tells.
        }
    }

    public void Dispose() => m_file?.Dispose();

    sealed class TimedWriter(TextWriter output) : StringWriter
    {
        readonly DateTime m_start = Process.GetCurrentProcess().StartTime.ToUniversalTime();

#pragma warning disable RS0030 // No game has started yet when the first lines are written.
        public override void WriteLine(string? text) => output.WriteLine($"{(DateTime.UtcNow - m_start).TotalSeconds,8:0.000}  {text}");
#pragma warning restore RS0030
    }
}
