/*
 * Fills the shared leave-or-stay layout with the texts for quitting; "no" just closes the popup,
 * "yes" also quits.
 */
using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>Asks whether to leave the game.</summary>
public sealed class ExitAppPopup : LeavePopup, IPopup
{
    public static string Path => "Popups/ExitAppPopup";

    /// <summary>
    /// After the title comes the staying button, then the leaving one, then the question.
    /// </summary>
    public static Control Build() =>
        Build(card => new ExitAppPopup { Area = card }, TB_STR_QUIT_TITLE, TB_STR_QUIT_NO, TB_STR_QUIT_YES, TB_STR_QUIT_GAME_QUESTION);

    protected override void OnForfeit() => Game.Quit();
}
