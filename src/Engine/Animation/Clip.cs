namespace Engine;

/// <summary>A short animation: values that follow curves, and calls at points of time. It holds no state, so that many can play one clip.</summary>
public sealed class Clip
{
    readonly List<ClipTrack> m_tracks = [];
    readonly List<ClipCall> m_calls = [];
    float m_length;

    /// <summary>In seconds: up to the last curve point or call, unless a longer one was given.</summary>
    public float Length => m_length;

    public ClipWrap Wrap { get; init; }

    /// <summary>Clips of different layers play together; on one layer a new one replaces the old.</summary>
    public int Layer { get; init; }

    /// <summary>Holds on for at least this long.</summary>
    public Clip Lasting(float seconds)
    {
        m_length = Math.Max(m_length, seconds);
        return this;
    }

    /// <summary>Moves a value of the animated thing along a curve.</summary>
    public Clip Change<T>(Curve curve, Action<T, float> set) where T : class
    {
        m_tracks.Add(new ClipTrack<T>(curve, set));
        return Lasting(curve.LastTime);
    }

    /// <summary>Calls the animated thing once, when the clip passes this time.</summary>
    public Clip At<T>(float seconds, Action<T> call) where T : class
    {
        Add(seconds, call);
        return Lasting(seconds);
    }

    /// <summary>Also when the clip is made longer afterwards.</summary>
    public Clip AtEnd<T>(Action<T> call) where T : class
    {
        Add(float.PositiveInfinity, call);
        return this;
    }

    internal void Show(object target, float time)
    {
        foreach (var track in m_tracks) track.Apply(target, time);
    }

    /// <summary>Makes the calls after <paramref name="from"/> up to <paramref name="to"/>; the clip's first moment counts as passed when it starts.</summary>
    internal void MakeCalls(object target, float from, float to)
    {
        for (var i = 0; i < m_calls.Count; i++)
        {
            var time = Math.Min(m_calls[i].Time, m_length);
            if (time > from && time <= to) m_calls[i].Call(target);
        }
    }

    // Calls at the same time are made in the order in which they were added.
    void Add<T>(float seconds, Action<T> call) where T : class =>
        m_calls.Insert(m_calls.FindLastIndex(other => other.Time <= seconds) + 1, new(seconds, target => call((T)target)));

    abstract class ClipTrack
    {
        public abstract void Apply(object target, float time);
    }

    sealed class ClipTrack<T>(Curve curve, Action<T, float> set) : ClipTrack where T : class
    {
        public override void Apply(object target, float time) => set((T)target, curve.Evaluate(time));
    }

    readonly record struct ClipCall(float Time, Action<object> Call);
}

/// <summary>What a clip does at its end.</summary>
public enum ClipWrap { Once, Loop, BackAndForth, HoldEnd }
