namespace Engine;

/// <summary>Plays named clips on one thing.</summary>
public sealed class ClipPlayer : Component
{
    readonly List<(string name, ClipRun run)> m_runs = [];
    readonly Dictionary<string, ClipWrap> m_wraps = [];
    bool m_isAdvancing;

    /// <summary>What the clips animate.</summary>
    public required object Target { get; set; }

    /// <summary>The clips by name; a table may be shared by many players.</summary>
    public Dictionary<string, Clip> Clips { get; set; } = [];

    /// <summary>Starts by itself whenever this becomes enabled.</summary>
    public string? PlaysFirst { get; set; }

    /// <summary>Menus move while game time stands still.</summary>
    public bool Unscaled { get; init; }

    public bool IsPlaying => m_runs.Count > 0;

    public bool IsPlayingClip(string name) => m_runs.Exists(item => item.name == name);

    /// <summary>Seconds of the named clip; 0 without one.</summary>
    public float LengthOf(string name) => Clips.TryGetValue(name, out var clip) ? clip.Length : 0;

    public void SetWrap(string name, ClipWrap wrap) => m_wraps[name] = wrap;

    /// <summary>From a part of its length (0 to 1); false without such a clip.</summary>
    public bool Play(string name, float from = 0)
    {
        if (!Clips.TryGetValue(name, out var clip)) return false;
        m_runs.RemoveAll(item => item.run.Clip.Layer == clip.Layer);
        var run = new ClipRun(clip, m_wraps.GetValueOrDefault(name, clip.Wrap), from * clip.Length) { Waits = m_isAdvancing };
        m_runs.Add((name, run));
        // Shown at once: a popup must not flash up at full size before its first frame.
        clip.Show(Target, from * clip.Length);
        return true;
    }

    public void Stop(string name) => m_runs.RemoveAll(item => item.name == name);

    public void Stop() => m_runs.Clear();

    protected internal override void OnEnabled()
    {
        if (PlaysFirst != null) Play(PlaysFirst);
    }

    protected internal override void Frame(float seconds)
    {
        if (m_runs.Count == 0) return;
        if (Unscaled) seconds = Runtime.Current.Clock.UnscaledFrameSeconds;
        // Calls of a clip may stop others, and start some, which then move on from the next frame.
        m_isAdvancing = true;
        for (var i = 0; i < m_runs.Count; i++)
        {
            var run = m_runs[i].run;
            if (run.Waits) run.Waits = false;
            else run.Advance(Target, seconds);
            if (i >= m_runs.Count || m_runs[i].run != run) i--;
        }

        m_isAdvancing = false;
        m_runs.RemoveAll(static item => item.run.IsDone);
    }
}
