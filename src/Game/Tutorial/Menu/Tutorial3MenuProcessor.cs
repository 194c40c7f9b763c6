/*
 * Plays its steps strictly in turn: each Wait.For holds the script until the popup is closed or
 * the step is through, and the tooltip comes last.
 */
namespace Tumbloo.Tutorial;

/// <summary>The first visit to the menu.</summary>
public sealed class Tutorial3MenuProcessor : MissionLesson
{
    protected override int MissionIndex => 0;

    protected override IEnumerator<Wait> StartTutorial()
    {
        SetUIEnabled(false);
        yield return Wait.For(LaunchPopupAndWaitForClosing<WelcomePopup>());
        yield return Wait.For(ShowProgress());
        yield return Wait.For(MissionStep());
        yield return Wait.For(GlubPassStep());
        ActivateAndAnimateItem("GoToGlubPassTooltip");
    }
}
