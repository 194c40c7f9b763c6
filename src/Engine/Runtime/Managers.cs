namespace Engine;

/// <summary>The long-lived objects of one running game, one of each type.</summary>
public sealed class Managers
{
    readonly Dictionary<Type, object> m_byType = [];

    public T? Find<T>() where T : class => m_byType.TryGetValue(typeof(T), out var found) ? (T)found : null;

    /// <summary>The one object of this type, made on first use.</summary>
    public T Get<T>() where T : class, new() => Get(() => new T());

    public T Get<T>(Func<T> make) where T : class
    {
        if (Find<T>() is { } found) return found;
        var made = make();
        // Making it may have asked for it already: the first one stays.
        return Find<T>() ?? Set(made);
    }

    public T Set<T>(T manager) where T : class
    {
        m_byType[typeof(T)] = manager;
        return manager;
    }

    public void Remove<T>() where T : class => m_byType.Remove(typeof(T));
}
