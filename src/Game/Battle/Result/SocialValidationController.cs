namespace Tumbloo;

/// <summary>Estimates how many players have as many trophies as the player has.</summary>
public sealed class SocialValidationController : Component
{
    /// <summary>From the share of all trophies that there are to win, to the share of players.</summary>
    public required Curve PlayersCurve { get; init; }

    /// <summary>In per cent.</summary>
    public int Evaluate()
    {
        var reachable = MasteryManager.GetMaxPotentialMasteryPoints();
        return (int)MathF.Round(100 * PlayersCurve.Evaluate(reachable > 0 ? MasteryManager.GetTotalMasteryPoints() / (float)reachable : 0));
    }
}
