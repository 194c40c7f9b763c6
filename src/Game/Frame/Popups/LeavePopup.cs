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
    protected static Control Build(Func<Control, LeavePopup> make, string title, string goOn, string leave, params ReadOnlySpan<string> texts)
    {
        var stays = new TextButton { Components = { new LocalizedText(goOn), new BackButton() } };
        var leaves = new TextButton { Look = Looks.Danger, Components = { new LocalizedText(leave) } };
        var card = new PopupCard(title);
        foreach (var text in texts) card.Children.Add(PopupCard.Text(text));
        card.Children.Add(new Row { Spacing = 40, Children = { stays, leaves } });
        var popup = make(card);
        stays.Clicked += popup.ContinueGame;
        leaves.Clicked += popup.ForfeitGame;
        return PopupMotion.OnVeil(popup);
    }
}
