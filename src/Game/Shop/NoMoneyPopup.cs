namespace Tumbloo;

/// <summary>Tells a player who wants to spend too much how much is missing.</summary>
public sealed class NoMoneyPopup : SimplePopup
{
    public required Image CurrencyImage { get; init; }
    public required Label LackingAmount { get; init; }

    public void Setup(CurrencyType currency, int lackingMoneyAmount)
    {
        CurrencyImage.Picture = MetagameInfo.Instance.CurrencyManager.GetCurrencySprite(currency);
        LackingAmount.Text = CountingNumber.Format(lackingMoneyAmount);
    }
}
