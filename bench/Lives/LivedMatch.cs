namespace Tumbloo.Bench;

/// <summary>One match of a player's life.</summary>
sealed record LivedMatch(Skill Skill, Stage Stage, MatchResult Result)
{
    public MatchResult.Seat Player => Result.Seats[0];
    public IEnumerable<MatchResult.Seat> Opponents => Result.Seats.Skip(1);
    public bool IsWon => Player.IsWinner;

    /// <summary>How much more the player is worth than the opponents.</summary>
    public float Lead => Player.Rating - Opponents.Average(seat => seat.Rating);
}
