/*
 * Replaces each "glub_spec_" reward of a server offer with a concrete race, drawn by weight from
 * those the player lacks, and keeps the draw in the offer's stored data so that later checks can
 * reuse it.
 */
namespace Tumbloo;

/// <summary>Decides which races stand behind "a race of this rarity" in an offer of the server.</summary>
public static class OffersRandomRewardHelper
{
    /// <summary>Decides once for each offer.</summary>
    public static void CheckRandomRewards(OnlineOffer offer)
    {
        if (SmartOffersManager.Instance.GetOfferStoredData(offer.id) is not { } stored) return;
        // Null counts as zero. Only the counts are compared, so a stored list of another length is
        // drawn anew as a whole.
        if (OnlineReward.SpecificRandomRewardCount(offer.content) != (stored.DecidedGlubRaces?.Count ?? 0)) DecideRandomSpecificRewards(offer, stored);
    }

    public static void DecideRandomSpecificRewards(OnlineOffer offer, SmartOfferData storedData)
    {
        var decided = new List<GlubRaceID>();
        foreach (var reward in offer.content)
        {
            // Passing what is already decided keeps two rewards of one rarity from getting the
            // same race. A failed draw adds nothing, so positions needn't match those in the
            // content.
            if (OnlineReward.IsOfRarity(reward.id, "glub_spec_", out var rarity) && ResolveRandomReward(rarity, decided) is { valid: true } result)
                decided.Add(result.glubRace);
        }

        // Set before saving and notifying, so that both find the new list.
        storedData.DecidedGlubRaces = decided;
        SmartOffersManager.Instance.SaveStatus();
        SmartOffersManager.Instance.OnSpecificRewardsDecided();
    }

    /// <summary>A race that the player lacks.</summary>
    public static GlubRaceResult ResolveRandomReward(GlubRarity rarity, IReadOnlyCollection<GlubRaceID> alreadyDecided)
    {
        var candidates = Temp.Settings.Offers.GlubsWeights(rarity)
            .Where(entry => !MetagameInfo.Instance.PlayerProgress.IsGlubUnlocked(entry.Key) && !alreadyDecided.Contains(entry.Key)).ToList();
        // The default has valid false; its race means nothing then.
        return candidates.Count == 0 ? default : new(Helper.Distribution.GetRandomButWeight(candidates), valid: true);
    }

    public readonly record struct GlubRaceResult(GlubRaceID glubRace, bool valid);
}
