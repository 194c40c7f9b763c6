namespace Tumbloo;

// What greets the player: at most one thing in each visit.
public sealed partial class StageSelection
{
    const string m_worldUnlockPopupName = "PopupWorldUnlock";

    void ShowEntryPopups() => NewWorldCarouselCheckStep(null);

    /// <summary>The world after the chosen one is open, and the player doesn't know yet.</summary>
    public bool NeedToShowWorldUnlockPopup()
    {
        var next = Metagame.GetSelectedWorldInd() + 1;
        return Metagame.WorldsData.GetNextWorldId(Metagame.GetSelectedWorldId()) != WorldID.Undefined && Progress.IsWorldUnlocked(next) && !Progress.IsWorldIntroduced(next);
    }

    /// <summary>Tells of a new world and goes there; false when there is none.</summary>
    /// <param name="popupAction">What comes when the player has read it.</param>
    public bool NewWorldCarouselCheckStep(Action? popupAction)
    {
        if (!NeedToShowWorldUnlockPopup()) return false;
        var next = Metagame.GetSelectedWorldInd() + 1;
        // Two worlds can open at once.
        if (next >= Metagame.GetHighestUnlockedWorldInd()) Metagame.SetHighestUnlockedWorldInd(next);
        if (LoadPopup<WorldUnlockedPopup>(m_worldUnlockPopupName) is not { } popup) return false;
        popup.Init(Metagame.WorldsData.GetWorldIdByIndex(next));
        popup.AddCloseOrOkClickedAction(() =>
        {
            Carousel.SelectItem(next, animated: true);
            popupAction?.Invoke();
        });
        return true;
    }
}
