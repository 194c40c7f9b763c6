/*
 * Loads the configured time at the start, takes each frame's seconds off it and raises
 * SuddenDeathStarted, which SuddenDeathController listens for, when none are left. Time runs only
 * while m_active is set and the match is not preparing, paused or over.
 */
namespace Tumbloo;

/// <summary>Counts down to the last phase of the match, and begins it.</summary>
public sealed class SuddenDeathTimer : Component
{
    const string FinalCountdown = "FinalCountdown";
    const string TimeOut = "TimeOut";

    float m_timer;
    bool m_active;
    /// <summary>
    /// Starts at -1, which no real second equals, so the first update writes the label.
    /// </summary>
    int m_shownSecond = -1;

    /// <summary>Where the time is shown, if anywhere.</summary>
    public Label? TimerText { get; init; }
    public Animator? Animator { get; init; }

    public float secondsLeft => Math.Max(0, m_timer);

    public static float secondsTotal => BattleConfig.General.suddenDeathTimer.secondsValue;

    /// <summary>
    /// Skips the wait: with m_timer at 0, Frame passes over its countdown and only brings the label
    /// to 00:00.
    /// </summary>
    public void ForceSuddenDeath()
    {
        m_active = true;
        m_timer = 0;
        EventManager.Instance.Raise(new SuddenDeathStarted());
    }

    public void UpdateTimer()
    {
        var second = (int)secondsLeft;
        if (TimerText == null || second == m_shownSecond) return;
        m_shownSecond = second;
        // Fractions are cut off: 125.9 seconds left show as 02:05.
        TimerText.Text = $"{second / 60 % 60:D2}:{second % 60:D2}";
    }

    protected override void Started()
    {
        if (!BattleConfig.General.suddenDeathEnabled || !MetagameInfo.Instance.TutorialStagesFinished)
        {
            Object.Destroy();
            return;
        }

        // In the sandbox the time stands still until ForceSuddenDeath.
        m_active = !GameManager.InSandbox;
        m_timer = secondsTotal;
        UpdateTimer();
    }

    protected override void Frame(float seconds)
    {
        if (!m_active || GameManager.Instance is not { GameIsPreparing: false, GameHasEnded: false, IsPaused: false }) return;
        if (m_timer > 0)
        {
            m_timer -= seconds;
            if (m_timer <= BattleConfig.General.suddenDeathBounce.secondsValue) Animator?.Trigger(FinalCountdown);
            if (m_timer <= 0)
            {
                // Just the frame that uses up the time gets here, because the outer test fails
                // from then on.
                m_timer = 0;
                EventManager.Instance.Raise(new SuddenDeathStarted());
                Animator?.Trigger(TimeOut);
            }
        }

        UpdateTimer();
    }
}
