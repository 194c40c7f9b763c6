/*
 * Works out from the player's progress which status an offer has, and ranks the stored records for
 * the limited places. SmartOffersManager first asks GetStatus about the offers whose records have
 * not expired, then sorts the records with the comparer. Conditions are tested at each call,
 * triggers only while the offer has not been made. Of the facts it tests, only the unlocked races
 * are held here, in memory; the rest is read from the progress each time.
 */
using static Tumbloo.OnlineOfferCondition;
using static Tumbloo.OnlineOfferTrigger;

namespace Tumbloo;

/// <summary>Tells whether an offer is made to this player.</summary>
public sealed class SmartOfferConditionsLogic
{
    readonly List<GlubRaceID> m_unlockedGlubs = [];

    static PlayerProgressManager Progress => MetagameInfo.Instance.PlayerProgress;

    /// <summary>Whoever has seen an offer keeps seeing it as long as its conditions hold.</summary>
    public SmartOfferStatus GetStatus(OnlineOffer offer, SmartOfferData previous)
    {
        // An empty list passes TrueForAll, so an offer without conditions goes on to its triggers.
        // NotReached replaces Active or Staged in the record, so the triggers must hold again once
        // the conditions do.
        if (!offer.conditions.TrueForAll(IsConditionAccomplished)) return SmartOfferStatus.NotReached;
        var wasMade = previous.Status is SmartOfferStatus.Active or SmartOfferStatus.Staged;
        return wasMade || offer.first_time_triggers.TrueForAll(IsTriggerAccomplished) ? SmartOfferStatus.Active : SmartOfferStatus.Available;
    }

    public bool IsConditionAccomplished(OnlineOfferCondition condition)
    {
        // A locked race is below the first level.
        var level = Progress.GetGlubLevel(condition.GetGlubRace());
        return condition.GetConditionType() switch
        {
            ConditionType.own_GLUB_glub => level >= 0,
            ConditionType.has_GLUB_glub_at_level_he_NUM => level >= condition.NUM,
            ConditionType.has_GLUB_glub_at_level_le_NUM => level <= condition.NUM,
            _ => level < 0,
        };
    }

    public bool IsTriggerAccomplished(OnlineOfferTrigger trigger)
    {
        var race = trigger.GetGlubRace();
        // Each kind yields a number to hold against NUM. For an opened race there is nothing to
        // count, so the two extremes settle the answer: with NUM at 1, int.MaxValue passes and
        // int.MinValue fails.
        return trigger.GetTriggerType() switch
        {
            TriggerType.lost_NUM_matches => Progress.GetTotalLostMatches(),
            TriggerType.played_NUM_matches => Progress.GetTotalMatches(),
            TriggerType.won_NUM_matches_GLUB_glub => Progress.GetGlubTotalWonMatches(race),
            TriggerType.lost_NUM_matches_GLUB_glub => Progress.GetGlubTotalLostMatches(race),
            TriggerType.played_NUM_matches_GLUB_glub => Progress.GetGlubTotalMatches(race),
            TriggerType.won_streak_NUM_matches => Progress.GetWinstreak(),
            TriggerType.lost_streak_NUM_matches => Progress.GetLosestreak(),
            TriggerType.opened_GLUB_glub => m_unlockedGlubs.Contains(race) ? int.MaxValue : int.MinValue,
            TriggerType.unlocked_NUM_world => (int)Progress.GetHighestUnlockedWorldId(),
            _ => Progress.GetTotalWonMatches(),
        } >= trigger.NUM;
    }

    public void UpdateUnlockedGlubList(GlubRaceID race) => m_unlockedGlubs.Add(race);
}

/// <summary>The order in which offers take the few places: those made already, the oldest and most important first.</summary>
public sealed class SmartOfferComparer : IComparer<SmartOfferData>
{
    public int Compare(SmartOfferData? x, SmartOfferData? y) => Key(x!).CompareTo(Key(y!));

    /// <summary>
    /// Tuples compare from left to right, smaller first, hence the minus signs. Two offers never
    /// made share long.MaxValue as their time, so priority 5 (as -5) goes before priority 2 (as
    /// -2).
    /// </summary>
    static (SmartOfferStatus, long, int, int, int) Key(SmartOfferData data) =>
        (data.Status, data.ActivationTime, -data.Priority, data.WasShownTotalAmount, -data.WasShownMatchesAgoAmount);
}
