namespace Tumbloo;

/// <summary>One countdown. Once it has ended it stands still until it is set up again.</summary>
public sealed class Timer(float secondsLeft)
{
    // In single precision several days are so many seconds that a frame's length is lost when it is subtracted.
    double m_secondsLeft = secondsLeft;

    public float secondsLeft => (float)m_secondsLeft;
    public bool fired { get; private set; }

    /// <summary>Rounded, a half to the even neighbour.</summary>
    public int WholeSecondsLeft => (int)Math.Round(m_secondsLeft);

    public void SetSecondsLeft(float seconds)
    {
        m_secondsLeft = seconds;
        fired = false;
    }

    public (bool secondsChanged, bool fired) Update(float deltaSeconds)
    {
        if (fired) return (false, false);
        var before = WholeSecondsLeft;
        m_secondsLeft -= deltaSeconds;
        fired = m_secondsLeft <= 0;
        return (WholeSecondsLeft != before, fired);
    }

    public void SkipSeconds(float seconds) => m_secondsLeft -= seconds;

    public void AddSeconds(float seconds)
    {
        fired = false;
        m_secondsLeft += seconds;
    }
}
