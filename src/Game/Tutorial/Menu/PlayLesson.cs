namespace Tumbloo.Tutorial;

/// <summary>From the menu into a match. No evening falls: this is what one does here.</summary>
public abstract class PlayLesson : BaseTutorialMenuProcessor
{
    const string Play = "PlayButton";

    protected PlayLesson() => AddHandTarget("GoToPlay", Play, new(0.83f, 0.25f), 20);

    protected sealed override IEnumerator<Wait> StartTutorial()
    {
        SetUIEnabled(false);
        // No match begins in a world that is closed.
        yield return Wait.For(StageSelection.instance!.ShowWorld(StageSelection.GetWorldIndexToShowInCarousel()));
        ToggleUiObject(Play);
        ActivateHandTarget("GoToPlay");
        CompleteAfterEvent<GoToPlay>();
    }
}
