namespace Tumbloo.Bench;

/// <summary>Some matches in a player's life, by their numbers.</summary>
/// <param name="Played">How many of them are played to see how they go.</param>
sealed record Stage(int From, int To, int Played)
{
    public static readonly Stage[] All = [new(1, 5, 5), new(6, 20, 8), new(21, 60, 8), new(61, 150, 8), new(151, 300, 8)];

    public bool Has(int number) => number >= From && number <= To;

    /// <summary>They lie evenly between the others.</summary>
    public bool IsPlayed(int number)
    {
        var (before, all) = (number - From, To - From + 1);
        return (before + 1) * Played / all > before * Played / all;
    }

    public override string ToString() => $"{From} to {To}";
}
