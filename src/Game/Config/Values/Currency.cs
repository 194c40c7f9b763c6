using Tumbloo;

namespace KModules.GameConfiguration.SpecialTypes;

/// <summary>An amount of something the player can own.</summary>
public sealed class Currency
{
    public CurrencyType type;
    public int amount;
}
