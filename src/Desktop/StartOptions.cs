namespace Tumbloo.Desktop;

/// <summary>How the program was asked to start.</summary>
public sealed record StartOptions
{
    const string Usage = "Usage: Tumbloo [--exit-after SECONDS]";

    /// <summary>Where the player's data lies: the system's place for it, unless TUMBLOO_DATA names another.</summary>
    public string DataFolder { get; init; } = Environment.GetEnvironmentVariable("TUMBLOO_DATA") is { Length: > 0 } folder
        ? Path.GetFullPath(folder)
        : Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Tumbloo");

    /// <summary>Quits by itself after so many seconds.</summary>
    public double ExitAfter { get; init; } = double.PositiveInfinity;

    /// <summary>Draws as fast as it can instead of in step with the display.</summary>
    public bool Unpaced { get; init; }

    public static bool TryRead(string[] args, out StartOptions options, out string problem)
    {
        (options, problem) = (new(), "");
        if (args.Length == 0) return true;
        if (args is ["--exit-after", var text] && double.TryParse(text, out var seconds) && seconds >= 0)
        {
            options = options with { ExitAfter = seconds };
            return true;
        }

        problem = Usage;
        return false;
    }
}
