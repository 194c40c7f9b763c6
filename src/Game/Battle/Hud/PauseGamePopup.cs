namespace Tumbloo;

/// <summary>Asks whether to give up the match, which goes on behind it.</summary>
public sealed class PauseGamePopup : SimplePopup
{
    public void ContinueGame() => CloseOrOkClicked();

    /// <summary>The match ends when the popup is gone.</summary>
    public void ForfeitGame()
    {
        AddCloseOrOkClickedAction(OnForfeit);
        CloseOrOkClicked();
    }

    static void OnForfeit()
    {
        // It may have ended by itself while the popup closed.
        if (GameManager.Instance is { GameHasEnded: false } match) match.ForfeitGame();
    }
}
