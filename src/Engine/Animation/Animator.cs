namespace Engine;

/// <summary>Chooses clips by state: flags and triggers set by the game lead from one state to the next.</summary>
public sealed class Animator : Component
{
    readonly HashSet<string> m_flags = [];
    readonly HashSet<string> m_triggers = [];
    AnimatorState? m_state;
    ClipRun? m_run;

    public required object Target { get; set; }

    /// <summary>The first one is where it begins.</summary>
    public required List<AnimatorState> States { get; init; }

    /// <summary>The name of the current state.</summary>
    public string State => m_state?.Name ?? "";

    public void SetFlag(string name, bool on)
    {
        if (on) m_flags.Add(name);
        else m_flags.Remove(name);
    }

    /// <summary>Stays set until a way that asks for it was taken.</summary>
    public void Trigger(string name) => m_triggers.Add(name);

    public void Go(string state)
    {
        m_state = States.Find(item => item.Name == state) ?? throw new ArgumentException($"{Object.Name} has no state \"{state}\".");
        m_run = m_state.Clip == null ? null : new ClipRun(m_state.Clip, m_state.Clip.Wrap, 0);
    }

    protected internal override void OnEnabled()
    {
        if (m_state == null) Go(States[0].Name);
    }

    protected internal override void Frame(float seconds)
    {
        foreach (var way in m_state!.Ways)
        {
            if (!IsOpen(way)) continue;
            if (way.Trigger != null) m_triggers.Remove(way.Trigger);
            Go(way.To);
            break;
        }

        m_run?.Advance(Target, seconds);
    }

    bool IsOpen(AnimatorWay way) =>
        (way.Trigger == null || m_triggers.Contains(way.Trigger))
        && (way.Flag == null || m_flags.Contains(way.Flag) == way.FlagIs)
        && (!way.AtEnd || m_run is null or { IsDone: true });
}

/// <summary>A state of an animator: what plays in it and where it can lead.</summary>
public sealed record AnimatorState(string Name, Clip? Clip = null, params AnimatorWay[] Ways);

/// <summary>A way to another state, open when everything it names holds.</summary>
public sealed record AnimatorWay(string To)
{
    public string? Trigger { get; init; }
    public string? Flag { get; init; }
    public bool FlagIs { get; init; } = true;
    public bool AtEnd { get; init; }
}
