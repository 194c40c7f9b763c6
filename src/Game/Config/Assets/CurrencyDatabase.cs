namespace Tumbloo;

/// <summary>Every currency there is.</summary>
public sealed class CurrencyDatabase
{
    public List<CurrencyInfo> GameCurrencies = [];
}
