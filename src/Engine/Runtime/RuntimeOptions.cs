namespace Engine;

/// <summary>What a running game is given from outside; tests give other answers than the desktop.</summary>
public sealed record RuntimeOptions
{
    /// <summary>The folder with everything that is data.</summary>
    public string AssetsFolder { get; init; } = Path.Combine(AppContext.BaseDirectory, "assets");

    /// <summary>Where the player's data lies; none keeps it in memory.</summary>
    public string? DataFolder { get; init; }

    /// <summary>Listen to it before the game is made, or what fails at the very start is said to nobody.</summary>
    public Log Log { get; init; } = new();

    /// <summary>The same seed gives the same game.</summary>
    public int? Seed { get; init; }

    public Func<DateTimeOffset>? WallClock { get; init; }

    /// <summary>Counts from the start and can't be set, unlike the wall clock.</summary>
    public Func<TimeSpan>? SteadyClock { get; init; }
}
