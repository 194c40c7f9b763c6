namespace Tumbloo;

/// <summary>Shows one of the game's countdowns on a label.</summary>
public sealed class TimerElement : Component
{
    public Label? TimerText { get; init; }
    public required TimerId TimerId { get; init; }
    public bool AddTimerIcon { get; init; }

    /// <summary>The text around clock and time, if there is one.</summary>
    public string StrId { get; init; } = "";

    public void Init()
    {
        TimerText?.Text = CountdownText.Of(TimersManager.Instance.SecondsLeft(TimerId), AddTimerIcon, StrId);
    }

    protected override void OnEnabled()
    {
        this.Listen<TimerSecondsChanged>(OnTimerSecondsChanged);
        Init();
    }

    void OnTimerSecondsChanged(TimerSecondsChanged changed)
    {
        if (changed.timerId == TimerId) Init();
    }
}
