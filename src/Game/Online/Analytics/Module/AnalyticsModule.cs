/*
 * Runs one lasting component that gathers the trackers, opens and closes sessions and writes
 * events to the log. Created loads the stored queue and conversion data, hands itself to the
 * trackers and runs Start, which waits for the advertising id before it makes sure that a session
 * is open. TrackEvent collects what the trackers add, then logs the event or queues it; LateFrame
 * empties the queue later. Sessions are reported by AnalyticsModuleTracker, which calls back into
 * TrackEvent, so HasOpenSession has to be true while it is told of a start or an end.
 */
using System.Text;
using Tumbloo;

namespace KModules.Analytics;

/// <summary>
/// Where every event ends: the log, since no service listens. Until it is known how the player came to the game, or
/// nobody told for a minute, events wait in a stored queue; then they leave it one a frame, in their order.
/// </summary>
public sealed class AnalyticsModule : Component
{
    public const string EMPTY_IDFA_GAID = "00000000-0000-0000-0000-000000000000";

    /// <summary>
    /// In seconds, counted from the end of the first session's setup in Start, not from the launch
    /// of the game.
    /// </summary>
    const double LongestWaitForConversionData = 60;

    readonly List<SessionInterruptionToken> m_interruptionTokens = [];
    /// <summary>
    /// This and the next dictionary are cleared and refilled by each TrackEvent. A tracker that
    /// reported another event from one of its hooks would empty them while the outer call is still
    /// filling them.
    /// </summary>
    readonly Dictionary<string, object?> m_eventDataDict = [];
    readonly Dictionary<string, object?> m_userDataDict = [];
    AScriptableTracker[] m_trackers = [];
    AnalyticsModuleTracker m_analyticsTracker = null!;
    ConversionData m_conversionData = null!;
    TrackEventCacheDataQueue m_eventsToTrack = null!;
    /// <summary>
    /// Stays true once set, whereas HasOpenSession falls back to false whenever the game is paused.
    /// </summary>
    bool m_isInitialized;

    /// <summary>Which kind of service an event is meant for.</summary>
    public enum ETrackingEndpoint
    {
        PRODUCT_ANALYTICS = 0,
        ATTRIBUTION = 1,
        APP_ANALYTICS = 2,
    }

    /// <summary>True from the first session on.</summary>
    public static bool isInitialized => Find() is { m_isInitialized: true };

    public bool HasOpenSession { get; private set; }

    bool IsAnyInterruptionTokenActive => m_interruptionTokens.Exists(static token => token.isActive);

    /// <summary>Starts the module; its first session opens in a later frame.</summary>
    public static void Initialize()
    {
        if (Find() == null) LastingObject.Add(new AnalyticsModule(), "__AnalyticsModule__");
        else AnalyticsDebug.LogError("Analytics Module was already initialized!");
    }

    /// <summary>What all trackers know about the player; empty before the first session.</summary>
    public static IReadOnlyDictionary<string, object?> GetAllUserData()
    {
        var data = new Dictionary<string, object?>();
        if (Find() is { m_isInitialized: true } module)
        {
            // Trackers write in their order into one dictionary, so under an equal key the later
            // one wins, and the conversion data after them all.
            foreach (var tracker in module.m_trackers) tracker.GetUserData().Populate(data);
            module.m_conversionData.Populate(data);
        }
        else
        {
            Runtime.Current.Log.Error("Analytics Module needs to be initialized!");
        }

        return data;
    }

    public static object? GetUserData(string key)
    {
        // Each call gathers the whole set anew, so fetch GetAllUserData once when several keys are
        // needed. Null means a missing key or a stored null.
        if (GetAllUserData().TryGetValue(key, out var value)) return value;
        AnalyticsDebug.Log($"Not found value for key: {key}");
        return null;
    }

    public void AddInterruptionToken(SessionInterruptionToken token) => m_interruptionTokens.Add(token);

    public void RemoveInterruptionToken(SessionInterruptionToken token) => m_interruptionTokens.Remove(token);

    /// <summary>Sends an event, or lets it wait behind those that wait already. Never fails its caller.</summary>
    public void TrackEvent(string eventName, Dictionary<string, object?>? eventData, ETrackingEndpoint endPoint)
    {
        try
        {
            AnalyticsDebug.Log($"TrackEvent [{endPoint}]: {eventName} :: "
                + $"HasReceivedConversionData? {m_conversionData.HasReceivedData()} :: Conversion Data can be tracked? {m_conversionData.CanTrack()}");
            m_eventDataDict.Clear();
            m_userDataDict.Clear();
            // Copied, so that what the trackers add doesn't end up in the caller's dictionary.
            foreach (var (key, value) in eventData ?? []) m_eventDataDict.Add(key, value);
            foreach (var tracker in m_trackers)
            {
                // Comes before Populate, since AnalyticsModuleTracker brings its play time up to
                // date here and the same event should carry the new number.
                tracker.OnBeforeTrackEvent(eventName);
                tracker.PopulateExtraEventData(eventName, m_eventDataDict);
                tracker.GetUserData().Populate(m_userDataDict);
            }

            // The empty queue is required to keep the order: with three events waiting, a new one
            // becomes the fourth even if it could be logged at once.
            if (m_conversionData.CanTrack() && m_eventsToTrack.Count == 0) InternalTrackEvent(eventName, m_eventDataDict, endPoint);
            else m_eventsToTrack.Enqueue(eventName, m_eventDataDict, m_userDataDict, endPoint);
        }
        catch (Exception e)
        {
            AnalyticsDebug.LogException(e);
        }
    }

    public void TrackRevenue(string itemId, int quantity, float priceInUSD) =>
        AnalyticsDebug.Log($"TrackRevenue [{itemId}]:\nQuantity: {quantity}\nPrice in USD: {priceInUSD}");

