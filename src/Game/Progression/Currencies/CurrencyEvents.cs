namespace Tumbloo.GameEvents;

/// <summary>A balance changed.</summary>
public sealed class OnCurrencyChanged : GameEvent
{
    public CurrencyType currencyType;
    public int oldValue;
    public int newValue;
}

/// <summary>Soft currency was spent; the amount is positive.</summary>
public sealed class CoinsSpent : GameEvent
{
    public int amount;
}

/// <summary>The energy for matches changed.</summary>
public sealed class EnergyChanged : GameEvent
{
    public int oldValue;
    public int newValue;
}
