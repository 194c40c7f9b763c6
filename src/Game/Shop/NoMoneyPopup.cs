using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>Tells a player who wants to spend too much how much is missing.</summary>
public sealed class NoMoneyPopup : SimplePopup, IPopup
{
    public static string Path => "Popups/NoMoneyPopup";

    public required Image CurrencyImage { get; init; }
    public required Label LackingAmount { get; init; }

    public static Control Build()
    {
        var picture = new Image { Size = new(170) };
        var amount = new Label { Look = Looks.OnCard with { Size = 92 } };
        var ok = PopupCard.Ok();
        var card = new PopupCard
        {
            Title = { Components = { new LocalizedText(TB_STR_NEED_MORE_RESOURCES) } },
            Children = { new Row { Spacing = 24, Children = { picture, amount } }, ok },
        };
        return PopupMotion.OnVeil(new NoMoneyPopup { Area = card, OkButton = ok, CurrencyImage = picture, LackingAmount = amount });
    }

    public void Setup(CurrencyType currency, int lackingMoneyAmount)
    {
        CurrencyImage.Picture = MetagameInfo.Instance.CurrencyManager.GetCurrencySprite(currency);
        LackingAmount.Text = CountingNumber.Format(lackingMoneyAmount);
    }
}
