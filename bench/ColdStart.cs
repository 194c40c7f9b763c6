using System.Diagnostics;
using Engine;

namespace Tumbloo.Bench;

/// <summary>Starts the real program, as a player does, and reads in its log when the main menu came.</summary>
static class ColdStart
{
    const int MostSeconds = 8;

    public static void Measure()
    {
        var folder = Directory.CreateTempSubdirectory("tumbloo").FullName;
        using (var preferences = new Preferences(folder, new Log())) Crowd.GiveName(preferences);

        var start = new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, "Tumbloo"), ["--exit-after", $"{MostSeconds}"])
        {
            Environment = { ["TUMBLOO_DATA"] = folder },
            RedirectStandardOutput = true,
        };
        using (var program = Process.Start(start)!)
        {
            program.StandardOutput.ReadToEnd();
            program.WaitForExit();
        }

        var shown = File.ReadLines(Path.Combine(folder, "log.txt")).FirstOrDefault(line => line.Contains($"Scene \"{GameScenes.StageSelect}\" is shown"));
        Directory.Delete(folder, recursive: true);
        Console.WriteLine($"main menu                   {(shown == null ? $"not within {MostSeconds} s" : Tell(shown))}");
    }

    /// <summary>Each line of the log begins with its second.</summary>
    static string Tell(string line)
    {
        var seconds = double.Parse(line.AsSpan(0, 8));
        return $"{seconds,8:0.0} s after the program's start";
    }
}
