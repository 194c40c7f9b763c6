namespace Tumbloo;

/// <summary>What one place at the end of a match brings.</summary>
public sealed class EarningsPerRank
{
    public int softCurrency;
}
