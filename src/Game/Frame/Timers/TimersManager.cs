namespace Tumbloo;

/// <summary>Runs every countdown of the game and tells when one moves on or ends.</summary>
public sealed class TimersManager : Singleton<TimersManager>
{
    public const int secondsInDay = 86400;
    public const int secondsInHour = 3600;
    public const int secondsInMinutes = 60;

    readonly Dictionary<TimerId, Timer> m_timers = [];
    readonly List<TimerId> m_sweep = [];
    TimeSpan? m_pausedAt;

    /// <summary>The first parts of a length of time, such as "2d 5h"; empty below one second.</summary>
    public static string Format(float seconds, int maximumParts) => string.Join(' ', GetFormattedTimeParts(seconds).Take(maximumParts));

    /// <summary>Days, hours, minutes and seconds in the player's language, from the first that is not 0 on.</summary>
    public static List<string> GetFormattedTimeParts(float seconds)
    {
        var days = MathF.Floor(seconds / secondsInDay);
        seconds -= days * secondsInDay;
        var hours = MathF.Floor(seconds / secondsInHour);
        seconds -= hours * secondsInHour;
        var minutes = MathF.Floor(seconds / secondsInMinutes);
        seconds = MathF.Floor(seconds - minutes * secondsInMinutes);

        var parts = new List<string>(4);
        Add(days, Identifiers.TB_STR_TIMER_SUFFIX_DAYS, VariableNames.Days);
        Add(hours, Identifiers.TB_STR_TIMER_SUFFIX_HOURS, VariableNames.Hours);
        Add(minutes, Identifiers.TB_STR_TIMER_SUFFIX_MINUTES, VariableNames.Minutes);
        Add(seconds, Identifiers.TB_STR_TIMER_SUFFIX_SECONDS, VariableNames.Seconds);
        return parts;

        void Add(float count, string suffixId, string variable)
        {
            if (count <= 0 && parts.Count == 0) return;
            parts.Add(Localization.GetTranslation(suffixId).Replace(variable, ((int)count).ToString()));
        }
    }

    public void SetupTimer(TimerId timerId, float secondsLeft)
    {
        if (m_timers.TryGetValue(timerId, out var timer)) timer.SetSecondsLeft(secondsLeft);
        else m_timers[timerId] = new(secondsLeft);
    }

    public void StopTimer(TimerId timerId) => m_timers.Remove(timerId);

    public void SkipSeconds(TimerId timerId, float seconds) => m_timers.GetValueOrDefault(timerId)?.SkipSeconds(seconds);

    public void AddSeconds(TimerId timerId, float seconds) => m_timers.GetValueOrDefault(timerId)?.AddSeconds(seconds);

    /// <summary>Rounded; 0 without such a countdown, and maybe a little less than 0 after its end.</summary>
    public int SecondsLeft(TimerId timerId) => m_timers.GetValueOrDefault(timerId)?.WholeSecondsLeft ?? 0;

    /// <summary>What is counted goes on while a match is paused.</summary>
    protected override void Frame(float seconds) => Advance(Game.Clock.UnscaledFrameSeconds);

    /// <summary>No frame runs while the window is minimised; the countdowns have gone on all the same.</summary>
    protected override void OnPaused(bool paused)
    {
        var left = paused || m_pausedAt is not { } pausedAt ? 0 : (float)(Game.Clock.RealTime - pausedAt).TotalSeconds;
        m_pausedAt = paused ? Game.Clock.RealTime : null;
        while (left > 0)
        {
            // From end to end, since the owner of a countdown may begin the next one.
            var untilNextEnd = m_timers.Values.Where(timer => !timer.fired).Select(timer => timer.secondsLeft).DefaultIfEmpty(left).Min();
            var piece = Math.Min(left, Math.Max(1, untilNextEnd));
            Advance(piece);
            left -= piece;
        }
    }

    void Advance(float seconds)
    {
        // Listeners may set up and stop countdowns meanwhile.
        m_sweep.Clear();
        m_sweep.AddRange(m_timers.Keys);
        foreach (var id in m_sweep)
        {
            if (!m_timers.TryGetValue(id, out var timer)) continue;
            var (secondsChanged, fired) = timer.Update(seconds);
            if (secondsChanged) EventManager.Instance.Raise(new TimerSecondsChanged { timerId = id, secondsLeft = timer.secondsLeft });
            if (fired) EventManager.Instance.Raise(new TimerFired { timerId = id });
        }
    }
}
