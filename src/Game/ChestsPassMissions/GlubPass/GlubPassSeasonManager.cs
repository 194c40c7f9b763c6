namespace Tumbloo;

/// <summary>
/// Knows which season of the pass runs and when it ends. Each ends at an instant of the device's clock, so time counts
/// whether the game runs, sleeps or is closed.
/// </summary>
public sealed partial class GlubPassSeasonManager : Singleton<GlubPassSeasonManager>
{
    const long Never = -1;

    /// <summary>Empty before the first season has begun.</summary>
    public static string CurrentConfigId => Stored is { currentSeasonEndsTimestamp: not 0, currentConfig: { } id } ? id : "";

    public static bool CurrentIsTutorialConfig => CurrentConfigId == GlubPassFullConfig.GetTutorialId();

    static GlubPassStoredValues? Stored => GlubPassManager.GetStoredValues();

    static long Now => Runtime.Current.Clock.UtcNow.ToUnixTimeSeconds();

    /// <summary>None before the first season has begun.</summary>
    public static GlubPassConfig? GetCurrentPassConfig() =>
        Stored is { currentSeasonEndsTimestamp: not 0 } ? GlubPassFullConfig.GetCurrentPassConfig(CurrentConfigId) : null;

    /// <summary>Below 0 when it is over, and while beginners play.</summary>
    public static float SeasonEndsInSeconds() =>
        Stored is { } stored ? (float)(stored.currentSeasonEndsTimestamp - Runtime.Current.Clock.UtcNow.ToUnixTimeMilliseconds() / 1000.0) : -1;

    /// <inheritdoc cref="CheckCurrentSeasonTimer"/>
    public static void CheckRunningSeason()
    {
        if (CurrentIsTutorialConfig) return;
        Runtime.Current.Managers.Find<GlubPassSeasonManager>()?.CheckCurrentSeasonTimer();
    }

    /// <summary>Whoever calls it saves.</summary>
    public static void OnMatchCompleted()
    {
        if (CurrentConfigId != "") Stored!.seasonMatches++;
    }

    public static SeasonDaysData GetDaysData()
    {
        var total = GlubPassFullConfig.GetSeasonLength() / TimersManager.secondsInDay;
        var left = Stored is { currentSeasonEndsTimestamp: > 0 and var end } ? (int)Math.Max(0, (end - Now) / TimersManager.secondsInDay) : total;
        return new(total - left, left, total);
    }

    // For the debug pages.

    public static void ForceEndSeason()
    {
        if (AppConfig.IsDebugBuild) Instance.OnSeasonEnded();
    }

    /// <summary>Stored with the next change.</summary>
    public static void SetDebugConfig()
    {
        if (AppConfig.IsDebugBuild && Stored is { } stored) stored.currentConfig = GlubPassFullConfig.DebugId;
    }

    protected override void OnEnabled()
    {
        this.Listen<TimerFired>(OnTimerEnded);
        this.Listen<TutorialEnd>(OnTutorialEnded);
        this.Listen<GameConfigUpdated>(OnConfigUpdated);
    }

    protected override void Started() => InitializeSeasonTimer();

    void InitializeSeasonTimer()
    {
        if (MetagameInfo.Instance.TutorialStagesFinished)
        {
            CheckCurrentSeasonTimer();
        }
        else if (CurrentConfigId == "")
        {
            SetNewSeason(GlubPassFullConfig.GetTutorialId(), Never);
            MetagameInfo.Instance.PlayerProgress.SaveGlubPassStoredValues();
            LogChannels.GlubPass.Write($"setting {CurrentConfigId} tutorial season");
        }
        else
        {
            LogChannels.GlubPass.Write($"continue {CurrentConfigId} as tutorial");
        }
    }

    /// <summary>A countdown can run ahead of the clock, which alone decides.</summary>
    void OnTimerEnded(TimerFired fired)
    {
        if (fired.timerId == TimerId.GlubPassSeason) CheckRunningSeason();
    }

    /// <summary>The event also comes where there is no tutorial. A real season that runs already goes on.</summary>
    void OnTutorialEnded(TutorialEnd ended)
    {
        LogChannels.GlubPass.Write("tutorial ended; starting season");
        CheckCurrentSeasonTimer();
    }

    void OnConfigUpdated(GameConfigUpdated updated)
    {
        if (!CurrentIsTutorialConfig) CheckCurrentSeasonLength();
    }
}
