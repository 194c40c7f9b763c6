/*
 * Builds a card with an animated eating scene in its window; the card's GotIt control becomes the
 * popup's OkButton, so the card itself brings the way out.
 */
namespace Tumbloo.Tutorial;

/// <summary>Shows who eats whom.</summary>
public sealed class EatPopup : TutorialPopup, IPopup
{
    public static string Path => "Popups/Tutorial/EatPopup";

    public static Control Build()
    {
        var stage = new TutorialStage(new TutorialAnimationEatingScript());
        var card = new SceneCard(Identifiers.TB_STR_TUTORIAL_BIG_EAT_SMALL, stage.Window("Meadow", SceneCard.Whole, height: 5.4f));
        return PopupMotion.OnVeil(new EatPopup { Area = card, OkButton = card.GotIt });
    }
}
