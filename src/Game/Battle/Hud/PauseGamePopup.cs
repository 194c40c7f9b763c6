using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>The match stands still behind it. Tells how to look around, and lets the player give up.</summary>
public sealed class PauseGamePopup : LeavePopup, IPopup
{
    public static string Path => "Popups/PauseGamePopup";

    public static Control Build() =>
        Build(card => new PauseGamePopup { Area = card }, TB_STR_PAUSE, TB_STR_CONTINUE, TB_STR_EXIT, TB_STR_LOOK_AROUND, TB_STR_FORFEIT_GAME);

    protected override void Opened() => Hold(true);

    protected override void Destroyed() => Hold(false);

    protected override void OnForfeit()
    {
        // It may have ended by itself while the popup closed.
        if (GameManager.Instance is { GameHasEnded: false } match) match.ForfeitGame();
    }

    /// <summary>The match holds its creatures. Time stands still for all that is on its way: a jump, a child, fog that will lift.</summary>
    void Hold(bool hold)
    {
        GameManager.Instance?.PauseGame(hold);
        Game.Clock.Scale = hold ? 0 : 1;
    }
}
