namespace Tumbloo.Bench;

/// <summary>How one simulated match went.</summary>
/// <param name="GlubsLost">Whom nobody could reach any more; see <see cref="Bench.LostGlubs"/>.</param>
public sealed record MatchResult(
    string Arena, bool HasEnded, double Seconds, string Reason, int MostGlubs, IReadOnlyList<string> GlubsLost, bool ReachedWater,
    IReadOnlyList<MatchResult.Seat> Seats)
{
    /// <summary>Which match it was in a beginner's life, from 1.</summary>
    public int Number { get; init; }

    /// <param name="Rank">0 for the winner.</param>
    /// <param name="Growth">How much faster its creatures multiply because its race has no level that would be worth its rating.</param>
    /// <param name="IsAsleep">It lived for half a minute without casting anything.</param>
    public sealed record Seat(
        GlubRaceID Race, int Level, float Rating, float Growth, int Rank, int Eaten, bool IsAsleep, Habit? Habit, Fate Fate,
        IReadOnlyList<SpellID> Spells)
    {
        public bool IsWinner => Rank == 0;
    }
}
