/*
 * Holds the numbers for ratings and the choice of opponents, and computes nothing itself.
 */
namespace KModules.GameConfiguration.ConfigLoader;

/// <summary>How ratings move, and which opponents they lead to.</summary>
public sealed class MatchMaking : ABaseConfigClass
{
    public float nextWorldEnemyPoolThreshold;
    public float startingPlayerSkill;
    public int winstreakMatches;
    public int maxReproductionRateOffset;
    public float reproductionRateIncreaseStep;
    public float reproductionRateDecreaseStep;
    public float mmrDiffScale;
    public float mmrRangeWinrateLowerSlope;
    public float mmrRangeLowerIntercept;
    public float mmrRangeWinrateHigherSlope;
    public float mmrRangeHigherIntercept;
    /// <summary>
    /// Starts at 0. Dividing a float by 0 throws nothing in C# but gives infinity or NaN, so set it
    /// before dividing by it.
    /// </summary>
    public float defaultWinninfProbabilityDivisor;
    public float defaultWinninfProbabilityDividend;
    public float mmrSpeedMultiplier;
    public float mmrDeltaCap;
}
