namespace Tumbloo.Tutorial;

/// <summary>The script of one stage of the tutorial. The screen on which the stage plays makes it and calls <see cref="Init"/>.</summary>
public class BaseTutorialProcessor : Component
{
    bool m_destroyed;
    bool m_popupIsClosed;

    public bool IsActive { get; set; } = true;

    /// <summary>Names the stage in reports.</summary>
    public string TutorialStepAnalyticsName => $"TutorialStep{MetagameInfo.Instance.CurrentTutorialStage}";

    public virtual void Init()
    {
        AnalyticsController.Instance.OnTutorialStepStarted(TutorialStepAnalyticsName, isArtefactsTutorial: false);
        BootTutorial();
    }

    /// <summary>Leads on to the next stage.</summary>
    public void Complete()
    {
        if (m_destroyed) return;
        m_destroyed = true;
        var step = TutorialStepAnalyticsName;
        MetagameInfo.Instance.CurrentTutorialStage++;
        AnalyticsController.Instance.OnTutorialStepFinished(step, isArtefactsTutorial: false);
        Object.Destroy();
    }

    /// <summary>Breaks off whatever it is doing.</summary>
    public void Deinitialize() => Object.Active = false;

    /// <summary>The player has read the popup that the script waits for.</summary>
    public void PopupClosed() => m_popupIsClosed = true;

    public bool PopupIsClosed() => m_popupIsClosed;

    /// <summary>Where a stage begins.</summary>
    protected virtual void BootTutorial() { }
}
