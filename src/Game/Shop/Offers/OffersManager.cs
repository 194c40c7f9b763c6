namespace Tumbloo;

/// <summary>
/// Makes two offers of the game's own: now and then a race better than the player's best for a limited time, and one in each world
/// that stays until it is bought.
/// </summary>
public sealed partial class OffersManager
{
    const string m_preferencesKey = "offersProgress";
    const string m_totalOffersReceivedKey = "totalOffersReceived";

    public static OffersManager instance => Runtime.Current.Managers.Find<OffersManager>() ?? Begin();

    public OffersProgress progress => StoredRecord.Read<OffersProgress>(m_preferencesKey) ?? new();

    static MetagameInfo Meta => MetagameInfo.Instance;

    static PlayerProgressManager PlayerProgress => Meta.PlayerProgress;

    static DateTimeOffset Now => Runtime.Current.Clock.LocalNow;

    public bool IsTimedOfferActive() => GetTimedOffer().IsActive;

    public bool IsWorldOfferActive() => GetWorldOffer().IsActive;

    /// <summary>A copy; it may be over.</summary>
    public TimedOffer GetTimedOffer() => progress.timedOffer;

    /// <summary>A copy; it may be over.</summary>
    public WorldOffer GetWorldOffer() => progress.worldOffer;

    public bool AnyOffersActive() => IsTimedOfferActive() || IsWorldOfferActive();

    public bool IsGlubOfferActive(GlubRaceID race) => GetTimedOffer() is { IsActive: true } offer && offer.glubRaceId == race;

    public GlubRaceID GetCurrentOfferGlub() => GetTimedOffer() is { IsActive: true } offer ? offer.glubRaceId : GlubRaceID.Origin;

    public int GetTotalOffersReceived() => Runtime.Current.Preferences.ReadInt(m_totalOffersReceivedKey);

    /// <summary>Ends what is over, and counts down to the stored end of the rest. Harmless at any moment.</summary>
    public void Initialize()
    {
        if (IsTimedOfferActive()) ValidateTimedOffer();
        if (IsWorldOfferActive()) ValidateWorldOffer();
    }

    public void ScheduleLocalNotifications()
    {
        if (GetTimedOffer() is not { IsActive: true } offer) return;
        var notifications = NotificationsManager.Instance;
        notifications.CancelLocalNotification(LocalNotificationsId.TimedOfferReset);
        var seconds = Math.Floor(offer.SecondsLeft()) - (Temp.Settings.Offers.timed?.prematurityNotificationsOffset.secondsValue ?? 0);
        if (seconds > 0) notifications.ScheduleLocalNotification(LocalNotificationsId.TimedOfferReset, (float)seconds);
    }

    /// <summary>In the frame in which the player gets the goods. Whatever it changes is stored with them.</summary>
    public void OnOfferSold(PurchaseOrder order)
    {
        if (order.from == AnalyticsKeys.PurchaseOrigins.OfferPopup) IncrementKey(PreferenceKeys.OffersPurchased);
        if (order.kind == PurchaseKind.TimedOffer && IsStillThere(GetTimedOffer())) EventManager.Instance.Raise(new TimedOfferBought());
        if (order.kind == PurchaseKind.WorldOffer && IsStillThere(GetWorldOffer())) EventManager.Instance.Raise(new WorldOfferBought());

        // A store may deliver so late that there is another offer by now. Earlier versions only noted the product.
        bool IsStillThere(LocalOffer offer) => order.offerId == "" ? offer.gameItemId == order.gameItemId : offer.Id == order.offerId;
    }

    public void ClearTimedOffer()
    {
        if (!IsTimedOfferActive()) return;
        TimersManager.Instance.StopTimer(TimerId.TimedOfferExpire);
        Change(record => record.timedOffer = new());
        EventManager.Instance.Raise(new TimedOfferCleared());
    }

    public void ClearWorldOffer()
    {
        if (!IsWorldOfferActive()) return;
        Change(record => record.worldOffer = new());
        EventManager.Instance.Raise(new WorldOfferCleared());
    }

    /// <summary>Makes one, if a race can be found for it.</summary>
    public void CreateTimedOffer()
    {
        if (ChooseGlubRarity() is not { haveResult: true } found) return;
        if (ChooseOfferGlubRace(GetWeights(found.rarity)) is not { valid: true } drawn) return;
        if (Temp.Settings.Offers.TimedOffer(found.rarity) is not { } row) return;
        LogChannels.Offers.Write($"chose {drawn.glubRace}");
        Change(record => record.timedOffer = new(Now.AddSeconds(Temp.Settings.Offers.timed!.duration.secondsValue))
        {
            gameItemId = row.gameItemId,
            glubRaceId = drawn.glubRace,
            currencyType = Enum.Parse<CurrencyType>(row.currencyType),
            currencyAmount = row.currencyAmount,
        });
        ValidateTimedOffer();
        IncrementKey(m_totalOffersReceivedKey);
        ScheduleLocalNotifications();
    }

    /// <summary>Makes the offer of a world, in place of the one there was. If all races of its rarity are the player's, it holds a better one.</summary>
    public void RefreshWorldOffer(WorldID world)
    {
        ClearWorldOffer();
        if (Temp.Settings.Offers.WorldOffer(world) is not { } row) return;
        if (FindLockedRarity(Enum.Parse<GlubRarity>(row.glubRarity)) is not { } rarity) return;
        Change(record =>
        {
            record.worldOffer = new()
            {
                gameItemId = row.gameItemId,
                worldId = world,
                glubRarity = rarity,
                currencyType = Enum.Parse<CurrencyType>(row.currencyType),
                currencyAmount = row.currencyAmount,
            };
            record.worldOffersShown.Add(world);
        });
        EventManager.Instance.Raise(new WorldOfferRefreshed());
        IncrementKey(m_totalOffersReceivedKey);
    }

