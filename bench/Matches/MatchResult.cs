namespace Tumbloo.Bench;

/// <summary>How one simulated match went.</summary>
/// <param name="GlubsLost">How many nobody could reach any more; see <see cref="Bench.LostGlubs"/>.</param>
public sealed record MatchResult(string Arena, bool HasEnded, double Seconds, string Reason, int MostGlubs, int GlubsLost,
    IReadOnlyList<MatchResult.Seat> Seats)
{
    /// <summary>Which match it was in a beginner's life, from 1.</summary>
    public int Number { get; init; }

    /// <param name="Rank">0 for the winner.</param>
    /// <param name="IsAsleep">It lived for half a minute without casting anything.</param>
    public sealed record Seat(GlubRaceID Race, float Rating, int Rank, int Eaten, bool IsAsleep, Habit? Habit, Fate Fate, IReadOnlyList<SpellID> Spells);
}
