namespace Tumbloo;

/// <summary>A price, or an amount of money.</summary>
public sealed class CurrencyItem
{
    public CurrencyType type;
    public int amount;
}
