namespace Tumbloo.Tutorial;

/// <summary>Explains something. Its buttons come after a moment, so that nobody closes it unread, and a match waits meanwhile.</summary>
public class TutorialPopup : SimplePopup
{
    const string m_showButtonsAnimationName = "ShowButtons";

    float m_currentPopUpTime;

    /// <summary>Seconds until it can be closed.</summary>
    public float TimeToEnableClose { get; init; } = 0.8f;

    /// <summary>The script that waits for its end, if any.</summary>
    public BaseTutorialProcessor? Controller { get; set; }

    IEnumerable<Button> Buttons => new[] { CloseButton, OkButton }.OfType<Button>();

    protected sealed override void Opened()
    {
        AddCloseOrOkClickedAction(NotifyProcessorDone);
        // They keep their places, or the card would grow when they come; and the back key stays with them.
        foreach (var button in Buttons) (button.Enabled, button.Shade) = (false, Color.Clear);
        Animation?.Clips[m_showButtonsAnimationName] = ShowButtonsClip();
        Run(CurrentPopUpTimeRoutine());
        GameManager.Instance?.PauseGame(true);
    }

    /// <summary>Also a press beside it counts only when the buttons are there: it would leave the script waiting.</summary>
    protected sealed override void CloseRequested()
    {
        if (m_currentPopUpTime >= TimeToEnableClose) Close();
    }

    protected sealed override void Destroyed() => GameManager.Instance?.PauseGame(false);

    IEnumerator<Wait> CurrentPopUpTimeRoutine()
    {
        while (m_currentPopUpTime < TimeToEnableClose)
        {
            yield return Wait.NextFrame;
            m_currentPopUpTime += Game.Clock.FrameSeconds;
        }

        foreach (var button in Buttons) button.Enabled = true;
        Animate(m_showButtonsAnimationName);
    }

    void NotifyProcessorDone()
    {
        if (Controller != null) Controller.PopupClosed();
        else GlubSelectionController.instance?.OnPopupButtonClicked();
    }

    static Clip ShowButtonsClip() => new Clip()
        .Change<TutorialPopup>(Curve.Smooth(0, 1, 0.15f), (popup, value) =>
        {
            foreach (var button in popup.Buttons) button.Shade = Color.White.WithAlpha(value);
        })
        .Change<TutorialPopup>(new Curve(new(0, 0.7f, 0, 3.5f), new(0.17f, 1.05f), new(0.26f, 1)), (popup, value) =>
        {
            foreach (var button in popup.Buttons) button.LocalScale = new(value);
        });
}