    /// <summary>Somebody tells how the player came to the game; the first answer counts.</summary>
    public void UpdateConversionData(string conversionData)
    {
        AnalyticsDebug.Log($"UpdateConversionData: {conversionData} :: Has Conversion Data? {m_conversionData.HasReceivedData()}");
        if (m_conversionData.HasReceivedData()) return;
        m_conversionData.SetConversionData(conversionData);
        m_analyticsTracker.OnConversionDataReceived();
    }

    protected override void Created()
    {
        // Queue and conversion data come before the trackers get the module, because TrackEvent
        // uses both.
        m_eventsToTrack = TrackEventCacheDataQueue.Load();
        m_conversionData = UserDataLoader.Load<ConversionData>(ConversionData.PreferencesKey);
        AnalyticsDebug.Log($"Pending events? {m_eventsToTrack.Count}\nhas Conversion Data? {m_conversionData.HasReceivedData()}\n"
            + $"Conversion Data is ready to be tracked? {m_conversionData.CanTrack()}");
        // A copy in order: trackers added to the settings afterwards take no part. Those of equal
        // order keep their place in the list.
        m_trackers = [.. Game.Managers.Get<AnalyticsModuleSettings>().trackers.OrderBy(tracker => tracker.executionOrder)];
        m_analyticsTracker = m_trackers.OfType<AnalyticsModuleTracker>().First();
        foreach (var tracker in m_trackers) tracker.InternalInitialize(this);
        Run(Start());
    }

    protected override void LateFrame()
    {
        // One event leaves per frame, so at 60 frames a second 120 waiting events take two
        // seconds.
        if (!m_isInitialized || m_eventsToTrack.Count == 0 || !m_conversionData.CanTrack()) return;
        var oldest = m_eventsToTrack.Dequeue();
        AnalyticsDebug.Log($"Track Pending Event: {oldest.eventName} :: Remaining: {m_eventsToTrack.Count}");
        InternalTrackEvent(oldest.eventName, oldest.GetEventData(), oldest.endPoint);
    }

    protected override void OnPaused(bool paused)
    {
        AnalyticsDebug.Log($"OnApplicationPause? {paused}");
        // Goes on only for a pause with an open session or a return without one; a repeated pause
        // or return changes nothing.
        if (paused != HasOpenSession) return;
        if (!paused) StartSession();
        // Told after a start and before an end, so events that trackers report from this hook fall
        // within the session.
        foreach (var tracker in m_trackers) tracker.OnApplicationPause(paused);
        if (paused) EndSession();
    }

    protected override void OnQuit()
    {
        AnalyticsDebug.Log($"OnApplicationQuit :: m_hasOpenSession = {HasOpenSession}");
        if (HasOpenSession) EndSession();
    }

    static AnalyticsModule? Find() => Runtime.Current.Managers.Find<AnalyticsModule>();

    IEnumerator<Wait> Start()
    {
        // Answered in a later frame: the first session reports facts of managers that are made after this module.
        AdvertisingId? answer = null;
        Game.Device.AskAdvertisingId(id => answer = id);
        yield return Wait.Until(() => answer != null);
        CollectIDFA(answer!.Value);
        // The player may have left and come back already.
        if (!HasOpenSession) StartSession();
        // Set before the trackers' Initialize, since AnalyticsTracker.LogEvent drops events while
        // this is false.
        m_isInitialized = true;
        foreach (var tracker in m_trackers) tracker.Initialize();

        var deadline = Game.Clock.RealTime + TimeSpan.FromSeconds(LongestWaitForConversionData);
        // Data that can be tracked after 10 seconds ends the wait there; otherwise it ends at 60
        // and the timeout is recorded.
        yield return Wait.Until(() => m_conversionData.CanTrack() || Game.Clock.RealTime >= deadline);
        if (m_conversionData.CanTrack()) yield break;
        AnalyticsDebug.LogWarning("ConversionData Timed out!");
        m_conversionData.DoTimeout();
    }

    void CollectIDFA(AdvertisingId answer)
    {
        if (answer.Error != "") AnalyticsDebug.LogError($"Error while getting IDFA | GAID:\n{answer.Error}");
        // All three must hold: permission with a blank id, or an id with an error, still counts as
        // none.
        var isUsable = answer.MayTrack && answer.Error == "" && !string.IsNullOrWhiteSpace(answer.Id);
        // The id itself is nobody else's business.
        AnalyticsDebug.Log($"CollectIDFA :: idfa: {(isUsable ? "known" : "none")} | trackingEnabled: {answer.MayTrack}");
        m_analyticsTracker.SetIDFA_GAID(isUsable ? answer.Id : EMPTY_IDFA_GAID);
    }

    void StartSession()
    {
        // Set first, or the tracker would put the session's own start event aside as too early.
        HasOpenSession = true;
        AnalyticsDebug.Log($"Start Session: hasInterruptionToken = {IsAnyInterruptionTokenActive}");
        m_analyticsTracker.OnSessionStart(IsAnyInterruptionTokenActive);
    }

    void EndSession()
    {
        AnalyticsDebug.Log($"End Session: hasInterruptionToken = {IsAnyInterruptionTokenActive}");
        m_analyticsTracker.OnSessionEnded(IsAnyInterruptionTokenActive);
        // The end itself is still reported within the session.
        HasOpenSession = false;
    }

    static void InternalTrackEvent(string eventName, Dictionary<string, object?> eventData, ETrackingEndpoint endPoint)
    {
        var text = new StringBuilder($"InternalTrackEvent [{endPoint}]: {eventName}\nEventData:\n");
        foreach (var (key, value) in eventData) text.Append($"{key}: {value}\n");
        AnalyticsDebug.Log(text);
    }
}
