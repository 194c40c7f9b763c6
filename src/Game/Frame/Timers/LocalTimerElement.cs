using Engine;

namespace Tumbloo;

/// <summary>Shows a countdown of its own on a label.</summary>
public sealed class LocalTimerElement : Component
{
    double m_secondsRemaining;

    public Label? TimerText { get; init; }
    public bool AddTimerIcon { get; init; }

    public void Init(float seconds)
    {
        m_secondsRemaining = seconds;
        UpdateValue();
    }

    public void UpdateValue()
    {
        if (TimerText != null) TimerText.Text = CountdownText.Of((float)m_secondsRemaining, AddTimerIcon);
    }

    protected override void Frame(float seconds)
    {
        if (m_secondsRemaining <= 0) return;
        var before = Math.Floor(m_secondsRemaining);
        m_secondsRemaining -= seconds;
        // The text shows whole seconds.
        if (Math.Floor(m_secondsRemaining) != before) UpdateValue();
    }
}
