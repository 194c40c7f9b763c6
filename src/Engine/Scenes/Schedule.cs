/*
 * Moves components through their life and gives the started ones their turns. Update and
 * UpdateTree create a component, then switch it in or out of m_live, whose order the passes
 * follow; a new one also waits in m_notStarted until Start lets it take part. Switching off leaves
 * a null in m_live, and RemoveDoomed closes such holes after ending what was doomed. That moves
 * entries, so it must not run inside a pass. What a handler throws goes to report, and the others
 * still get their turn.
 */
namespace Engine;

/// <summary>Tells every living component when it is its turn, always in the order in which they were enabled.</summary>
public sealed class Schedule(Clock clock, Action<Exception> report)
{
    /// <summary>
    /// A component's ScheduleIndex is its place here, or -1 while it is not live.
    /// </summary>
    readonly List<Component?> m_live = [];
    readonly List<Component> m_notStarted = [];
    readonly List<Component> m_doomedComponents = [];
    readonly List<SceneObject> m_doomedObjects = [];
    readonly List<(SceneObject item, double time)> m_doomedLater = [];
    readonly List<Component> m_scratch = [];
    int m_holes;

    /// <summary>Creates, enables or disables a component as its object and its own switch now ask for.</summary>
    internal void Update(Component component)
    {
        Create(component);
        Switch(component);
    }

    internal void UpdateTree(SceneObject top)
    {
        // Everything below is created before anything is enabled. Handlers may change the tree, so it is listed first.
        var start = m_scratch.Count;
        // A handler may come back into this method: with 0 to 3 listed here, the nested call lists
        // from 4 and removes just those before it returns, so start and end stay right.
        Collect(top);
        var end = m_scratch.Count;
        for (var i = start; i < end; i++) Create(m_scratch[i]);
        for (var i = start; i < end; i++) Switch(m_scratch[i]);
        m_scratch.RemoveRange(start, end - start);
    }

    internal void Start()
    {
        // The count is read anew, so what a Started enables is started in this same call. One
        // switched off and on again beforehand is listed twice; HasStarted drops the second entry.
        for (var i = 0; i < m_notStarted.Count; i++)
        {
            var component = m_notStarted[i];
            if (component.Life != LifeState.Live || component.HasStarted) continue;
            component.HasStarted = true;
            Guard(component, static c => c.Started());
        }

        m_notStarted.Clear();
    }

    internal void PhysicsStep()
    {
        // The count is fixed first: a component at 2 of 5 that is switched off and on after its
        // turn moves to 5, and gets no second turn in this pass.
        for (int i = 0, count = m_live.Count; i < count; i++)
        {
            if (m_live[i] is not { HasStarted: true } component) continue;
            try { component.PhysicsStep((float)Clock.StepSeconds); }
            catch (Exception e) { report(e); }
        }
    }

    internal void Frame()
    {
        var seconds = clock.FrameSeconds;
        for (int i = 0, count = m_live.Count; i < count; i++)
        {
            if (m_live[i] is not { HasStarted: true } component) continue;
            try { component.Frame(seconds); }
            catch (Exception e) { report(e); }
        }
    }

    internal void LateFrame()
    {
        for (int i = 0, count = m_live.Count; i < count; i++)
        {
            if (m_live[i] is not { HasStarted: true } component) continue;
            try { component.LateFrame(); }
            catch (Exception e) { report(e); }
        }
    }

    /// <summary>In the usual order, then those that are switched off on active objects: they too may have something to save.</summary>
    internal void TellAll(IEnumerable<Component> onActiveObjects, Action<Component> call)
    {
        // As uint, an index of -1 becomes 4294967295, which sorts the switched-off last, in the
        // order given.
        foreach (var component in onActiveObjects.OrderBy(static component => (uint)component.ScheduleIndex))
        {
            if (component.Exists) Guard(component, call);
        }
    }

    internal void Doom(Component component) => m_doomedComponents.Add(component);
    internal void Doom(SceneObject item) => m_doomedObjects.Add(item);
    internal void DoomAfter(SceneObject item, double seconds) => m_doomedLater.Add((item, clock.Time + seconds));

    internal void RemoveDoomed()
    {
        // Backwards, so that RemoveAt shifts only entries already looked at.
        for (var i = m_doomedLater.Count - 1; i >= 0; i--)
        {
            if (m_doomedLater[i].time > clock.Time) continue;
            m_doomedObjects.Add(m_doomedLater[i].item);
            m_doomedLater.RemoveAt(i);
        }

        // Handlers may doom more; that goes in the same sweep.
        for (var i = 0; i < m_doomedObjects.Count; i++) m_doomedObjects[i].DestroyNow();
        m_doomedObjects.Clear();
        // A component doomed twice is ended once, as End returns when it is Gone. An object doomed
        // during this loop waits for the next call.
        for (var i = 0; i < m_doomedComponents.Count; i++)
        {
            var component = m_doomedComponents[i];
            End(component);
            component.Object.Components.Remove(component);
        }

        m_doomedComponents.Clear();
        if (m_holes > 0) CloseHoles();
    }

    /// <summary>
    /// Disabling comes first, so what began in OnEnabled is taken back before the rest. One that
    /// was never created goes without any handler.
    /// </summary>
    internal void End(Component component)
    {
        if (component.Life == LifeState.Gone) return;
        var wasCreated = component.Life != LifeState.New;
        Disable(component);
        component.Life = LifeState.Gone;
        if (wasCreated) Guard(component, static c => c.End());
    }

    void Create(Component component)
    {
        if (component.Life != LifeState.New || !component.Object.IsActive) return;
        // Set before the handler runs, so that an Update from inside Created doesn't create it
        // again.
        component.Life = LifeState.Asleep;
        Guard(component, static c => c.Created());
    }

    void Switch(Component component)
    {
        if (component.Life is LifeState.New or LifeState.Gone) return;
        var live = component.Enabled && component.Object.IsActive;
        if (live == (component.Life == LifeState.Live)) return;
        if (!live)
        {
            Disable(component);
            return;
        }

        component.Life = LifeState.Live;
        component.ScheduleIndex = m_live.Count;
        m_live.Add(component);
        if (!component.HasStarted) m_notStarted.Add(component);
        Guard(component, static c => c.Enable());
    }

    void Disable(Component component)
    {
        if (component.Life != LifeState.Live) return;
        component.Life = LifeState.Asleep;
        // Emptied, not removed: a running pass and the other indices rely on places staying put.
        m_live[component.ScheduleIndex] = null;
        component.ScheduleIndex = -1;
        m_holes++;
        Guard(component, static c => c.Disable());
    }

    void Collect(SceneObject item)
    {
        foreach (var component in item.Components) m_scratch.Add(component);
        foreach (var child in item.Children) Collect(child);
    }

    void CloseHoles()
    {
        var to = 0;
        // Keeps the order: A, null, B becomes A at 0 and B at 1, and the tail from 2 is cut off.
        for (var from = 0; from < m_live.Count; from++)
        {
            if (m_live[from] is not { } component) continue;
            component.ScheduleIndex = to;
            m_live[to++] = component;
        }

        m_live.RemoveRange(to, m_live.Count - to);
        m_holes = 0;
    }

    void Guard(Component component, Action<Component> call)
    {
        try { call(component); }
        catch (Exception e) { report(e); }
    }
}
