using Engine;

namespace Tumbloo;

/// <summary>Lives as long as the game and keeps what must survive every change of scene.</summary>
public sealed class AppController : Component
{
    /// <summary>The first one that was created.</summary>
    public static AppController? Instance => Runtime.Current.Managers.Find<AppController>();

    public static void Create() =>
        Runtime.Current.Scenes.KeepForever(new SceneObject(nameof(AppController)) { Components = { new AppController() } });

    protected override void Created()
    {
        // The game boots again after some tutorial matches.
        if (Instance != null)
        {
            Object.Destroy();
            return;
        }

        Game.Managers.Set(this);
        Object.Children.Add(new SceneObject(nameof(FPSController)) { Components = { new FPSController() } });
        if (!Game.Preferences.Has(PreferenceKeys.CurrentTutorialStageNumber)) MetagameInfo.Instance.CurrentTutorialStage = 0;
    }

    protected override void Started()
    {
        if (Instance == this) MetagameInfo.Instance.Object.Parent = Object;
    }

    /// <summary>Brings up to date what goes on while nobody plays: before the game is perhaps ended from outside, and after a sleep.</summary>
    protected override void OnPaused(bool paused)
    {
        if (Instance != this) return;
        EnergyManager.Instance.RecalcAfterOffline();
        ShopManager.Instance.UpdateFreeChestTimer();
        if (LeaderboardManager.Instance.IsLeaderboardActive) LeaderboardManager.Instance.RecalcAfterOffline();
    }
}
