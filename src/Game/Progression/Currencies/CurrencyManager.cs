namespace Tumbloo;

/// <summary>The player's money.</summary>
public sealed class CurrencyManager
{
    /// <summary>The number of a currency's sign among the small pictures in texts.</summary>
    public int GetTextIconIndex(CurrencyType currency) =>
        GlubAssetsDatabase.Instance.CurrencyDB.GameCurrencies.Find(info => info.CurrencyType == currency)?.TextIconIndex ?? 0;
}
