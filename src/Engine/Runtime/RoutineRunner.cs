namespace Engine;

/// <summary>Resumes every running routine once a frame, in the order in which they were started.</summary>
public sealed class RoutineRunner(Clock clock, Action<Exception> report)
{
    readonly List<Routine> m_routines = [];

    internal Clock Clock => clock;
    internal void Report(Exception e) => report(e);

    public int Count => m_routines.Count;

    /// <summary>Takes the first step at once; with an owner, the routine ends when that is destroyed or its object is switched off.</summary>
    public Routine Run(IEnumerator<Wait> steps, Component? owner = null)
    {
        var routine = new Routine(this, steps, owner);
        routine.Advance();
        if (!routine.IsDone) m_routines.Add(routine);
        return routine;
    }

    internal void ResumeFrame() => Resume(endOfFrame: false);

    internal void ResumeEndOfFrame() => Resume(endOfFrame: true);

    internal void StopAll()
    {
        foreach (var routine in m_routines.ToArray()) routine.Stop();
        m_routines.Clear();
    }

    void Resume(bool endOfFrame)
    {
        // Routines started meanwhile took their first step already and wait for the next round.
        var count = m_routines.Count;
        for (var i = 0; i < count; i++)
        {
            if (m_routines[i].WaitsForEndOfFrame == endOfFrame) m_routines[i].Resume();
        }

        m_routines.RemoveAll(static routine => routine.IsDone);
    }
}
