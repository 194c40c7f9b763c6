namespace Tumbloo.Tutorial;

/// <summary>A new race has come: the player pulls its card to the middle and chooses it.</summary>
public sealed class Tutorial10MenuProcessor : BaseTutorialMenuProcessor
{
    const string Select = "GlubSelectButton";

    readonly Control m_swipeTo = new() { Name = "Middle" };

    public Tutorial10MenuProcessor()
    {
        Layer.Children.Add(m_swipeTo);
        AddHandTarget("SelectGlub", Select, new(0.83f, 0.5f), 90);
    }

    public GlubRaceID m_unlockedGlubRaceId { get; init; } = GlubRaceID.Splitter;

    // In the same moment: after a restart the race would be the chosen one, with nothing left to do.
    protected override void BootTutorial() => this.Listen<GlubSelected>(selected =>
    {
        if (selected.glubRaceId == m_unlockedGlubRaceId) Complete();
    });

    protected override IEnumerator<Wait> StartTutorial()
    {
        var metagame = MetagameInfo.Instance;
        if (!metagame.PlayerProgress.IsGlubUnlocked(m_unlockedGlubRaceId) || metagame.PlayerGlubSelected == m_unlockedGlubRaceId)
        {
            Complete();
            yield break;
        }

        SetUIEnabled(false);
        var swipeFrom = Game.Scenes.All<GlubSelectionCard>().First(card => card.glubRaceId == m_unlockedGlubRaceId).Object;
        ToggleUiObject("Carousel");
        // The cards would lead away. What holds the new one only brings it to the middle, and the others don't lure anybody on.
        DisableAllUiObjects("BaseGlubCard");
        var wanted = swipeFrom.FindAbove<CarouselItemContainer>();
        foreach (var holder in Game.Scenes.All<CarouselItemContainer>().Where(holder => holder != wanted).ToArray()) ToggleUiObject(holder.Object, false);

        LetTapsThrough();
        yield return Wait.For(LaunchFingerAnimation(swipeFrom, () => m_swipeTo, () => GlubSelectionController.instance?.FocusedGlub == m_unlockedGlubRaceId));
        SetUIEnabled(false);
        ToggleUiObject(Select);
        ActivateHandTarget("SelectGlub");
    }

    void LetTapsThrough()
    {
        foreach (var card in Game.Scenes.AllTagged("BaseGlubCard").OfType<Control>().ToArray())
        {
            card.Touchable = false;
            AtEnd(() => card.Touchable = true);
        }
    }
}
