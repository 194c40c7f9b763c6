namespace Tumbloo;

/// <summary>The player's money.</summary>
public sealed class CurrencyManager
{
    /// <summary>The number of a currency's sign among the small pictures in texts.</summary>
    public int GetTextIconIndex(CurrencyType currency) => currency switch
    {
        CurrencyType.Hard => 1,
        CurrencyType.BattlePoint => 9,
        CurrencyType.LeaderboardPoint => 11,
        CurrencyType.LeaderboardToken => 12,
        CurrencyType.MagicCurrency => 14,
        _ => 0,
    };
}
