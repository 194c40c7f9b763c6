using KModules.Logger;

namespace Tumbloo.Tutorial;

/// <summary>
/// The script of one stage of the tutorial. The screen on which the stage plays makes it and calls <see cref="Init"/>.
/// It begins anew after a restart of the game, so its steps have to look at what was done before.
/// </summary>
public partial class BaseTutorialProcessor : Component
{
    bool m_destroyed;
    bool m_initialized;
    bool m_popupIsClosed;
    double m_stepDelayTime;
    string m_stepDelayName = "";

    public bool IsActive { get; set; } = true;

    /// <summary>The stage as it was when the script was made.</summary>
    public TutorialSettings settings { get; set; } = MetagameInfo.Instance.CurrentTutorialEntry ?? new();

    /// <summary>Names the stage in reports.</summary>
    public string TutorialStepAnalyticsName => $"TutorialStep{MetagameInfo.Instance.CurrentTutorialStage}";

    /// <summary>Logs how long the timed steps really take.</summary>
    public bool EnableStepDelayDebug { get; init; }

    public virtual void Init()
    {
        AnalyticsController.Instance.OnTutorialStepStarted(TutorialStepAnalyticsName, isArtefactsTutorial: false);
        BootTutorial();
        MakeHand();
        m_initialized = true;
        Run(Begin());
    }

    /// <summary>Leads on to the next stage. Only the first call counts.</summary>
    public void Complete()
    {
        if (m_destroyed) return;
        m_destroyed = true;
        var step = TutorialStepAnalyticsName;
        MetagameInfo.Instance.CurrentTutorialStage++;
        AnalyticsController.Instance.OnTutorialStepFinished(step, isArtefactsTutorial: false);
        Deinitialize();
        Object.Destroy();
    }

    /// <summary>Breaks off whatever it is doing.</summary>
    public void Deinitialize() => Object.Active = false;

    /// <summary>The player has read the popup that the script waits for.</summary>
    public void PopupClosed() => m_popupIsClosed = true;

    public bool PopupIsClosed() => m_popupIsClosed;

    // What a stage is made of. Nothing of it has to be called by overrides.

    /// <summary>Before the first step: the place for listeners.</summary>
    protected virtual void BootTutorial() { }

    /// <summary>The steps of the stage, from the frame after <see cref="Init"/> on.</summary>
    protected virtual IEnumerator<Wait> StartTutorial()
    {
        yield break;
    }

    /// <summary>Once a frame, when everything is in its place.</summary>
    protected virtual void ProcessorUpdate() { }

    // Waiting.

    protected void CompleteAfterEvent<T>() where T : GameEvent => this.Listen<T>(_ => Complete());

    /// <summary>Listens from now on, also when the script only waits for it later.</summary>
    protected Wait WaitForEvent<T>() where T : GameEvent
    {
        var happened = false;
        this.Listen<T>(_ => happened = true);
        return Wait.Until(() => happened);
    }

    /// <summary>Waits until the player has read it.</summary>
    protected IEnumerator<Wait> LaunchPopupAndWaitForClosing<T>() where T : TutorialPopup, IPopup
    {
        Popup.Open<T>().Controller = this;
        yield return Wait.Until(PopupIsClosed);
        m_popupIsClosed = false;
    }

    /// <summary>The time that the stage's settings give to a step.</summary>
    protected Wait StepDelay(string name) => Wait.Seconds(GetStepDelay(name));

    protected float GetStepDelay(string name)
    {
        if (settings.stepDelays.Find(step => step.name == name) is { } found) return found.delay;
        KDebug.LogError("No delay for step named " + name);
        return 0;
    }

    protected void StartDelayCheck(string stepName)
    {
        if (EnableStepDelayDebug) (m_stepDelayName, m_stepDelayTime) = (stepName, Game.Clock.Time);
    }

    protected void StopDelayCheck()
    {
        if (m_stepDelayName.Length == 0) return;
        KDebug.Log($"Step {m_stepDelayName}, delay: {Game.Clock.Time - m_stepDelayTime}");
        m_stepDelayName = "";
    }

    protected sealed override void Created()
    {
        Object.Children.Add(Layer);
        Game.Interface.ControlRefused += Refuse;
        AtEnd(() => Game.Interface.ControlRefused -= Refuse);
    }

    protected sealed override void LateFrame()
    {
        if (!m_initialized) return;
        Layer.Visible = OpenPopup is not { } popup || IsAbout(popup);
        PlaceItems();
        PlaceHand();
        ProcessorUpdate();
    }

    /// <summary>Whoever is still on the screen can go on.</summary>
    protected sealed override void Destroyed() => SetUIEnabled(true);

    IEnumerator<Wait> Begin()
    {
        yield return Wait.NextFrame;
        yield return Wait.For(StartTutorial());
    }
}
