namespace Tumbloo;

/// <summary>One of the things in a pack.</summary>
public sealed class RewardItem
{
    public int currencyAmount;
}
