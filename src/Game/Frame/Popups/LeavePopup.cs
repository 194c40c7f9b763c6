namespace Tumbloo;

/// <summary>The base of popups that ask whether to go on or to leave.</summary>
public abstract class LeavePopup : SimplePopup
{
    public void ContinueGame() => CloseOrOkClicked();

    /// <summary>What is left ends when the popup is gone.</summary>
    public void ForfeitGame()
    {
        AddCloseOrOkClickedAction(OnForfeit);
        CloseOrOkClicked();
    }

    protected abstract void OnForfeit();

    /// <param name="make">Puts the popup around its card.</param>
    protected static Control Build(Func<Control, LeavePopup> make, string title, string question, string goOn, string leave)
    {
        var stays = new TextButton { Components = { new LocalizedText(goOn), new BackButton() } };
        var leaves = new TextButton { Look = Looks.Danger, Components = { new LocalizedText(leave) } };
        var popup = make(new PopupCard
        {
            Title = { Components = { new LocalizedText(title) } },
            Children = { PopupCard.Text(question), new Row { Spacing = 40, Children = { stays, leaves } } },
        });
        stays.Clicked += popup.ContinueGame;
        leaves.Clicked += popup.ForfeitGame;
        return PopupMotion.OnVeil(popup);
    }
}
