using System.Collections.Concurrent;

namespace Engine;

/// <summary>Brings work from other threads, and what follows an await, back to the game's own thread.</summary>
public sealed class RuntimeContext(Action<Exception> report) : SynchronizationContext
{
    readonly ConcurrentQueue<(SendOrPostCallback work, object? state)> m_posted = new();

    public override void Post(SendOrPostCallback d, object? state) => m_posted.Enqueue((d, state));

    public void Post(Action work) => Post(static state => ((Action)state!)(), work);

    public override void Send(SendOrPostCallback d, object? state) =>
        throw new NotSupportedException("Waiting for the game's thread would stop both: use Post.");

    internal void RunPosted()
    {
        // What is posted meanwhile waits for the next frame, or a chain of posts would hold this one for ever.
        for (var left = m_posted.Count; left > 0 && m_posted.TryDequeue(out var item); left--)
        {
            try { item.work(item.state); }
            catch (Exception e) { report(e); }
        }
    }
}
