using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>Asks whether to leave the game.</summary>
public sealed class ExitAppPopup : SimplePopup, IPopup
{
    public static string Path => "Popups/ExitAppPopup";

    public static Control Build()
    {
        var stay = new TextButton { Components = { new LocalizedText(TB_STR_QUIT_NO), new BackButton() } };
        var leave = new TextButton { Look = Looks.Danger, Components = { new LocalizedText(TB_STR_QUIT_YES) } };
        var card = new PopupCard
        {
            Title = { Components = { new LocalizedText(TB_STR_QUIT_TITLE) } },
            Children = { PopupCard.Text(TB_STR_QUIT_GAME_QUESTION), new Row { Spacing = 40, Children = { stay, leave } } },
        };
        var popup = new ExitAppPopup { Area = card };
        stay.Clicked += popup.ContinueGame;
        leave.Clicked += popup.ForfeitGame;
        return PopupMotion.OnVeil(popup);
    }

    public void ContinueGame() => CloseOrOkClicked();

    /// <summary>The game ends when the popup is gone.</summary>
    public void ForfeitGame()
    {
        AddCloseOrOkClickedAction(OnForfeit);
        CloseOrOkClicked();
    }

    void OnForfeit() => Game.Quit();
}
