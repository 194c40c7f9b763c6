/*
 * Keeps one stored record per offer and derives from the records the short list of offers that the
 * player sees. Server packages, unlocks, upgrades, matches and the expiry timer all lead to
 * EvaluateOffersStatus. It normally updates each record's status and then hands out the places in
 * order; for some matches after a purchase it only keeps the cached offers that still hold. Either
 * way it then collects the offered races, saves, arms the timer and tells the subscribers. The
 * getters mostly answer from the last evaluation.
 */
namespace Tumbloo;

/// <summary>Decides which of the server's offers this player sees, and remembers what became of each.</summary>
public sealed partial class SmartOffersManager : Singleton<SmartOffersManager>
{
    readonly SmartOfferConditionsLogic m_conditionsLogic = new();
    /// <summary>
    /// In order of rank and refilled by each evaluation. GetAllCurrentActiveOffers hands out this
    /// very list, so whoever holds on to it sees it change.
    /// </summary>
    readonly List<OnlineOffer> m_currentActiveOffers = [];
    readonly List<Action> m_offersUpdateActions = [];
    readonly HashSet<GlubRaceID> m_glubsOfferedInOffers = [];
    readonly HashSet<GlubRaceID> m_glubsOfferedInOffersTopPriority = [];

    /// <summary>None before the server's package arrived: then there are no offers.</summary>
    OnlineConfig? m_currentConfig;
    bool m_isListening;

    /// <summary>Whether any race is for sale now.</summary>
    public bool HasGlubOffered => m_glubsOfferedInOffers.Count > 0;

    static PlayerProgressManager Progress => MetagameInfo.Instance.PlayerProgress;

    static KModules.GameConfiguration.ConfigLoader.General General => Temp.Settings.general!;

    // The lists of the progress itself: whoever saves it saves them.

    static List<SmartOfferData> Records => Progress.GetCurrentOffersStatus();

    /// <summary>
    /// The ids of the active offers, stored so that the same ones can be restored after a restart
    /// while MatchesWithoutNewOffers is above 0.
    /// </summary>
    static List<string> CachedActiveOffers => Progress.GetCachedActiveOffers();

    /// <summary>For so many matches after a purchase, no other offer takes the place of the one that was sold.</summary>
    static int MatchesWithoutNewOffers
    {
        get => Progress.GetCurrentCachedOffersMatches();
        set => Progress.UpdateCurrentOffersStatus(Records, CachedActiveOffers, value);
    }

    /// <summary>
    /// Without a package this is a new empty list at each call, and anything added to it would be
    /// lost; RefreshOfferData checks IsDisabled first for that reason.
    /// </summary>
    List<OnlineOffer> Offers => m_currentConfig?.GetOffers() ?? [];

    public void Init()
    {
        // The game boots again after some tutorial matches.
        if (m_isListening) return;
        m_isListening = true;
        var events = EventManager.Instance;
        events.AddListener<GlubUnlocked>(OnGlubUnlocked);
        events.AddListener<GlubUpgraded>(OnGlubUpgraded);
        events.AddListener<TimerFired>(OnTimerFired);
        events.AddListener<MatchPlayed>(OnMatchPlayed);
    }

    /// <summary>Takes the offers of the server's newest package.</summary>
    public IEnumerator<Wait> UpdateConfigRoutine()
    {
        var online = OnlineController.Instance;
        // The package in use stays until a newer one is there. As this is an iterator, nothing
        // here runs before the caller takes the first step.
        if (online.HasUpdatedConfig || m_currentConfig == null) m_currentConfig = online.GetOnlineConfig();
        if (m_currentConfig == null) LogChannels.Offers.Warn("No current config from OnlineController!! Offers disabled");
        else ValidateOffersData();
        yield break;
    }

    public bool IsDisabled() => m_currentConfig == null;

    /// <summary>Tells whoever shows offers that they changed.</summary>
    public void SubscribeToOffersUpdate(Action action)
    {
        if (m_offersUpdateActions.Contains(action)) LogChannels.Offers.Error("Action already subscribed!");
        else m_offersUpdateActions.Add(action);
    }

    public void UnsubscribeToOffersUpdate(Action action)
    {
        // Delegates are equal if they have the same target and method, so a method of the same
        // object is found again, but a lambda must be kept and passed as the same instance.
        if (!m_offersUpdateActions.Remove(action)) LogChannels.Offers.Error("Action wasn't subscribed!");
    }

