namespace Tumbloo;

/// <summary>A gift on the way through a world.</summary>
public sealed class TrophyRoadMilestone
{
    /// <summary>Counted from the beginning of its world.</summary>
    public int trophiesToUnlock;
    public CurrencyType currencyType;
    public int amount;
}
