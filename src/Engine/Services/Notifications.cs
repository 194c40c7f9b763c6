namespace Engine;

/// <summary>A reminder outside the game.</summary>
/// <param name="Data">Handed to the game when the reminder brings the player back.</param>
public sealed record Notification(int Id, DateTimeOffset At, string Title, string Body, string Data = "");

/// <summary>The reminders that the game wants. The platform shows them while the player is away.</summary>
public sealed class Notifications
{
    readonly List<Notification> m_pending = [];

    public IReadOnlyList<Notification> Pending => m_pending;

    /// <summary>The data of the reminder that the player came back to; empty when there was none.</summary>
    public string OpenedWith { get; private set; } = "";

    /// <summary>The player came back and the list was cleared: time to fill it afresh.</summary>
    public event Action? RescheduleNeeded;

    /// <summary>Adds a reminder in place of the one with the same id.</summary>
    public void Schedule(Notification notification)
    {
        Cancel(notification.Id);
        m_pending.Add(notification);
    }

    public void Cancel(int id) => m_pending.RemoveAll(notification => notification.Id == id);

    public void CancelAll() => m_pending.Clear();

    /// <summary>Called by the platform: takes all that is due from the list, and gives the latest of it.</summary>
    public Notification? TakeDue(DateTimeOffset now)
    {
        var due = m_pending.Where(notification => notification.At <= now).MaxBy(notification => notification.At);
        m_pending.RemoveAll(notification => notification.At <= now);
        if (due != null) OpenedWith = due.Data;
        return due;
    }

    /// <summary>The player goes, and needs no reminder of what happened before.</summary>
    internal void Leave(DateTimeOffset now)
    {
        TakeDue(now);
        OpenedWith = "";
    }

    /// <summary>The player is back, and old reminders are void.</summary>
    internal void Return()
    {
        CancelAll();
        RescheduleNeeded?.Invoke();
    }
}
