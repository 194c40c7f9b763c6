/*
 * Reports the progress of daily missions and of the pass, from a mission being added or a tier
 * unlocked to the reward being collected. The mission events share CreateBaseMissionEventParams,
 * and completed and collected ones go through TrackPlayed, which adds the number of matches seen.
 * Both tier events take their parameters from GetTierEventParams, so an unlock and its collection
 * can be matched by the same keys. Nothing is stored or counted here.
 */
using Events = Tumbloo.AnalyticsKeys.Events;
using Mission = System.Collections.Generic.KeyValuePair<Tumbloo.MissionKey, Tumbloo.DailyMissionsManager.MissionProgress>;

namespace Tumbloo;

public sealed partial class AnalyticsController
{
    public void OnMissionChestAvailable(EngagementChestData chest) => Track(Events.MissionChestAvailable, new() { ["chest_type"] = chest.chestId });

    public void GlubPassScreenShown(bool hasUnclaimed) => Track(Events.GlubPassScreenShown, new() { ["alert_activated"] = hasUnclaimed });

    public void GlubPassTierUnlocked(int tierNumber, int bpRequired, string rewardType, int rewardAmount, bool isPremium) =>
        Track(Events.GlubPassTierUnlocked, GetTierEventParams(tierNumber, bpRequired, rewardType, rewardAmount, isPremium));

    public void GlubPassTierCollected(int tierNumber, int bpRequired, string rewardType, int rewardAmount, bool isPremium) =>
        Track(Events.GlubPassTierCollected, GetTierEventParams(tierNumber, bpRequired, rewardType, rewardAmount, isPremium));

    public void GlubPassPopupShown(string from) => Track(Events.GlubPassPopupShown, new() { ["from"] = from });

    public void GlubPassPopupPressed(string result, string from) => Track(Events.GlubPassPopupPressed, new() { ["from"] = from, ["result"] = result });

    public void OnMissionAdded(Mission mission, bool isGlubPass, int goalProgress) =>
        Track(Events.MissionAdded, CreateBaseMissionEventParams(mission, isGlubPass, goalProgress));

    public void OnMissionCompleted(Mission mission, bool isGlubPass, int goalProgress) =>
        TrackPlayed(Events.MissionCompleted, mission, isGlubPass, goalProgress);

    public void OnMissionCollected(Mission mission, bool isGlubPass, int goalProgress) =>
        TrackPlayed(Events.MissionCollected, mission, isGlubPass, goalProgress);

    /// <summary>
    /// A newly added mission does not come through here, so its event has no games_played. Adding
    /// the key is possible because the base method returns a new map on each call.
    /// </summary>
    static void TrackPlayed(string eventName, Mission mission, bool isGlubPass, int goalProgress)
    {
        var parameters = CreateBaseMissionEventParams(mission, isGlubPass, goalProgress);
        parameters["games_played"] = mission.Value.matchesSeen;
        Track(eventName, parameters);
    }

    static Dictionary<string, object?> CreateBaseMissionEventParams(Mission mission, bool isGlubPass, int goalProgress)
    {
        // Some missions are not tied to a race, and then the key gives Undefined. The description
        // is the bare goal in that case, such as "5", and otherwise the race's enum name and the
        // goal, joined by a colon.
        var race = mission.Key.GetGlubRaceIDFromKeyValue();
        return new()
        {
            ["mission_type"] = mission.Key.GetDailyMissionIdFromKeyValue().ToString(),
            ["mission_type_description"] = race == GlubRaceID.Undefined ? $"{goalProgress}" : $"{race}:{goalProgress}",
            ["reward_type"] = CurrencyId(mission.Value.rewardCurrency),
            ["scale"] = mission.Value.goalType.ToString(),
            ["glubpass"] = isGlubPass,
        };
    }

    /// <summary>
    /// The glubpass key is a text here, "premium" or "free", whereas the mission events send a
    /// boolean under the same name. Keep that in mind when changing either.
    /// </summary>
    static Dictionary<string, object?> GetTierEventParams(int tierNumber, int bpRequired, string rewardType, int rewardAmount, bool isPremium) => new()
    {
        ["tier_number"] = tierNumber,
        ["bp_required"] = bpRequired,
        ["reward_type"] = rewardType,
        ["reward_amount"] = rewardAmount,
        ["glubpass"] = isPremium ? "premium" : "free",
    };
}
