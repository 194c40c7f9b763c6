namespace Tumbloo;

/// <summary>A jar of gems that fills with every match won and is for sale when it is full. It is switched off: nothing fills it.</summary>
public sealed partial class PiggyBankController
{
    public const string prefsPiggyDataKey = "piggy_progress";

    public PiggyBankController()
    {
        var stored = StoredRecord.Read<CurrentPiggyData>(prefsPiggyDataKey);
        currentPiggyData = stored ?? new();
        if (stored == null)
        {
            SavePiggyData();
            // Whoever hears of it asks for this object, which can be found only when it is made.
            Runtime.Current.Context.Post(() => EventManager.Instance.Raise(new PiggyReset()));
        }

        EventManager.Instance.AddListener<TimerFired>(fired =>
        {
            if (fired.timerId == TimerId.PiggyBank) OnTimerFired();
        });
        EventManager.Instance.AddListener<TimerSecondsChanged>(changed =>
        {
            if (changed.timerId == TimerId.PiggyBank) OnTimerSecondsChanged(changed.secondsLeft);
        });
    }

    public static PiggyBankController instance => Runtime.Current.Managers.Get<PiggyBankController>();

    public static bool IsActive => false;

    public CurrentPiggyData currentPiggyData { get; }

    /// <summary>How long a full jar stays.</summary>
    public string timerText { get; private set; } = "";

    /// <summary>It became full in the last match.</summary>
    public bool justFilled { get; set; }

    public bool IsPiggyFull => currentPiggyData.isFull;

    public static void SpawnPiggyPopup(string from)
    {
        AnalyticsController.Instance.OnPiggyShown(from);
        Popup.Open<PiggyBankPopup>(CommonPopups.GetPiggyBankPopup());
    }

    /// <summary>After a match that the player won.</summary>
    /// <param name="debugFillPiggy">Whether it becomes full at once.</param>
    public void OnMatchEnded(bool debugFillPiggy) { }

    /// <summary>Begins with an empty jar.</summary>
    /// <param name="advanceTier">Whether it is a larger one, or again the smallest.</param>
    public void ResetPiggy(bool advanceTier)
    {
        currentPiggyData.currencyProgress = currentPiggyData.missedGems = 0;
        currentPiggyData.started = false;
        currentPiggyData.tier = advanceTier ? currentPiggyData.tier + 1 : 0;
        SavePiggyData();
        EventManager.Instance.Raise(new PiggyReset());
    }

    public void SavePiggyData() => StoredRecord.Write(prefsPiggyDataKey, currentPiggyData);

    /// <summary>What is in the jar comes with the product, which also brings the next jar.</summary>
    /// <param name="onFinished">Hears whether it was paid.</param>
    /// <param name="origin">Where the player bought it.</param>
    public void PurchasePiggy(Action<bool> onFinished, string origin)
    {
        Runtime.Current.Log.Write("Canceling notifications");
        CancelNotifications();
        var tier = currentPiggyData.tier;
        if (currentPiggyData.FindProduct() is not { } product)
        {
            onFinished(false);
            return;
        }

        ShopManager.Instance.Purchase(product, isPaid =>
        {
            if (isPaid) AnalyticsController.Instance.OnPiggyPurchased(origin, tier);
            onFinished(isPaid);
        }, origin);
    }

    /// <summary>Reminds the player of a full jar before it is gone.</summary>
    public void ScheduleLocalNotifications()
    {
        if (!IsPiggyFull) return;
        Runtime.Current.Log.Write("Scheduling notification");
        CancelNotifications();
        var seconds = currentPiggyData.secondsLeft - (long)LocalSettings.GetInt(PiggyBankDatabase.GetSecondsToExpireNotificationKey());
        if (seconds > 0) NotificationsManager.Instance.ScheduleLocalNotification(LocalNotificationsId.PiggyBankExpire, seconds);
    }

    public void CancelNotifications() => NotificationsManager.Instance.CancelLocalNotification(LocalNotificationsId.PiggyBankExpire);

    public void OnTimerFired()
    {
        ResetPiggy(advanceTier: false);
        TimersManager.Instance.StopTimer(TimerId.PiggyBank);
    }

    public void OnTimerSecondsChanged(float secondsLeft) => timerText = CountdownText.Of(secondsLeft, withIcon: false);
}
