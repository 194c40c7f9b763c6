namespace Tumbloo.Tutorial;

/// <summary>Shows how creatures multiply, and that their children take after them.</summary>
public sealed class ReproducePopup : TutorialPopup, IPopup
{
    public static string Path => "Popups/Tutorial/ReproducePopup";

    public static Control Build()
    {
        var stage = new TutorialStage(new TutorialAnimationInheritanceScript());
        var card = new SceneCard(Identifiers.TB_STR_TUTORIAL_GLUBS_MULTIPLY, stage.Window("Meadow", SceneCard.Whole, height: 4.8f));
        return PopupMotion.OnVeil(new ReproducePopup { Area = card, OkButton = card.GotIt });
    }
}