    /// <summary>Looks at everything anew. Harmless at any moment.</summary>
    public void EvaluateOffersStatus()
    {
        if (IsDisabled()) return;
        // During the matches after a purchase the records are not evaluated anew, so neither
        // conditions nor triggers are asked and no place is given away.
        if (MatchesWithoutNewOffers > 0) SetActiveCachedOffers();
        else
        {
            UpdateRecords();
            SortAllOffers();
        }

        CacheOfferedGlubs();
        SaveStatus();
        ArmExpiry();
        // The copy lets an action subscribe or unsubscribe while the loop runs. An action that
        // evaluates again, for instance through GetCurrentFirstActiveOffer, comes back here before
        // it returns.
        foreach (var action in m_offersUpdateActions.ToArray()) action();
    }

    /// <param name="forPopup">Only one that is due to be shown by itself.</param>
    public OnlineOffer? GetCurrentFirstActiveOffer(bool forPopup)
    {
        if (!IsProductListAvailable()) return null;
        EvaluateOffersStatus();
        if (!forPopup) return m_currentActiveOffers.FirstOrDefault();
        // Takes the first match in the order that SortAllOffers left in the records, so the
        // best-ranked offer that is due wins.
        if (Records.Find(IsDue) is not { } due)
        {
            LogChannels.Offers.Write("No active offers eligible to show on popUps!");
            return null;
        }

        var offer = FindActive(due.OfferId);
        if (offer == null) LogChannels.Offers.Error("No active offers eligible to show on popUps cached on offers! This is bad!!");
        return offer;

        // MustCheckMatches is false until the first popup, so a new offer needn't wait for
        // matches. After that, with offerPopupShowMatchFrame at 5, five matches have to pass
        // between popups.
        static bool IsDue(SmartOfferData record) => record.Status == SmartOfferStatus.Active && record.WasShownTotalAmount <= General.offerPopupShownLimit
            && (!record.MustCheckMatches || record.WasShownMatchesAgoAmount >= General.offerPopupShowMatchFrame);
    }

    public void OnPopUpOfferShown(string offerId)
    {
        if (GetOfferStoredData(offerId) is not { } record)
        {
            LogChannels.Offers.Error($"Trying to set an offer as popup shown and it doesn't exists on status map! offer: {offerId}");
            return;
        }

        // Both counters belong to this record: the total only grows here, while the matches since
        // the last popup start again from 0 and are counted up by OnMatchPlayed.
        record.WasShownTotalAmount++;
        (record.MustCheckMatches, record.WasShownMatchesAgoAmount) = (true, 0);
        SaveStatus();
    }

    public bool IsProductListAvailable()
    {
        var products = ShopManager.Instance.VerifiedProductList;
        if (products == null) LogChannels.Offers.Error("No verifiedProductList initialized from ShopModule when trying to get active offers");
        // A missing list is logged as an error, an empty one is not; both mean that nothing can be
        // sold.
        return products is { Count: > 0 };
    }

    public bool HasActiveOffers() => IsProductListAvailable() && m_currentActiveOffers.Count > 0;

    /// <summary>None without a store that could sell them.</summary>
    public IReadOnlyList<OnlineOffer>? GetAllCurrentActiveOffers() => IsProductListAvailable() ? m_currentActiveOffers : null;

    /// <summary>0 for an offer that stays, -1 for one that nobody knows.</summary>
    public float SecondsLeftOnOffer(string offerId) => GetOfferStoredData(offerId)?.SecondsLeft() ?? -1;

    /// <summary>
    /// Gives the stored record itself, so a change to it is a change to the progress.
    /// </summary>
    public SmartOfferData? GetOfferStoredData(string offerId) => Records.Find(record => record.OfferId == offerId);

    public bool IsAValidOffer(string offerId) => FindActive(offerId) != null;

    /// <summary>Whether the player can have all of it, and it is something that the game knows.</summary>
    public bool AreRewardsAvailableForProfile(OnlineOffer offer)
    {
        var goods = OnlineReward.ToGameReward(offer.content, null);
        // An offer without content of its own still counts if the store's pack for its product has
        // items in it.
        var isSomething = !goods.IsEmpty || ShopManager.Instance.GetRewardPack(offer.product_id) is { itemsInPack.Count: > 0 };
        if (isSomething && OnlineReward.AreKnown(offer.content) && goods.CanGiveFullReward() == Reward.RewardAvailabilityStatus.CAN_GIVE) return true;
        LogChannels.Offers.Write($"No fitting offer content! {offer.PrintContent(analyticsTrack: false)}");
        return false;
    }

    public void OnSpecificRewardsDecided() => CacheOfferedGlubs();

    public IReadOnlySet<GlubRaceID> GetAllOfferedGlubs(bool onlyHighestPriority) =>
        onlyHighestPriority ? m_glubsOfferedInOffersTopPriority : m_glubsOfferedInOffers;

