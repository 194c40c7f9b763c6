/*
 * Keeps timed values in the order they were added and folds them into one total on demand. Add
 * puts an effect in, Update takes the frame's time off each and drops what has ended, and GetTotal
 * passes the rest through the aggregation function, which must be set first. The total is cached
 * until an effect is added, time passes or the function is replaced.
 */
namespace Tumbloo;

/// <summary>Effects that each last for a while, folded into one value: what holds right now, when several overlap.</summary>
public sealed class DistributedTimedEffectsList<T, F>(F initialValue)
{
    // Whatever is shorter would be over before anybody asks.
    const float ShortestDuration = 1e-7f;

    readonly List<Entry> m_entries = [];
    AggregateFunction? m_aggregateFunction;
    bool m_cached;
    F? m_cachedAggregatedValue;
    float m_maxDurationTotalSinceLastAdd;

    public delegate F AggregateFunction(F previousValue, T value, Duration durationInfo);

    public delegate F AggregateFunctionSimple(F previousValue, T value);

    public bool empty => m_entries.Count == 0;

    public void Add(T value, float duration)
    {
        if (duration <= ShortestDuration) return;
        m_maxDurationTotalSinceLastAdd = duration;
        // Only effects still running count: if one has 2 of its 10 seconds left, adding 5 gives 10
        // here, so MaxDurationLeftPercentage starts at 5 / 10 = 0.5.
        foreach (var entry in m_entries) m_maxDurationTotalSinceLastAdd = Math.Max(m_maxDurationTotalSinceLastAdd, entry.durationTotal);
        m_entries.Add(new() { durationLeft = duration, durationTotal = duration, value = value });
        m_cached = false;
    }

    /// <summary>Once a frame, before anybody asks for the total.</summary>
    public void Update()
    {
        if (empty) return;
        var seconds = Runtime.Current.Clock.FrameSeconds;
        foreach (var entry in m_entries) entry.durationLeft -= seconds;
        m_entries.RemoveAll(static entry => entry.durationLeft <= 0);
        // Needed even when nothing ended, since the function may use the time left.
        m_cached = false;
    }

    public void SetAggregationFunction(AggregateFunction function)
    {
        m_aggregateFunction = function;
        m_cached = false;
    }

    public void SetAggregationFunction(AggregateFunctionSimple function) => SetAggregationFunction((previous, value, _) => function(previous, value));

    /// <summary>
    /// Starts from initialValue and feeds each result into the next call, oldest effect first, so
    /// the order of adding can matter. Without a function it logs an error and returns default,
    /// uncached, at each call.
    /// </summary>
    public F? GetTotal()
    {
        if (m_cached) return m_cachedAggregatedValue;
        if (m_aggregateFunction == null)
        {
            Runtime.Current.Log.Error("Aggregate function is null!");
            return default;
        }

        var total = initialValue;
        foreach (var entry in m_entries) total = m_aggregateFunction(total, entry.value, new(entry.durationLeft, entry.durationTotal));
        m_cached = true;
        return m_cachedAggregatedValue = total;
    }

    public float MaxDurationLeft()
    {
        var longest = 0f;
        foreach (var entry in m_entries) longest = Math.Max(longest, entry.durationLeft);
        return longest;
    }

    /// <summary>
    /// Stays as it is when effects end; only Add changes it.
    /// </summary>
    public float MaxDurationTotalSinceLastAdd() => m_maxDurationTotalSinceLastAdd;

    /// <summary>How much of the longest effect is left, from 1 to 0; also 1 before there was any.</summary>
    public float MaxDurationLeftPercentage() =>
        m_maxDurationTotalSinceLastAdd < 1e-5f ? 1 : Math.Min(1, MaxDurationLeft() / m_maxDurationTotalSinceLastAdd);

    /// <summary>How far one effect is.</summary>
    public readonly record struct Duration(float secondsLeft, float secondsTotal)
    {
        /// <summary>
        /// Add turns away durations up to 1e-7, so the total of a listed effect is never 0.
        /// </summary>
        public float percentageLeft => secondsLeft / secondsTotal;
        public float percentageCompleted => 1 - percentageLeft;
    }

    sealed class Entry
    {
        public float durationLeft;
        public float durationTotal;
        public required T value;
    }
}
