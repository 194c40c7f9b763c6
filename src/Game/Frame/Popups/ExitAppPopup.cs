namespace Tumbloo;

/// <summary>Asks whether to leave the game.</summary>
public sealed class ExitAppPopup : SimplePopup
{
    public void ContinueGame() => CloseOrOkClicked();

    /// <summary>The game ends when the popup is gone.</summary>
    public void ForfeitGame()
    {
        AddCloseOrOkClickedAction(OnForfeit);
        CloseOrOkClicked();
    }

    void OnForfeit() => Game.Quit();
}
