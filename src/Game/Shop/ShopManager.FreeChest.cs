namespace Tumbloo;

// The free chest: the instant from which the next one is ready is stored, so time counts whether the game runs or not.
public sealed partial class ShopManager
{
    static PlayerProgressManager PlayerProgress => MetagameInfo.Instance.PlayerProgress;

    public bool IsFreeChestReady => SecondsToFreeChest <= 0;

    static double SecondsToFreeChest => PlayerProgress.GetFreeChestTimestamp() - Runtime.Current.Clock.UtcNow.ToUnixTimeMilliseconds() / 1000d;

    /// <summary>Lets the player wait for the next one.</summary>
    public void OnFreeBoxCollected()
    {
        PlayerProgress.SetFreeChestTimestamp(Runtime.Current.Clock.UtcNow.ToUnixTimeSeconds() + GachaSettings.GetFreeBoxTimer());
        InitializeFreeChest(scheduleNotifications: true);
    }

    /// <summary>Counts down to the stored instant.</summary>
    public void InitializeFreeChest(bool scheduleNotifications)
    {
        var longest = GachaSettings.GetFreeBoxTimer();
        // Somebody who set the clock back waits no longer than anybody else.
        if (SecondsToFreeChest > longest) PlayerProgress.SetFreeChestTimestamp(Runtime.Current.Clock.UtcNow.ToUnixTimeSeconds() + longest);
        var (timers, left) = (TimersManager.Instance, Math.Max(0, SecondsToFreeChest));
        // One that still runs ends now, for those who listen.
        if (left > 0 || timers.SecondsLeft(TimerId.FreeChest) > 0) timers.SetupTimer(TimerId.FreeChest, (float)left);
        if (scheduleNotifications) ScheduleLocalNotifications();
    }

    /// <summary>After a time in which no frame ran.</summary>
    public void UpdateFreeChestTimer() => InitializeFreeChest(scheduleNotifications: false);

    /// <summary>For the debug page, which moves the countdown: makes that last.</summary>
    public void UpdateBoxTimer()
    {
        var left = TimersManager.Instance.SecondsLeft(TimerId.FreeChest);
        if (left != 0) PlayerProgress.SetFreeChestTimestamp(Runtime.Current.Clock.UtcNow.ToUnixTimeSeconds() + left);
    }

    public void ScheduleLocalNotifications()
    {
        var notifications = NotificationsManager.Instance;
        notifications.CancelLocalNotification(LocalNotificationsId.FreeChestReady);
        if (SecondsToFreeChest is > 0 and var left) notifications.ScheduleLocalNotification(LocalNotificationsId.FreeChestReady, (float)Math.Ceiling(left));
    }

    // Countdowns run by the length of frames and can be early.
    void OnTimerFired(TimerFired fired)
    {
        if (fired.timerId == TimerId.FreeChest) InitializeFreeChest(scheduleNotifications: false);
    }
}
