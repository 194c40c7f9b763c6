namespace Tumbloo;

/// <summary>Asks whether to give up the match, which stands still behind it.</summary>
public sealed class PauseGamePopup : SimplePopup
{
    public void ContinueGame() => CloseOrOkClicked();

    /// <summary>The match ends when the popup is gone.</summary>
    public void ForfeitGame()
    {
        AddCloseOrOkClickedAction(OnForfeit);
        CloseOrOkClicked();
    }

    protected override void Opened() => Hold(true);

    protected override void Destroyed() => Hold(false);

    /// <summary>The match holds its creatures. Time stands still for all that is on its way: a jump, a child, fog that will lift.</summary>
    void Hold(bool hold)
    {
        GameManager.Instance?.PauseGame(hold);
        Game.Clock.Scale = hold ? 0 : 1;
    }

    static void OnForfeit()
    {
        // It may have ended by itself while the popup closed.
        if (GameManager.Instance is { GameHasEnded: false } match) match.ForfeitGame();
    }
}
