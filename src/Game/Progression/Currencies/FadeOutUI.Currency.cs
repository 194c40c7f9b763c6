using System.Numerics;

namespace Tumbloo;

public sealed partial class FadeOutUI
{
    /// <summary>What the player gained: the currency's sign and the amount.</summary>
    public static void ShowCurrency(int amount, CurrencyType currencyType, Vector2 position)
    {
        var icon = MetagameInfo.Instance.CurrencyManager.GetTextIconIndex(currencyType);
        ShowText($"+<sprite={icon}>  {amount}", position, UISettings.FontMaterialId.CommonOutlineWhite, 50);
    }
}
