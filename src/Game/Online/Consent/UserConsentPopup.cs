/*
 * Builds one popup for both consent questions; UserConsentSettings keeps Build and BuildLegalTerms
 * as the functions that open them. The two buttons hand their answer to the base class, whose task
 * ends when the popup is destroyed. The close button sets no answer, so CANCEL stands.
 */
using KModules.UserConsent;
using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>A question that the player may accept, refuse or leave open.</summary>
public sealed class UserConsentPopup : AUserConsentPopup, IPopup
{
    public static string Path => "Popups/UserConsentPopup";

    public static Control Build() => Build(TB_STR_SETTINGS_PERSONALISED_TITLE, TB_STR_SETTINGS_PERSONALISED_DESCRIPTION);

    public static Control BuildLegalTerms() => Build(TB_STR_USER_CONSENT, TB_STR_SETTINGS_ABOUT_LEGAL);

    static Control Build(string title, string question)
    {
        var deny = new TextButton { Name = "Deny", Look = Looks.Blue, Components = { new LocalizedText(TB_STR_DENY) } };
        var accept = new TextButton { Name = "Accept", Components = { new LocalizedText(TB_STR_ACCEPT) } };
        var card = new PopupCard(title) { Children = { PopupCard.Text(question), new Row { Spacing = 40, Children = { deny, accept } } } };
        var popup = new UserConsentPopup { Area = card, CloseButton = card.AddCloseButton() };
        // The handlers are attached here because callers get only a plain Control back.
        deny.Clicked += popup.OnDenyPress;
        accept.Clicked += popup.OnAcceptPress;
        return PopupMotion.OnVeil(popup);
    }

    public void OnAcceptPress() => Close(EConsent.ACCEPT);

    public void OnDenyPress() => Close(EConsent.DENY);
}
