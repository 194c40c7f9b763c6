namespace Tumbloo;

/// <summary>Shows how much the player has of some currencies, always up to date.</summary>
public sealed class CurrencyPlate : Component
{
    /// <summary>One for each currency that is shown.</summary>
    public required IReadOnlyDictionary<CurrencyType, CountingNumber> Amounts { get; init; }

    protected override void OnEnabled()
    {
        foreach (var (currency, amount) in Amounts) amount.Set(MetagameInfo.Instance.CurrencyManager.GetStoredAmount(currency));
        this.Listen<OnCurrencyChanged>(OnChanged);
    }

    void OnChanged(OnCurrencyChanged changed)
    {
        if (Amounts.TryGetValue(changed.currencyType, out var amount)) amount.CountTo(changed.newValue);
    }
}
