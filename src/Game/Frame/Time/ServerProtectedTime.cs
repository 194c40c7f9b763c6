namespace Tumbloo;

/// <summary>Runs on from the time that a server told, so that setting the device's clock changes nothing.</summary>
public sealed class ServerProtectedTime : Component, IProtectedTime
{
    public const string ServerTimeZoneDiffKey = "TBL_PRTTIME_TMDFF";

    const double RequestTimeout = 10;

    SyncPoint? m_syncPoint;
    bool m_requesting;
    long? m_serverTimeZoneDiff;

    public static string ServerTimeUrl => AppConfig.ServerAddress + "/time";

    public DateTime Now => Get(applyTimeZone: true);
    public DateTime UtcNow => Get(applyTimeZone: false);
    public bool IsProtected => m_syncPoint is { isServerTime: true };

    /// <summary>How far the device's clock was ahead of the server's UTC at the first answer ever: its time zone.</summary>
    long? ServerTimeZoneDiff
    {
        get
        {
            if (m_serverTimeZoneDiff == null
                && long.TryParse(Game.Preferences.ReadText(ServerTimeZoneDiffKey), out var stored))
            {
                m_serverTimeZoneDiff = stored;
            }

            return m_serverTimeZoneDiff;
        }
    }

    public static long GetSystemNowMs() => TimeUtilities.ToMs(Runtime.Current.Clock.LocalNow.DateTime);

    public static long GetSteadyNowMs() => (long)Runtime.Current.Clock.RealTime.TotalMilliseconds;

    public void Invalidate() => m_syncPoint = new(GetSystemNowMs(), GetSteadyNowMs(), isServerTime: false);

    public void Restart()
    {
        Invalidate();
        m_serverTimeZoneDiff = null;
        Game.Preferences.Delete(ServerTimeZoneDiffKey);
        Game.Preferences.Save();
    }

    /// <summary>Does nothing while a request is under way.</summary>
    public void Synchronise()
    {
        if (m_requesting) return;
        m_requesting = true;
        Run(Request());
    }

    protected override void Created() => Invalidate();

    DateTime Get(bool applyTimeZone)
    {
        if (m_syncPoint is not { } point)
        {
            Game.Log.Error("Protected time was not properly initialised!");
            return Game.Clock.LocalNow.DateTime;
        }

        var now = point.realTimeMs + GetSteadyNowMs() - point.steadyTimeMs;
        var offset = ServerTimeZoneDiff ?? 0;
        // The device tells local time, the server UTC.
        if (point.isServerTime) return TimeUtilities.ToDateTime(applyTimeZone ? now + offset : now);
        return TimeUtilities.ToDateTime(applyTimeZone ? now : now - offset);
    }

    IEnumerator<Wait> Request()
    {
        DateTimeOffset asked;
        HttpRequest request;
        do
        {
            asked = Game.Clock.UtcNow;
            request = Game.Http.Get(ServerTimeUrl, RequestTimeout);
            yield return Wait.Until(() => request.IsDone);
        }
        // The computer slept meanwhile, or somebody set its clock: the answer is from before.
        while (Math.Abs((Game.Clock.UtcNow - asked).TotalSeconds) > 2 * RequestTimeout);

        var success = false;
        if (request.Status is < 200 or >= 300) Game.Log.Error($"Server request error: [{request.Status}]: {request.Error}");
        else if (long.TryParse(request.Text, out var seconds) && seconds < DateTimeOffset.MaxValue.ToUnixTimeSeconds())
        {
            success = true;
            if (seconds > 0) SetServerUtcTimeMs(seconds * 1000);
        }

        m_requesting = false;
        EventManager.Instance.Raise(new ProtectedTimeSyncEvent(success));
    }

    void SetServerUtcTimeMs(long serverUtcMs)
    {
        m_syncPoint = new(serverUtcMs, GetSteadyNowMs(), isServerTime: true);
        Game.Log.Write("Server time sync point has been set up.");
        if (ServerTimeZoneDiff == null)
        {
            m_serverTimeZoneDiff = GetSystemNowMs() - serverUtcMs;
            Game.Preferences.WriteText(ServerTimeZoneDiffKey, m_serverTimeZoneDiff.Value.ToString());
            Game.Log.Write("Server time/system time diff value has been saved.");
        }

        Game.Preferences.Save();
    }

    /// <summary>A moment on the clock, and when that was on the steady one.</summary>
    readonly record struct SyncPoint(long realTimeMs, long steadyTimeMs, bool isServerTime);
}
