/*
 * Builds a card with a title, a text and an OK button, and gives the popup that card and button
 * before it is put on the veil.
 */
using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>Thanks for a purchase.</summary>
public sealed class PurchaseSuccessfulPopup : SimplePopup, IPopup
{
    public static string Path => "Popups/PurchaseSuccessfulPopup";

    public static Control Build()
    {
        var ok = PopupCard.Ok();
        var card = new PopupCard(TB_STR_PURCHASE_SUCCEEDED) { Children = { PopupCard.Text(TB_STR_PURCHASE_SUCCEEDED_TEXT), ok } };
        return PopupMotion.OnVeil(new PurchaseSuccessfulPopup { Area = card, OkButton = ok });
    }
}
