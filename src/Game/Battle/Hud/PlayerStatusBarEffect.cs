namespace Tumbloo;

/// <summary>A small sign at a participant's bar for an artefact that works on it, with a ring that runs out like a clock.</summary>
public sealed class PlayerStatusBarEffect : Component
{
    float m_size;
    bool m_isFinished;
    float m_secondsLeft;
    float m_secondsTotal;
    Action? m_ranOut;

    public required Image RadialProgress { get; init; }

    /// <summary>What is left, from 1 to 0.</summary>
    public void SetRadialTimer(float share) => RadialProgress.Filled = Math.Clamp(share, 0, 1);

    public void RunOut(float seconds, Action ranOut)
    {
        m_ranOut = ranOut;
        if (seconds > m_secondsLeft) m_secondsLeft = m_secondsTotal = seconds;
    }

    public void HideAndDestroy() => m_isFinished = true;

    protected override void Created() => Object.LocalScale = new(0);

    protected override void Frame(float seconds)
    {
        m_size = Math.Clamp(m_size + (m_isFinished ? -6 : 6) * seconds, 0, 1);
        Object.LocalScale = new(Ease.OutBack(m_size));
        if (m_isFinished && m_size <= 0) Object.Destroy();
        if (m_isFinished || m_ranOut == null || GameManager.Instance is { IsPaused: true }) return;
        m_secondsLeft -= seconds;
        SetRadialTimer(m_secondsLeft / m_secondsTotal);
        if (m_secondsLeft <= 0) m_ranOut();
    }
}
