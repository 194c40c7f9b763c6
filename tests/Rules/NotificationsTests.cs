/*
 * Checks when the game's local notifications become pending, fall due and are dropped. A test
 * makes a TestGame first, because NotificationsManager.Instance works on that game's list of
 * notifications, then schedules reminders through the manager and reads them back from the
 * runtime. Time passes when the test moves game.Now by hand, and Pause(true) and Pause(false)
 * stand for leaving and coming back.
 */
using Engine;

namespace Tumbloo.Tests;

public sealed class NotificationsTests
{
    [Fact]
    public void Reminders_count_from_the_last_time_the_player_was_here()
    {
        using var game = new TestGame();
        NotificationsManager.Setup();
        // Set up twice on purpose: the single log entry expected below shows that a second call
        // adds no second reaction to the player's return.
        NotificationsManager.Setup();
        var manager = NotificationsManager.Instance;
        // Due after 60 seconds, so five hours later it must be missing from the pending list,
        // which then holds just the three day reminders.
        manager.ScheduleLocalNotification(LocalNotificationsId.PiggyBankExpire, 60);
        manager.RescheduleLocalNotifications();

        game.Now += TimeSpan.FromHours(5);
        var log = new LogMemory(game.Runtime.Log);
        // Coming back schedules anew. The three times are counted from the moved clock, five hours
        // after the first scheduling.
        game.Runtime.Pause(false);
        game.Frame();
        Assert.Single(log.Entries, entry => entry.Text == "An attempt to reschedule local notifications");
        Assert.Equal(
            [("Day1", game.Now.AddDays(1)), ("Day3", game.Now.AddDays(3)), ("Day7", game.Now.AddDays(7))],
            game.Runtime.Notifications.Pending.Select(pending => (pending.Data, pending.At)));
    }

    [Fact]
    public void Whoever_is_away_is_reminded_once_of_what_is_new_since_then()
    {
        using var game = new TestGame();
        var (reminders, manager) = (game.Runtime.Notifications, NotificationsManager.Instance);
        // Falls due at the very moment the player leaves, so it is not news and TakeDue gives
        // null.
        manager.ScheduleLocalNotification(LocalNotificationsId.FullEnergy, 10);
        manager.ScheduleLocalNotification(LocalNotificationsId.FreeChestReady, 60);
        manager.ScheduleLocalNotification(LocalNotificationsId.DailyMissionsReset, 50);
        game.Now += TimeSpan.FromSeconds(10);
        game.Runtime.Pause(true);
        Assert.Null(reminders.TakeDue(game.Now));

        game.Now += TimeSpan.FromSeconds(50);
        // At 60 seconds both the one for 50 and the one for 60 are due. The later one is handed
        // out and the other goes with it, as the next call finds nothing.
        Assert.Equal("FreeChestReady", reminders.TakeDue(game.Now)?.Data);
        Assert.Null(reminders.TakeDue(game.Now));
        Assert.Equal("FreeChestReady", manager.GetLastNotificationData());
        game.Runtime.Pause(false);
        game.Runtime.Pause(true);
        // The data of the reminder taken lasts until the player has come back and left again.
        Assert.Equal("", manager.GetLastNotificationData());
    }

    [Fact]
    public void Now_can_be_reminded_of_but_not_the_past()
    {
        using var game = new TestGame();
        var manager = NotificationsManager.Instance;
        // One second ago is refused without an exception, while a delay of 0 seconds means now and
        // is kept.
        manager.ScheduleLocalNotification(LocalNotificationsId.FreeChestReady, game.Now.DateTime.AddSeconds(-1));
        Assert.Empty(game.Runtime.Notifications.Pending);
        manager.ScheduleLocalNotification(LocalNotificationsId.FreeChestReady, 0);
        Assert.Equal(
            new Notification(7, game.Now, "A free chest!", "Your free chest is ready. What’s inside?", "FreeChestReady"),
            Assert.Single(game.Runtime.Notifications.Pending));
        manager.CancelLocalNotification(LocalNotificationsId.FreeChestReady);
        Assert.Empty(game.Runtime.Notifications.Pending);
    }

    [Fact]
    public void Each_reminder_has_its_texts()
    {
        using var game = new TestGame();
        // Without a time given, the manager picks one itself. All 13 must come out pending, so
        // none of these times may lie in the past.
        foreach (var id in Enum.GetValues<LocalNotificationsId>()) NotificationsManager.Instance.ScheduleLocalNotification(id);
        Assert.Equal(13, game.Runtime.Notifications.Pending.Count);
        Assert.DoesNotContain(game.Runtime.Notifications.Pending, pending => (pending.Title + pending.Body).Contains("TB_STR"));
    }
}
