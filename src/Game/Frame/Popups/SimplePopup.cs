using Engine;

namespace Tumbloo;

/// <summary>The base of every popup: shows itself, closes once, runs what others hung on its end, and is gone.</summary>
public class SimplePopup : Component
{
    Action? m_onCloseFinishedOverride;
    Action? m_externalCloseOrClickAction;
    bool m_startedClosing;

    /// <summary>The panel: a press outside of it closes the popup, unless a background button does that.</summary>
    public required Control Area { get; init; }

    public Button? CloseButton { get; set; }
    public Button? OkButton { get; set; }
    public Button? BackgroundButton { get; set; }

    /// <summary>Whether the background button, or a press outside, closes it.</summary>
    public bool CloseOnBackground { get; set; } = true;

    /// <summary>Plays the show animation by itself, and the one named by <see cref="CloseAnimationName"/>.</summary>
    public ClipPlayer? Animation { get; set; }
    public string CloseAnimationName { get; set; } = PopupMotion.Hide;

    /// <summary>A press animation of the popup's buttons, which ends before the popup begins to close.</summary>
    public Clip? ButtonClip { get; set; }

    public bool InstantClose { get; set; }

    /// <summary>All that fades and takes input.</summary>
    public Control? PopupGroup { get; set; }

    /// <summary>Asks it to close; whoever asks again is ignored.</summary>
    public virtual void CloseOrOkClicked()
    {
        if (m_startedClosing) return;
        SetInput(false);
        m_startedClosing = true;
        if (InstantClose || Animation == null) OnCloseFinished();
        else AnimateClose();
    }

    /// <summary>Runs when the popup is about to go, in the order of adding.</summary>
    public void AddCloseOrOkClickedAction(Action action) => m_externalCloseOrClickAction += action;

    /// <summary>Replaces the whole end of closing: the popup stays, and no other action runs.</summary>
    public void SetOnCloseFinishedOverride(Action action) => m_onCloseFinishedOverride = action;

    public void RemoveAllListeners()
    {
        CloseButton?.RemoveAllHandlers();
        OkButton?.RemoveAllHandlers();
    }

    /// <summary>The end of the show animation.</summary>
    public void OnShowFinished() => SetInput(true);

    /// <summary>The end of the close animation.</summary>
    public void OnCloseFinished()
    {
        if (m_onCloseFinishedOverride != null)
        {
            m_onCloseFinishedOverride();
            return;
        }

        m_externalCloseOrClickAction?.Invoke();
        Object.Destroy();
    }

    public void AnimateClose()
    {
        if (ButtonClip == null) Animate(CloseAnimationName);
        else Run(AnimateCloseAfterButton(ButtonClip.Length));
    }

    public void Animate(string name)
    {
        Animation?.Stop();
        Animation?.Play(name);
    }

    protected override void Started()
    {
        // The show animation ends in OnShowFinished.
        if (Animation != null) SetInput(false);
        if (CloseButton != null) CloseButton.Clicked += () => CloseOrOkClicked();
        if (OkButton != null) OkButton.Clicked += () => CloseOrOkClicked();
        if (BackgroundButton == null || !CloseOnBackground) return;
        BackgroundButton.Active = true;
        BackgroundButton.Clicked += () => CloseOrOkClicked();
    }

    protected override void Frame(float seconds)
    {
        // A press during the show animation, or on a popup above this one, is not meant for it.
        if (BackgroundButton != null || !CloseOnBackground || PopupGroup is { TakesInput: false }) return;
        if (Game.Input.WentDown() && !Area.ContainsWindowPlace(Game.Input.Pointer)) CloseOrOkClicked();
    }

    void SetInput(bool takesInput)
    {
        if (PopupGroup != null) PopupGroup.Enabled = takesInput;
    }

    IEnumerator<Wait> AnimateCloseAfterButton(float seconds)
    {
        yield return Wait.Seconds(seconds);
        Animate(CloseAnimationName);
    }
}