    /// <summary>One better than the best race that the player has, if any is left there or above.</summary>
    public RarityResult ChooseGlubRarity()
    {
        var best = PlayerProgress.GetMaxUnlockedGlubRarity();
        LogChannels.Offers.Write($"initial offer rarity {best}");
        var next = FindLockedRarity(best < GlubRarity.Absolute ? best + 1 : best);
        LogChannels.Offers.Write($"increasing rarity to {next}");
        return new(next ?? default, next != null);
    }

    public IReadOnlyDictionary<GlubRaceID, int> GetWeights(GlubRarity rarity)
    {
        var weights = Temp.Settings.Offers.GlubsWeights(rarity);
        LogChannels.Offers.Write($"weights: {string.Join(',', weights.Select(entry => $"{entry.Key}:{entry.Value}"))}");
        return weights;
    }

    /// <summary>A single draw: whoever hits a race of the player's gets no offer this time.</summary>
    public GlubRaceResult ChooseOfferGlubRace(IReadOnlyDictionary<GlubRaceID, int> weights)
    {
        if (weights.Count == 0) return default;
        var race = Helper.Distribution.GetRandomButWeight(weights);
        return new(race, valid: !PlayerProgress.IsGlubUnlocked(race));
    }

    static OffersManager Begin()
    {
        var manager = Runtime.Current.Managers.Get<OffersManager>();
        manager.Initialize();
        if (manager.IsTimedOfferActive()) manager.Change(record => record.timedOffer.popupShown = false);
        var events = EventManager.Instance;
        events.AddListener<WorldUnlocked>(unlocked => manager.OnWorldUnlocked(unlocked.worldId));
        events.AddListener<MatchPlayed>(manager.OnMatchPlayed);
        events.AddListener<GlubUnlocked>(unlocked => manager.OnGlubUnlocked(unlocked.glubRaceId));
        events.AddListener<TimedOfferBought>(_ => manager.ClearTimedOffer());
        events.AddListener<WorldOfferBought>(_ => manager.ClearWorldOffer());
        events.AddListener<TimerFired>(fired =>
        {
            if (fired.timerId == TimerId.TimedOfferExpire) manager.ClearTimedOffer();
        });
        events.AddListener<TimedOfferPopupShown>(_ => manager.Change(record => record.timedOffer.popupShown = true));
        events.AddListener<WorldOfferPopupShown>(_ => manager.Change(record => record.worldOffer.popupShown = true));
        return manager;
    }

    static void IncrementKey(string key) => Runtime.Current.Preferences.WriteInt(key, Runtime.Current.Preferences.ReadInt(key) + 1);

    /// <summary>The first from this one up of which the player lacks a race.</summary>
    static GlubRarity? FindLockedRarity(GlubRarity from) =>
        Enum.GetValues<GlubRarity>().Where(rarity => rarity >= from && !PlayerProgress.AreAllGlubsUnlocked(rarity))
            .Select(rarity => (GlubRarity?)rarity).FirstOrDefault();

    void Change(Action<OffersProgress> change)
    {
        var record = progress;
        change(record);
        StoredRecord.Write(m_preferencesKey, record);
    }

    void ValidateTimedOffer()
    {
        var (offer, longest) = (GetTimedOffer(), Temp.Settings.Offers.timed?.duration.secondsValue ?? 0);
        // After the clock was set back it would keep its place for ever.
        if (offer.SecondsLeft() > longest) Change(record => record.timedOffer.resetTime = StoredTime.Write(Now.AddSeconds(longest)));
        if (offer.SecondsLeft() <= 0 || PlayerProgress.IsGlubUnlocked(offer.glubRaceId)) ClearTimedOffer();
        else TimersManager.Instance.SetupTimer(TimerId.TimedOfferExpire, (float)GetTimedOffer().SecondsLeft());
    }

    void ValidateWorldOffer()
    {
        if (PlayerProgress.AreAllGlubsUnlocked(GetWorldOffer().glubRarity)) ClearWorldOffer();
    }

    void OnMatchPlayed(MatchPlayed match)
    {
        if (!match.isTutorial && !IsTimedOfferActive()) CountMatch();

        var world = Meta.GetSelectedWorldId();
        var record = progress;
        if (Temp.Settings.Offers.WorldOffer(world) is { } row && record.worldOffer.worldId < world && !record.worldOffersShown.Contains(world)
            && WorldProgress.GetCurrentWorldInfo().currentProgress >= row.milestonePercentage) RefreshWorldOffer(world);
    }

    void CountMatch()
    {
        Change(record => record.timedOffer.matchesPlayed++);
        if (Temp.Settings.Offers.timed is not { } settings) return;
        if (Meta.matchesPlayed == settings.matchesBeforeFirstAppearance || GetTimedOffer().matchesPlayed >= settings.matchesBeforeEachNextAppearance)
            CreateTimedOffer();
    }

    void OnWorldUnlocked(WorldID world)
    {
        if (Temp.Settings.Offers.WorldOffer(world) is { milestonePercentage: <= 0.0001f }) RefreshWorldOffer(world);
    }

    void OnGlubUnlocked(GlubRaceID race)
    {
        if (IsGlubOfferActive(race)) ClearTimedOffer();
        if (GetWorldOffer() is { IsActive: true } offer && Meta.GlubsData.GetGlubRarity(race) == offer.glubRarity
            && PlayerProgress.AreAllGlubsUnlocked(offer.glubRarity)) RefreshWorldOffer(offer.worldId);
    }

    public readonly record struct RarityResult(GlubRarity rarity, bool haveResult);

    public readonly record struct GlubRaceResult(GlubRaceID glubRace, bool valid);
}
