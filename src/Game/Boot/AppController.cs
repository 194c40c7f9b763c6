namespace Tumbloo;

/// <summary>Lives as long as the game and keeps what must survive every change of scene.</summary>
public sealed class AppController : OnlyOne<AppController>
{
    const double LongestFrame = 30;

    DateTimeOffset m_lastFrame;

    /// <summary>The first one that was created.</summary>
    public static AppController? Instance => Runtime.Current.Managers.Find<AppController>();

    /// <summary>Again, it changes nothing: the game boots once more after some tutorial matches.</summary>
    public static void Create() =>
        Runtime.Current.Scenes.KeepForever(new SceneObject(nameof(AppController)) { Components = { new AppController() } });

    protected override void Begun()
    {
        m_lastFrame = Game.Clock.UtcNow;
        Object.Children.Add(new SceneObject(nameof(FPSController)) { Components = { new FPSController() } });
        if (!Game.Preferences.Has(PreferenceKeys.CurrentTutorialStageNumber)) MetagameInfo.Instance.CurrentTutorialStage = 0;
    }

    protected override void Started() => MetagameInfo.Instance.Object.Parent = Object;

    /// <summary>A computer that sleeps with the game open tells nobody, but its clock jumps. So it does when somebody sets it.</summary>
    protected override void Frame(float seconds)
    {
        var now = Game.Clock.UtcNow;
        if (Math.Abs((now - m_lastFrame).TotalSeconds) > LongestFrame)
        {
            // The steady clock may have slept as well.
            ProtectedTime.Instance.Synchronise();
            CatchUp();
        }

        m_lastFrame = now;
    }

    // Also on the way out: the game may be ended from outside while it is minimised.
    protected override void OnPaused(bool paused)
    {
        CatchUp();
        // Countdowns that were just put right may still lose the time of the pause: the next frame looks again.
        m_lastFrame = default;
    }

    /// <summary>Brings up to date what goes on while nobody plays.</summary>
    void CatchUp()
    {
        EnergyManager.Instance.RecalcAfterOffline();
        DailyMissionsManager.instance.ArmReset();
        ShopManager.Instance.UpdateFreeChestTimer();
        OffersManager.instance.Initialize();
        SmartOffersManager.Instance.EvaluateOffersStatus();
        GlubPassSeasonManager.CheckRunningSeason();
        LeaderboardManager.Instance.RecalcAfterOffline();
    }
}
