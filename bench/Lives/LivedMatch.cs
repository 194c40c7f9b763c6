/*
 * Keeps a match's result with its skill and stage, and splits the seats: the first is the
 * player's.
 */
namespace Tumbloo.Bench;

/// <summary>One match of a player's life.</summary>
sealed record LivedMatch(Skill Skill, Stage Stage, MatchResult Result)
{
    public MatchResult.Seat Player => Result.Seats[0];
    public IEnumerable<MatchResult.Seat> Opponents => Result.Seats.Skip(1);
    public bool IsWon => Player.IsWinner;

    public float OpponentsRating => Opponents.Average(seat => seat.Rating);
}
