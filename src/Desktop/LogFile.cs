using System.Diagnostics;
using Engine;

namespace Tumbloo.Desktop;

/// <summary>Keeps the logs of the latest starts beside the player's data, each line with the seconds since the program began.</summary>
sealed class LogFile : IDisposable
{
    const int Kept = 5;

    readonly string m_folder;
    readonly StreamWriter? m_file;

    public LogFile(Log log, string folder)
    {
        m_folder = folder;
        try
        {
            Directory.CreateDirectory(folder);
            for (var age = Kept - 1; age > 0; age--)
            {
                if (File.Exists(PathOf(age - 1))) File.Move(PathOf(age - 1), PathOf(age), overwrite: true);
            }

            m_file = new(PathOf(0)) { AutoFlush = true };
            _ = new LogPrinter(log, new TimedWriter(m_file));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // Another running game holds it, or the folder is read-only: the console still tells of trouble.
        }
    }

    public void Dispose()
    {
        try
        {
            m_file?.Dispose();
        }
        catch (IOException)
        {
            // A full disk takes no last lines either.
        }
    }

    /// <summary>log.txt is that of the latest start, log-1.txt that of the one before.</summary>
    string PathOf(int age) => Path.Combine(m_folder, age == 0 ? "log.txt" : $"log-{age}.txt");

    sealed class TimedWriter(TextWriter output) : StringWriter
    {
        readonly DateTime m_start = Process.GetCurrentProcess().StartTime.ToUniversalTime();

#pragma warning disable RS0030 // No game has started yet when the first lines are written.
        public override void WriteLine(string? text) => output.WriteLine($"{(DateTime.UtcNow - m_start).TotalSeconds,8:0.000}  {text}");
#pragma warning restore RS0030
    }
}
