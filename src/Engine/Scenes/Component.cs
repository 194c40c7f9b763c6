namespace Engine;

/// <summary>Behaviour of a scene object. Overrides never have to call their base.</summary>
public abstract class Component
{
    SceneObject? m_object;
    bool m_enabled = true;
    bool m_isEnabling;
    Action? m_whenDisabled;
    Action? m_whenDestroyed;

    public SceneObject Object => m_object ?? throw new InvalidOperationException($"{GetType().Name} belongs to no object yet.");

    /// <summary>False before it came to life and once it is destroyed; plain fields stay readable.</summary>
    public bool Exists => Life is LifeState.Asleep or LifeState.Live;

    public bool Enabled
    {
        get => m_enabled;
        set
        {
            if (m_enabled == value) return;
            m_enabled = value;
            if (m_object != null) Runtime.CurrentOrNone?.Schedule.Update(this);
        }
    }

    /// <summary>Enabled, on an object that is active with everything above it.</summary>
    public bool IsLive => Life == LifeState.Live;

    protected Runtime Game => Runtime.Current;

    internal LifeState Life { get; set; }
    internal bool HasStarted { get; set; }
    internal int ScheduleIndex { get; set; } = -1;

    /// <summary>Inside the call that brings it to life: when its object first becomes active in a scene.</summary>
    protected internal virtual void Created() { }
    protected internal virtual void OnEnabled() { }

    /// <summary>Before its first step or frame, so whoever made it can still set fields.</summary>
    protected internal virtual void Started() { }
    protected internal virtual void PhysicsStep(float seconds) { }
    protected internal virtual void Frame(float seconds) { }
    protected internal virtual void LateFrame() { }
    protected internal virtual void OnDisabled() { }
    protected internal virtual void Destroyed() { }

    // These also reach a component that is switched off, unless its object is.

    /// <summary>The game goes to the background (minimised or suspended) or comes back.</summary>
    protected internal virtual void OnPaused(bool paused) { }
    protected internal virtual void OnFocusChanged(bool focused) { }
    protected internal virtual void OnQuit() { }

    /// <summary>Two solid colliders met or parted; both sides are told, after the solver.</summary>
    protected internal virtual void TouchBegan(Touch touch) { }
    protected internal virtual void TouchEnded(Touch touch) { }

    /// <summary>A collider entered or left a sensor; both sides are told.</summary>
    protected internal virtual void SensorEntered(Touch touch) { }
    protected internal virtual void SensorLeft(Touch touch) { }

    /// <summary>Takes the first step at once; ends with this component, or when its object is switched off.</summary>
    public Routine Run(IEnumerator<Wait> steps) => Runtime.Current.Routines.Run(steps, this);

    /// <summary>
    /// Takes back what it has changed outside of itself: what began in <see cref="OnEnabled"/> when it is switched off, all else when it is destroyed.
    /// </summary>
    public void AtEnd(Action action)
    {
        if (m_isEnabling) m_whenDisabled += action;
        else m_whenDestroyed += action;
    }

    /// <summary>At the end of this frame.</summary>
    public void Destroy() => Runtime.Current.Schedule.Doom(this);

    internal void Attach(SceneObject owner)
    {
        if (m_object != null) throw new InvalidOperationException($"{GetType().Name} already belongs to {m_object.Name}.");
        m_object = owner;
    }

    internal void Enable()
    {
        m_isEnabling = true;
        try { OnEnabled(); }
        finally { m_isEnabling = false; }
    }

    internal void Disable()
    {
        TakeBack(ref m_whenDisabled);
        OnDisabled();
    }

    internal void End()
    {
        TakeBack(ref m_whenDestroyed);
        Destroyed();
    }

    static void TakeBack(ref Action? actions)
    {
        var all = actions;
        actions = null;
        all?.Invoke();
    }
}

/// <summary>Where a component stands between being made and being gone.</summary>
enum LifeState
{
    /// <summary>Not created yet.</summary>
    New,
    /// <summary>Created, but switched off or on an inactive object.</summary>
    Asleep,
    Live,
    Gone,
}
