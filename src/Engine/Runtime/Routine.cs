/*
 * Runs an iterator of waits as a stack of steps, so that one sequence can wait for another nested
 * in it. RoutineRunner calls Advance once at the start and Resume in later rounds; Resume checks
 * the owner first, and Advance moves on only when the current wait is due. An end of the steps, an
 * exception or Stop sets IsDone, after which the steps are disposed of.
 */
namespace Engine;

/// <summary>Steps spread over many frames; ends by itself, by <see cref="Stop"/>, or with its owner.</summary>
public sealed class Routine
{
    readonly RoutineRunner m_runner;
    readonly Component? m_owner;
    /// <summary>
    /// Compared again at each Resume: an object that is active again, but with another ActiveLife,
    /// still ends the routine.
    /// </summary>
    readonly int m_ownerLife;
    // The steps that run, and behind them those that wait for their end.
    readonly Stack<IEnumerator<Wait>> m_steps = new();
    Wait m_wait;
    double m_until;
    bool m_stepping;

    internal Routine(RoutineRunner runner, IEnumerator<Wait> steps, Component? owner)
    {
        m_runner = runner;
        m_owner = owner;
        m_ownerLife = owner?.Object.ActiveLife ?? 0;
        m_steps.Push(steps);
    }

    public bool IsDone { get; private set; }

    public void Stop()
    {
        if (IsDone) return;
        IsDone = true;
        // Steps can't be disposed of from inside themselves: Advance does it when they return.
        if (!m_stepping) DisposeSteps();
    }

    internal bool WaitsForEndOfFrame => m_wait.What == Wait.Kind.EndOfFrame;

    internal void Resume()
    {
        if (IsDone) return;
        if (m_owner != null && !OwnerLives(m_owner)) Stop();
        else Advance();
    }

    /// <summary>Goes on with the next step, unless it still waits.</summary>
    internal void Advance()
    {
        if (m_stepping) return;
        m_stepping = true;
        try
        {
            if (!IsDue()) return;
            while (!IsDone && m_steps.TryPeek(out var steps))
            {
                // When a nested sequence ends, the one below it goes on in the same call, without
                // losing a frame.
                if (!steps.MoveNext())
                {
                    m_steps.Pop().Dispose();
                    continue;
                }

                m_wait = steps.Current;
                if (m_wait is { What: Wait.Kind.Routine, Subject: IEnumerator<Wait> nested })
                {
                    m_steps.Push(nested);
                    continue;
                }

                // With Time at 2 and an Amount of 0.5, the wait is due from 2.5 on.
                m_until = m_wait.What switch
                {
                    Wait.Kind.Seconds => m_runner.Clock.Time + m_wait.Amount,
                    Wait.Kind.UnscaledSeconds => m_runner.Clock.UnscaledTime + m_wait.Amount,
                    _ => 0,
                };
                return;
            }

            IsDone = true;
        }
        catch (Exception e)
        {
            IsDone = true;
            m_runner.Report(e);
        }
        finally
        {
            m_stepping = false;
            if (IsDone) DisposeSteps();
        }
    }

    bool OwnerLives(Component owner) => owner.Exists && owner.Object.IsActive && owner.Object.ActiveLife == m_ownerLife;

    /// <summary>
    /// A nested iterator was pushed onto the stack by Advance, so a Routine wait that gets here
    /// holds a started Routine.
    /// </summary>
    bool IsDue() => m_wait.What switch
    {
        Wait.Kind.Seconds => m_runner.Clock.Time >= m_until - 1e-9,
        Wait.Kind.UnscaledSeconds => m_runner.Clock.UnscaledTime >= m_until - 1e-9,
        Wait.Kind.Condition => ((Func<bool>)m_wait.Subject!)(),
        Wait.Kind.Routine => ((Routine)m_wait.Subject!).IsDone,
        _ => true,
    };

    /// <summary>
    /// Innermost first, so nested finally blocks run before those of the steps waiting for them.
    /// </summary>
    void DisposeSteps()
    {
        while (m_steps.TryPop(out var steps)) steps.Dispose();
    }
}
