namespace KModules.Analytics;

/// <summary>Through it one feature reports events, and adds what it knows to those of the others.</summary>
public abstract class AScriptableTracker
{
    /// <summary>Smaller ones come first.</summary>
    public virtual int executionOrder => 0;

    public abstract AUserData GetUserData();

    /// <summary>Called by the module, before it has a session.</summary>
    public abstract void InternalInitialize(AnalyticsModule module);

    /// <summary>Called once the first session is open.</summary>
    public virtual void Initialize() { }

    public virtual void OnBeforeTrackEvent(string eventName) { }

    public virtual void PopulateExtraEventData(string eventName, Dictionary<string, object?> eventData) { }

    public virtual void OnApplicationPause(bool paused) { }
}

/// <summary>A tracker with a record of its own.</summary>
public abstract class AScriptableTracker<T> : AScriptableTracker where T : AUserData, new()
{
    /// <summary>Active while the feature itself sends the player out of the game, as a video does.</summary>
    protected readonly SessionInterruptionToken interruptionToken = new();

    /// <summary>Used again for every event.</summary>
    protected readonly Dictionary<string, object?> eventData = [];

    readonly List<EventCache> m_eventsBeforeSession = [];
    AnalyticsModule? m_analyticsModule;
    T? m_userData;

    public T userData
    {
        get => m_userData ??= UserDataLoader.Load<T>(preferencesKey);
        set => m_userData = value;
    }

    protected abstract string preferencesKey { get; }

    public sealed override AUserData GetUserData() => userData;

    public override void InternalInitialize(AnalyticsModule module)
    {
        AnalyticsDebug.Log($"Initializing Tracker: {GetType().Name}");
        m_analyticsModule = module;
        module.AddInterruptionToken(interruptionToken);
    }

    /// <summary>Reports an event. What comes before the first session waits, and follows the first event within one.</summary>
    public void TrackEvent(string eventName, Dictionary<string, object?>? eventData, AnalyticsModule.ETrackingEndpoint endPoint)
    {
        if (m_analyticsModule is not { HasOpenSession: true } module)
        {
            m_eventsBeforeSession.Add(new(eventName, eventData == null ? null : new(eventData), endPoint));
            return;
        }

        module.TrackEvent(eventName, eventData, endPoint);
        foreach (var waiting in m_eventsBeforeSession) module.TrackEvent(waiting.EventName, waiting.EventData, waiting.EndPoint);
        m_eventsBeforeSession.Clear();
    }

    public void TrackRevenue(string itemId, int quantity, float priceInUSD) => m_analyticsModule?.TrackRevenue(itemId, quantity, priceInUSD);

    sealed record EventCache(string EventName, Dictionary<string, object?>? EventData, AnalyticsModule.ETrackingEndpoint EndPoint);
}
