namespace KModules.GameConfiguration.SpecialTypes;

/// <summary>A step of a win streak: from which win on it multiplies the points, and what saving it costs.</summary>
public sealed class WinstreakData
{
    public int winCount;
    public float multiplierValue;
    public int recoveryCost;
}
