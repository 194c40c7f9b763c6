namespace Tumbloo.Tutorial;

/// <summary>One last hint, and the game is the player's.</summary>
public sealed class Tutorial11MenuProcessor : BaseTutorialMenuProcessor
{
    protected override IEnumerator<Wait> StartTutorial()
    {
        yield return Wait.For(LaunchPopupAndWaitForClosing<KeepUpgradingPopup>());
        Complete();
    }
}
