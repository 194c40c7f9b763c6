namespace Engine;

/// <summary>A reminder outside the game.</summary>
/// <param name="Data">Handed to the game when the reminder opens it.</param>
public sealed record Notification(int Id, DateTimeOffset At, string Title, string Body, string Data = "");

/// <summary>The reminders that the game wants. They are kept in a list; showing them is up to the machine.</summary>
public sealed class Notifications
{
    readonly List<Notification> m_pending = [];

    public IReadOnlyList<Notification> Pending => m_pending;

    /// <summary>The data of the notification that opened the game; empty when it was opened otherwise.</summary>
    public string OpenedWith { get; set; } = "";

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

    /// <summary>Called by the platform: the player is back, and old reminders are void.</summary>
    public void Return()
    {
        CancelAll();
        RescheduleNeeded?.Invoke();
    }
}
