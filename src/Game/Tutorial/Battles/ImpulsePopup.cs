namespace Tumbloo.Tutorial;

/// <summary>Shows what the new spell does.</summary>
public sealed class ImpulsePopup : TutorialPopup, IPopup
{
    public static string Path => "Popups/Tutorial/ImpulsePopup";

    public static Control Build()
    {
        var stage = new TutorialStage(new TutorialAnimationImpulseScript());
        var card = new SceneCard(Identifiers.TB_STR_SPELL_TITLE_IMPULSE, stage.Window("Meadow", SceneCard.Whole, height: 4.4f));
        return PopupMotion.OnVeil(new ImpulsePopup { Area = card, OkButton = card.GotIt });
    }
}
