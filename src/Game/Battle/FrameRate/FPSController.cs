using KModules.Logger;

/// <summary>Measures how fast frames follow each other, and takes samples of that while a match runs.</summary>
public sealed class FPSController : Tumbloo.OnlyOne<FPSController>
{
    const float m_trackingInterval = 3;

    bool m_trackingEnabled;
    float m_deltaTime;
    float m_trackingTimer;

    public static FPSController? Instance => Runtime.Current.Managers.Find<FPSController>();

    /// <summary>Frames per second, smoothed.</summary>
    public float FPS { get; private set; }

    /// <summary>The samples since tracking was switched on.</summary>
    public List<float> FPSTracking { get; private set; } = [];

    public float TrackedAverage => FPSTracking.Count == 0 ? 0 : FPSTracking.Average();

    public bool TrackingEnabled
    {
        get => m_trackingEnabled;
        set
        {
            if (value) ResetTracking();
            m_trackingEnabled = value;
        }
    }

    public void ResetTracking() => FPSTracking = [];

    protected override void Frame(float seconds)
    {
        m_deltaTime += (Game.Clock.UnscaledFrameSeconds - m_deltaTime) * 0.1f;
        if (m_deltaTime > 0) FPS = 1 / m_deltaTime;
        if (!m_trackingEnabled) return;
        m_trackingTimer -= seconds;
        if (m_trackingTimer > 0) return;
        KDebug.Log("Tracking FPS: " + FPS);
        FPSTracking.Add(FPS);
        m_trackingTimer += m_trackingInterval;
    }
}
