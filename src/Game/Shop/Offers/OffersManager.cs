namespace Tumbloo;

/// <summary>Brings the timed offer and the offers of the worlds.</summary>
public sealed class OffersManager
{
    public static OffersManager instance => Runtime.Current.Managers.Get<OffersManager>();

    public void ScheduleLocalNotifications() =>
        NotificationsManager.Instance.CancelLocalNotification(LocalNotificationsId.TimedOfferReset);

    /// <summary>In the frame in which the player gets the goods. Whatever it changes is stored with them.</summary>
    public void OnOfferSold(PurchaseOrder order) { }

    /// <summary>A race for sale until a certain time; there is none while it names no product.</summary>
    public sealed class TimedOffer
    {
        public string? gameItemId;
        public DateTime resetTime;
        public int matchesPlayed;
        public GlubRaceID glubRaceId;
        public bool popupShown;
        public CurrencyType currencyType;
        public int currencyAmount;
    }

    /// <summary>A race of some rarity for sale, since the player came far in a world; there is none while it names no product.</summary>
    public sealed class WorldOffer
    {
        public string? gameItemId;
        public WorldID worldId;
        public GlubRarity glubRarity;
        public bool popupShown;
        public CurrencyType currencyType;
        public int currencyAmount;
    }
}
