using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>Asks whether to give up the match, which stands still behind it.</summary>
public sealed class PauseGamePopup : SimplePopup, IPopup
{
    public static string Path => "Popups/PauseGamePopup";

    public static Control Build()
    {
        var stay = new TextButton { Components = { new LocalizedText(TB_STR_CONTINUE), new BackButton() } };
        var leave = new TextButton { Look = Looks.Danger, Components = { new LocalizedText(TB_STR_EXIT) } };
        var card = new PopupCard
        {
            Title = { Components = { new LocalizedText(TB_STR_EXIT_GAME_QUESTION) } },
            Children = { PopupCard.Text(TB_STR_FORFEIT_GAME), new Row { Spacing = 40, Children = { stay, leave } } },
        };
        var popup = new PauseGamePopup { Area = card };
        stay.Clicked += popup.ContinueGame;
        leave.Clicked += popup.ForfeitGame;
        return PopupMotion.OnVeil(popup);
    }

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
