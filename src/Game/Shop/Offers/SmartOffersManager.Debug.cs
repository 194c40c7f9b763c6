/*
 * Lets developers list, buy, reset and inject offers through the same records and evaluation that
 * players get. Each change is made to the stored records or the offer list first and takes effect
 * in EvaluateOffersStatus, which must therefore come last. Without a server package there is no
 * list to work on, so listing, buying and injecting stop early.
 */
namespace Tumbloo;

// For developers.
public sealed partial class SmartOffersManager
{
    const string NoOffers = "Offers disable due no inet connection at startup";

    public void DebugLogAllOffers()
    {
        if (RefuseWhileDisabled()) return;
        EvaluateOffersStatus();
        if (Offers.Count == 0) LogChannels.Offers.Write("No offers to show!");
        foreach (var record in Records)
        {
            // A record can outlive its offer while its time still runs; then only the record's own
            // values are filled in.
            var offer = Find(record.OfferId);
            LogChannels.Offers.Write($"{record}, ProductId: {offer?.product_id}, Conditions: {offer?.PrintConditions()}, "
                + $"First Triggers: {offer?.PrintFirstTriggers()}, Content: {offer?.PrintContent(analyticsTrack: false)}");
        }
    }

    /// <summary>Buys the first offer as a player would.</summary>
    public void DebugCurrentOfferPurchase()
    {
        if (RefuseWhileDisabled()) return;
        if (m_currentActiveOffers is [var offer, ..])
            Buy(offer, AnalyticsKeys.PurchaseOrigins.OfferDebug, answer => LogChannels.Offers.Write($"{offer}: {answer}"));
        else
            LogChannels.Offers.Warn("No active offers! Add a debug one if needed");
    }

    public void DebugResetLocalOffersData()
    {
        // Expired records go too, so offers already bought can be made again. The match count must
        // be 0 before the evaluation, or it would look only at the cached offers, which are now
        // empty.
        Records.Clear();
        CachedActiveOffers.Clear();
        MatchesWithoutNewOffers = 0;
        EvaluateOffersStatus();
    }

    /// <summary>Makes an offer that holds a bit of everything that the player can have now, for whoever works on its looks.</summary>
    public void AddDebugOffer()
    {
        if (RefuseWhileDisabled()) return;
        var offer = new OnlineOffer
        {
            id = "debug_offer_1",
            title = OnlineLocalizedString.FromUnlocalized("debug"),
            body = OnlineLocalizedString.FromUnlocalized("description"),
            layout = "layout1",
            background = "back 1",
            product_id = "offer5",
            offer_duration_seconds = 50000,
            priority = 5,
            value_label = 3,
            offer_type = "what_type",
            particles_id = "bright_ones",
            text_color_title = "66AABB",
            text_color_description = "55BB77",
            text_color_items = "123456",
            content =
            [
                new() { id = "coins", amount = 15 }, new() { id = "artefact_Levitate", amount = 1 }, new() { id = "artefact_shards_Levitate", amount = 5 },
            ],
        };
        // Each item is tried alone, because a single one that the player can't have would make
        // AreRewardsAvailableForProfile turn down the whole offer.
        offer.content.RemoveAll(item => OnlineReward.ToGameReward([item], null).CanGiveFullReward() != Reward.RewardAvailabilityStatus.CAN_GIVE);
        RefreshOfferData(offer);
        EvaluateOffersStatus();
    }

    /// <summary>Adds an offer in the place of an older one, which gives it another chance.</summary>
    public void RefreshOfferData(OnlineOffer offer)
    {
        if (IsDisabled()) return;
        Offers.RemoveAll(old => old.id == offer.id);
        Offers.Add(offer);
        // Without a record, the next evaluation makes one. An existing record leaves Expired,
        // which UpdateRecords would otherwise skip, and loses its old end, which would expire it
        // again. ActivationTime stays, so the offer isn't announced as new.
        if (GetOfferStoredData(offer.id) is not { } record) return;
        record.Priority = Math.Max(record.Priority, offer.priority);
        (record.Status, record.ExpirationTime) = (SmartOfferStatus.NotReached, 0);
    }

    bool RefuseWhileDisabled()
    {
        if (IsDisabled()) LogChannels.Offers.Error(NoOffers);
        return IsDisabled();
    }
}