    public bool IsGlubOffered(GlubRaceID race) => m_glubsOfferedInOffers.Contains(race);

    /// <summary>
    /// Origin stands for no race on offer; HasGlubOffered tells that apart from Origin being drawn.
    /// </summary>
    public GlubRaceID GetRandomOfferedGlub() => m_glubsOfferedInOffersTopPriority.Count == 0
        ? GlubRaceID.Origin
        : m_glubsOfferedInOffersTopPriority.ElementAt(Game.Random.Range(0, m_glubsOfferedInOffersTopPriority.Count));

    public void SaveStatus() => Progress.UpdateCurrentOffersStatus(Records, CachedActiveOffers, MatchesWithoutNewOffers);

    OnlineOffer? Find(string offerId) => Offers.Find(offer => offer.id == offerId);

    OnlineOffer? FindActive(string offerId) => m_currentActiveOffers.Find(offer => offer.id == offerId);

    /// <summary>Forgets what the server no longer offers, except for how long a running offer lasts: it may come back.</summary>
    void ValidateOffersData()
    {
        // An offer gone from the package keeps its record only while Active and with an end.
        // Staged and expired records go, so an id that comes back later starts afresh.
        Records.RemoveAll(record => Find(record.OfferId) == null && (record.Status != SmartOfferStatus.Active || record.ExpirationTime == 0));
        CachedActiveOffers.RemoveAll(id => Find(id) == null);
        EvaluateOffersStatus();
    }

    void UpdateRecords()
    {
        foreach (var offer in Offers)
        {
            var record = GetOfferStoredData(offer.id);
            if (offer.priority < 0 || !AreRewardsAvailableForProfile(offer))
            {
                // Removed rather than expired: once the priority is 0 or more and the player can
                // have the goods, the offer gets a new record.
                if (record != null) Records.Remove(record);
                continue;
            }

            // A new record starts out as Expired, so it must not reach the check below, which
            // would end it at once. GetStatus takes that value as never made, and the triggers
            // decide.
            if (record == null) Records.Add(record = new() { OfferId = offer.id });
            else if (record.Status == SmartOfferStatus.Expired || !record.IsTimeAvailable())
            {
                record.Expire();
                continue;
            }

            // Staged comes back as Active here, so each evaluation lets waiting offers compete for
            // the places again.
            record.Status = m_conditionsLogic.GetStatus(offer, record);
            (record.Priority, record.Type) = (offer.priority, offer.offer_type ?? "");
        }
    }

    /// <summary>Gives the few places to those that come first.</summary>
    void SortAllOffers()
    {
        m_currentActiveOffers.Clear();
        CachedActiveOffers.Clear();
        // Places go to whoever comes first in the loop below, so the order must be settled before
        // it. With maxOffersTotal at 3 and five active records, the first three keep their status
        // and the other two become Staged.
        Records.Sort(new SmartOfferComparer());
        foreach (var record in Records.Where(record => record.Status == SmartOfferStatus.Active))
        {
            if (m_currentActiveOffers.Count >= General.maxOffersTotal)
            {
                record.Status = SmartOfferStatus.Staged;
                continue;
            }

            // The record of a running offer that the package lacks stays Active but takes no
            // place.
            if (Find(record.OfferId) is not { } offer) continue;
            if (!string.IsNullOrEmpty(offer.offer_type)
                && m_currentActiveOffers.Count(active => active.offer_type == offer.offer_type) >= General.maxOffersPerType)
            {
                record.Status = SmartOfferStatus.Staged;
                continue;
            }

            m_currentActiveOffers.Add(offer);
            CachedActiveOffers.Add(offer.id);
            // Only for offers that got a place, so the time of a staged offer that was never shown
            // doesn't start to run.
            Begin(offer, record);
        }
    }

    static void Begin(OnlineOffer offer, SmartOfferData record)
    {
        // long.MaxValue marks an offer that was never shown. Begin runs at each evaluation, and
        // this check keeps the announcement to the first.
        if (record.ActivationTime == long.MaxValue)
        {
            LogChannels.Offers.Write($"NEW OFFER AVAILABLE!: {record}");
            record.ActivationTime = SmartOfferData.Now;
            AnalyticsController.Instance.OnOfferAvailable(offer);
            OnlineController.Instance.OnOfferShown(offer);
        }

        if (offer.offer_duration_seconds <= 0) return;
        // Later than that only after the clock was set back.
        var latest = SmartOfferData.Now + offer.offer_duration_seconds;
        // With a duration of 600, an offer begun at 1000 ends at 1600. At 1200 the latest end
        // would be 1800, so 1600 stays; if the clock is put back to 700, the end moves to 1300.
        record.ExpirationTime = record.ExpirationTime == 0 ? latest : Math.Min(record.ExpirationTime, latest);
    }

