/*
 * Puts a living scene behind a window, the window into a card and the card into a popup, whose
 * OkButton must be the card's own so that TutorialPopup can hold it back.
 */
namespace Tumbloo.Tutorial;

/// <summary>Greets the player on the first visit to the menu.</summary>
public sealed class WelcomePopup : TutorialPopup, IPopup
{
    public static string Path => "Popups/Tutorial/WelcomePopup";

    public static Control Build()
    {
        var stage = new TutorialStage(new TutorialAnimationWelcomeScript());
        var card = new SceneCard(Identifiers.TB_STR_TUTORIAL_TEXT_WELCOME, stage.Window("Meadow", SceneCard.Whole, height: 4));
        return PopupMotion.OnVeil(new WelcomePopup { Area = card, OkButton = card.GotIt });
    }
}
