/*
 * Leads the player to one button: the constructor prepares its mask and pointing hand, then
 * StartTutorial switches the interface off, darkens the screen, frees only that button and lets
 * GlubCardClicked complete the lesson.
 */
namespace Tumbloo.Tutorial;

/// <summary>From all races to the page about the chosen one.</summary>
public abstract class RacePageLesson : BaseTutorialMenuProcessor
{
    const string Details = "GlubInfoButton";

    protected RacePageLesson()
    {
        AddMask("GlubInfoMask", Details);
        AddHandTarget("OnGlubInfo", Details, new(0.17f, 0.5f), -90);
    }

    protected override IEnumerator<Wait> StartTutorial()
    {
        SetUIEnabled(false);
        ActivateAttentionItem("GlubInfoMask");
        yield return Wait.For(DarkOverlayFadeIn());
        ToggleUiObject(Details);
        ActivateHandTarget("OnGlubInfo");
        CompleteAfterEvent<GlubCardClicked>();
    }
}