    /// <summary>After a purchase, those that were there stay, and no others come.</summary>
    void SetActiveCachedOffers()
    {
        m_currentActiveOffers.Clear();
        // The predicate does the work as well: it fills the active list in the cached order and
        // returns true for each id to drop. Begin isn't called, so a kept offer's end stays as it
        // was.
        CachedActiveOffers.RemoveAll(id =>
        {
            if (GetOfferStoredData(id) is not { } record || Find(id) is not { } offer)
            {
                LogChannels.Offers.Error("Invalid offer on cached active list! Removing");
                return true;
            }

            if (offer.priority < 0 || record.Status == SmartOfferStatus.Expired || !record.IsTimeAvailable() || !AreRewardsAvailableForProfile(offer))
                return true;
            record.Status = SmartOfferStatus.Active;
            m_currentActiveOffers.Add(offer);
            return false;
        });
    }

    void CacheOfferedGlubs()
    {
        m_glubsOfferedInOffers.Clear();
        m_glubsOfferedInOffersTopPriority.Clear();
        var offered = m_currentActiveOffers
            .SelectMany(offer => OnlineReward.GetOfferedGlubs(offer.content, null), (offer, race) => (offer.priority, race))
            .ToList();
        m_glubsOfferedInOffers.UnionWith(offered.Select(entry => entry.race));
        // Offers without races don't count: with priority 9 for coins only, 5 for one race and 2
        // for another, the top is 5. DefaultIfEmpty keeps Max from throwing when no race is
        // offered.
        var top = offered.Select(entry => entry.priority).DefaultIfEmpty().Max();
        m_glubsOfferedInOffersTopPriority.UnionWith(offered.Where(entry => entry.priority == top).Select(entry => entry.race));
    }

    /// <summary>Counts down to the end that comes first, and has the player reminded of it.</summary>
    void ArmExpiry()
    {
        // Each active offer has a record, since both ways of filling the list go through one. An
        // end of 0 means none and is left out, or it would sort first as long past.
        var left = m_currentActiveOffers.Select(offer => GetOfferStoredData(offer.id)!.ExpirationTime).Where(end => end != 0)
            .Select(end => end - SmartOfferData.Now).Order().ToList();
        TimersManager.Instance.StopTimer(TimerId.SmartOfferExpire);
        if (left is [> 0, ..]) TimersManager.Instance.SetupTimer(TimerId.SmartOfferExpire, left[0]);

        var notifications = NotificationsManager.Instance;
        notifications.CancelLocalNotification(LocalNotificationsId.TimedOfferReset);
        var offset = Temp.Settings.Offers.timed?.prematurityNotificationsOffset.secondsValue ?? 0;
        // Takes the first end far enough away for a reminder: with 100 and 5000 seconds left and
        // an offset of 600, it is due in 4400. Find gives 0 when nothing fits, which leads to the
        // else branch.
        if (left.Find(seconds => seconds - offset >= 1) is > 0 and var seconds)
            notifications.ScheduleLocalNotification(LocalNotificationsId.TimedOfferReset, MathF.Floor(seconds - offset));
        // The game's own offer has the same reminder.
        else OffersManager.instance.ScheduleLocalNotifications();
    }

    void OnGlubUnlocked(GlubUnlocked unlocked)
    {
        // Must come before the evaluation, or an offer triggered by opening this race would miss
        // it.
        m_conditionsLogic.UpdateUnlockedGlubList(unlocked.glubRaceId);
        EvaluateOffersStatus();
    }

    void OnGlubUpgraded(GlubUpgraded upgraded) => EvaluateOffersStatus();

    void OnTimerFired(TimerFired fired)
    {
        if (fired.timerId == TimerId.SmartOfferExpire) EvaluateOffersStatus();
    }

    void OnMatchPlayed(MatchPlayed match)
    {
        if (IsDisabled()) return;
        // Counted down before the evaluation, so the match that brings it from 1 to 0 already lets
        // new offers in.
        MatchesWithoutNewOffers = Math.Max(0, MatchesWithoutNewOffers - 1);
        // The word "or" joins the two statuses into one pattern, so MustCheckMatches is required
        // for both. Staged offers count matches as well.
        foreach (var record in Records.Where(record => record.MustCheckMatches && record.Status is SmartOfferStatus.Active or SmartOfferStatus.Staged))
            record.WasShownMatchesAgoAmount++;
        EvaluateOffersStatus();
    }
}
