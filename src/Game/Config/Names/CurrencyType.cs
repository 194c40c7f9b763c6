namespace Tumbloo;

/// <summary>What the player can own and spend; names are written in the data, numbers are stored.</summary>
public enum CurrencyType
{
    Soft = 0,
    Hard = 1,
    BattlePoint = 2,
    LeaderboardToken = 3,
    LeaderboardPoint = 4,
    MagicCurrency = 5,
}
