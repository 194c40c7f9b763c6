namespace Engine;

/// <summary>Keeps the latest entries of a log, for tests and for screens that show them.</summary>
public sealed class LogMemory
{
    readonly int m_capacity;
    readonly Queue<LogEntry> m_entries = new();

    public LogMemory(Log log, int capacity = 1000)
    {
        m_capacity = capacity;
        log.Written += Keep;
    }

    /// <summary>What was written so far, oldest first.</summary>
    public LogEntry[] Entries
    {
        get { lock (m_entries) return [.. m_entries]; }
    }

    public void Clear()
    {
        lock (m_entries) m_entries.Clear();
    }

    void Keep(LogEntry entry)
    {
        lock (m_entries)
        {
            if (m_entries.Count == m_capacity) m_entries.Dequeue();
            m_entries.Enqueue(entry);
        }
    }
}
