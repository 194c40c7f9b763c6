namespace KEventManager;

/// <summary>Carries events from whoever raises them to everyone who listens for exactly their class.</summary>
public sealed class EventManager
{
    readonly Dictionary<Type, EventDelegate> m_delegates = [];

    // The same method of the same object is the same listener, however often it was turned into a delegate.
    readonly Dictionary<Delegate, EventDelegate> m_delegateLookup = [];

    public delegate void EventDelegate<T>(T gameEvent) where T : GameEvent;

    delegate void EventDelegate(GameEvent gameEvent);

    public static EventManager Instance => Runtime.Current.Managers.Get<EventManager>();

    public void AddListener<T>(EventDelegate<T>? listener) where T : GameEvent
    {
        if (listener == null || m_delegateLookup.ContainsKey(listener)) return;
        EventDelegate wrapper = gameEvent => listener((T)gameEvent);
        m_delegateLookup[listener] = wrapper;
        m_delegates[typeof(T)] = m_delegates.GetValueOrDefault(typeof(T)) + wrapper;
    }

    public void RemoveListener<T>(EventDelegate<T>? listener) where T : GameEvent
    {
        if (listener == null || !m_delegateLookup.Remove(listener, out var wrapper)) return;
        if (m_delegates[typeof(T)] - wrapper is { } rest) m_delegates[typeof(T)] = rest;
        else m_delegates.Remove(typeof(T));
    }

    /// <summary>Calls the listeners at once, in the order in which they came; one that throws ends the round.</summary>
    public void Raise(GameEvent gameEvent)
    {
        if (m_delegates.TryGetValue(gameEvent.GetType(), out var listeners)) listeners(gameEvent);
    }
}

/// <summary>How components listen.</summary>
public static class Listening
{
    /// <summary>Ends by itself: what <see cref="Component.OnEnabled"/> began when the component is switched off, all else when it is destroyed.</summary>
    public static void Listen<T>(this Component component, EventManager.EventDelegate<T> listener) where T : GameEvent
    {
        EventManager.Instance.AddListener(listener);
        component.AtEnd(() => EventManager.Instance.RemoveListener(listener));
    }
}

/// <summary>Something that happened; what exactly stands in the public fields of its class.</summary>
public abstract class GameEvent;
