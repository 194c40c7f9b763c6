namespace Tumbloo;

/// <summary>Shows a countdown of its own on a label.</summary>
public sealed class LocalTimerElement : Component
{
    // On the steady clock, which goes on while the window is minimised.
    TimeSpan m_end;
    double m_secondsShown;

    public Label? TimerText { get; init; }
    public bool AddTimerIcon { get; init; }

    double SecondsRemaining => Math.Max(0, (m_end - Game.Clock.RealTime).TotalSeconds);

    public void Init(float seconds)
    {
        m_end = Game.Clock.RealTime + TimeSpan.FromSeconds(seconds);
        UpdateValue();
    }

    public void UpdateValue()
    {
        m_secondsShown = Math.Floor(SecondsRemaining);
        TimerText?.Text = CountdownText.Of((float)m_secondsShown, AddTimerIcon);
    }

    protected override void Frame(float seconds)
    {
        if (Math.Floor(SecondsRemaining) != m_secondsShown) UpdateValue();
    }
}
