namespace Tumbloo;

/// <summary>The base of every popup: shows itself, closes once, runs what others hung on its end, and is gone.</summary>
public class SimplePopup : Component
{
    const float StepBackSeconds = 0.14f;

    Action? m_onCloseFinishedOverride;
    Action? m_externalCloseOrClickAction;
    bool m_backgroundButtonActive;
    bool m_startedClosing;
    float m_presence = 1;

    /// <summary>The panel: a press outside of it closes the popup, unless a background button does that.</summary>
    public required Control Area { get; init; }

    public Button? CloseButton { get; set; }
    public Button? OkButton { get; set; }
    public Button? BackgroundButton { get; set; }

    /// <summary>Whether the background button, or a press outside, closes it.</summary>
    public bool CloseOnBackground { get; set; } = true;

    /// <summary>Whether the panel makes room for a popup over it. One that fills the screen is its background instead.</summary>
    public bool StepsBack { get; init; } = true;

    /// <summary>Plays the show animation by itself, and the one named by <see cref="CloseAnimationName"/>.</summary>
    public ClipPlayer? Animation { get; set; }
    public string CloseAnimationName { get; set; } = PopupMotion.Hide;

    /// <summary>A press animation of the popup's buttons, which ends before the popup begins to close.</summary>
    public Clip? ButtonClip { get; set; }

    public bool InstantClose { get; set; }

    /// <summary>All that fades and takes input.</summary>
    public Control? PopupGroup { get; set; }

    /// <summary>From the first wish to close it on.</summary>
    protected bool IsClosing => m_startedClosing;

    OpenPopups Others => Game.Managers.Get<OpenPopups>();

    /// <summary>Asks it to close; whoever asks again is ignored.</summary>
    public void CloseOrOkClicked()
    {
        if (!m_startedClosing) CloseRequested();
    }

    /// <summary>Runs when the popup is about to go, in the order of adding.</summary>
    public void AddCloseOrOkClickedAction(Action action) => m_externalCloseOrClickAction += action;

    /// <summary>Replaces the whole end of closing: the popup stays, and no other action runs.</summary>
    public void SetOnCloseFinishedOverride(Action action) => m_onCloseFinishedOverride = action;

    /// <summary>Takes every handler from the close and the OK button, the popup's own ones too.</summary>
    public void RemoveAllListeners()
    {
        OkButton?.RemoveAllHandlers();
        CloseButton?.RemoveAllHandlers();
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

        // An action that fails must not leave a dead popup over the game.
        try { m_externalCloseOrClickAction?.Invoke(); }
        finally { Object.Destroy(); }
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

    // What heirs may override. Nothing of it has to be called by them.

    /// <summary>Before its first frame: whoever opened it has set it up.</summary>
    protected virtual void Opened() { }

    /// <summary>Somebody wants it to close. An override closes it when it likes to, or not at all.</summary>
    protected virtual void CloseRequested() => Close();

    /// <summary>Closes it at once, whatever its heirs think of that.</summary>
    protected void Close()
    {
        if (m_startedClosing) return;
        SetInput(false);
        m_startedClosing = true;
        Others.Remove(this);
        if (InstantClose || Animation == null) OnCloseFinished();
        else AnimateClose();
    }

    protected sealed override void Started()
    {
        WireButtons();
        Opened();
    }

    protected sealed override void OnEnabled()
    {
        if (!m_startedClosing) Others.Add(this);
    }

    protected sealed override void OnDisabled() => Others.Remove(this);

    protected sealed override void Frame(float seconds)
    {
        StepBackOrReturn();
        var saysOk = Game.Input.WentDown(Key.Enter) && !Game.Interface.Took(Key.Enter);
        if (saysOk && Others.Top == this && OkButton is { TakesInput: true }) OkButton.Click();
        if (!m_backgroundButtonActive && CloseOnBackground && Game.Input.WentDown()) CloseIfPressedOutside();
    }

    void WireButtons()
    {
        if (Animation != null && PopupGroup != null)
        {
            // The show animation makes it visible and ends in OnShowFinished.
            SetInput(false);
            PopupGroup.Shade = PopupGroup.Shade.WithAlpha(0);
        }

        CloseButton?.Clicked += CloseOrOkClicked;
        OkButton?.Clicked += CloseOrOkClicked;
        if (BackgroundButton == null || !CloseOnBackground) return;
        BackgroundButton.Active = m_backgroundButtonActive = true;
        BackgroundButton.Clicked += CloseOrOkClicked;
    }

    void CloseIfPressedOutside()
    {
        if (IsOnTop() && !Area.ContainsWindowPlace(Game.Input.Pointer)) CloseOrOkClicked();
    }

    /// <summary>Whether a press can be meant for this popup: it has to be fully there, with no other one over it.</summary>
    bool IsOnTop()
    {
        if (!Area.TakesInput) return false;
        // As while the waiting overlay lies over everything.
        if (Game.Interface.At(Game.Input.Pointer)?.Canvas is { } touched && touched.Order > Area.Canvas?.Order) return false;
        return Others.Top == this;
    }

    /// <summary>The panel fades while another popup lies over it.</summary>
    void StepBackOrReturn()
    {
        var step = Game.Clock.UnscaledFrameSeconds / StepBackSeconds;
        var covered = StepsBack && !m_startedClosing && Others.Top != this;
        var presence = Math.Clamp(m_presence + (covered ? -step : step), 0, 1);
        // Otherwise the panel's shade belongs to the popup's own animations.
        if (presence == m_presence) return;
        m_presence = presence;
        Area.Shade = Area.Shade.WithAlpha(presence);
    }

    void SetInput(bool takesInput)
    {
        PopupGroup?.Enabled = takesInput;
    }

    IEnumerator<Wait> AnimateCloseAfterButton(float seconds)
    {
        // Popups also close while game time stands still.
        yield return Wait.UnscaledSeconds(seconds);
        Animate(CloseAnimationName);
    }
}
