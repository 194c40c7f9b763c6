namespace Tumbloo.GameEvents;

/// <summary>The whole seconds left of a countdown changed.</summary>
public sealed class TimerSecondsChanged : GameEvent
{
    public TimerId timerId;
    public float secondsLeft;
}

/// <summary>A countdown reached its end.</summary>
public sealed class TimerFired : GameEvent
{
    public TimerId timerId;
}
