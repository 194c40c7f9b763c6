/*
 * Builds a card whose window plays the impulse scene under the spell's icon, and hands the card's
 * GotIt control to the popup as its OkButton.
 */
namespace Tumbloo.Tutorial;

/// <summary>Shows what the new spell does.</summary>
public sealed class ImpulsePopup : TutorialPopup, IPopup
{
    public static string Path => "Popups/Tutorial/ImpulsePopup";

    public static Control Build()
    {
        var stage = new TutorialStage(new TutorialAnimationImpulseScript());
        var window = stage.Window("Meadow", SceneCard.Whole, height: 4.4f);
        var sign = new SpellIcon(size: 110) { Place = Places.Top, Offset = new(0, -28) };
        sign.SetIconForSpell(SpellID.Impulse, GlubRaceID.Origin);
        // A child of the window, so its place counts from the window's top, not the card's.
        window.Children.Add(sign);
        var card = new SceneCard(Identifiers.TB_STR_UPGRADE_DESCRIPTION_UNLOCK_SPELL_IMPULSE, window);
        return PopupMotion.OnVeil(new ImpulsePopup { Area = card, OkButton = card.GotIt });
    }
}
