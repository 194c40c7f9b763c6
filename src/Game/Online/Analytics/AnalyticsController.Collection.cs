/*
 * Reports what happens to glubs and artefacts. Glub events gather their parameters from the
 * metagame data, while artefact events go through TrackArtefact, which extends the common
 * parameters from ArtefactManager. Both look up state during the call, so it matters whether a
 * change is stored before or after reporting it.
 */
using Events = Tumbloo.AnalyticsKeys.Events;
using User = Tumbloo.AnalyticsKeys.User;

namespace Tumbloo;

public sealed partial class AnalyticsController
{
    /// <summary>
    /// Each call adds 1 to the user's count, so it belongs once to each unlock.
    /// </summary>
    public void OnGlubUnlocked(GlubRaceID glubRaceId, string reason)
    {
        IncrementPrefsInt(User.GlubsUnlocked, 1);
        var glubs = MetagameInfo.Instance.GlubsData;
        Track(Events.GlubsGlubUnlocked, new()
        {
            ["glub_id"] = GlubId(glubRaceId),
            ["rarity"] = glubs.GetGlubRarity(glubRaceId),
            ["reason"] = reason,
            ["class"] = glubs.GetArtefactStats(glubRaceId, -1, false, false).tribe,
        });
    }

    public void OnGlubSelected(GlubRaceID glubRaceId) => Track(Events.GlubsGlubSelected, new() { ["glub_id"] = GlubId(glubRaceId) });

    /// <summary>
    /// The level is read from the player's progress, not passed in, so the new level must be stored
    /// there first. It is sent as stored, with nothing added.
    /// </summary>
    public void OnGlubUpgraded(GlubRaceID glubRaceId)
    {
        var glubs = MetagameInfo.Instance.GlubsData;
        // Without mastery info both ranks are sent as 0.
        var mastery = MasteryManager.GetMasteryInfo(glubRaceId);
        var level = MetagameInfo.Instance.PlayerProgress.GetGlubLevel(glubRaceId);
        var artefacts = glubs.GetArtefactStats(glubRaceId, level, false, false);
        Track(Events.GlubsGlubUpgraded, new()
        {
            ["glub_id"] = GlubId(glubRaceId),
            ["glub_max_available_rank"] = mastery?.maxLevel ?? 0,
            ["glub_current_rank"] = mastery?.maxReachedLevel ?? 0,
            ["level"] = level,
            ["max_level"] = glubs.GetMaxLevel(glubRaceId),
            ["class"] = artefacts.tribe,
            ["available_slots"] = artefacts.unlockedPassiveSlots + artefacts.unlockedActiveSlots,
        });
    }

    public void OnArtefactUnlocked(string artefactId, string reason) => TrackArtefact(Events.ArtefactUnlocked, artefactId, ("reason", reason));

    /// <summary>Levels are reported counted from 1.</summary>
    public void OnArtefactUpgraded(string artefactId, int newLevel) =>
        TrackArtefact(Events.ArtefactUpgraded, artefactId, ("level", newLevel + 1), ("max_level", ArtefactManager.Instance.GetMaxLevel(artefactId) + 1));

    public void OnArtefactSelected(string artefactId) => TrackArtefact(Events.ArtefactSelected, artefactId);

    public void OnArtefactShardsGained(string artefactId, int value, string reason) =>
        TrackArtefact(Events.ArtefactShardsGained, artefactId, ("value", value), ("reason", reason));

    /// <summary>
    /// The level comes in counted from 0 and goes out from 1: 4 is sent as 5.
    /// </summary>
    public void OnArtefactShardsSpent(string artefactId, int value, int level) =>
        TrackArtefact(Events.ArtefactShardsSpent, artefactId, ("value", value), ("level", level + 1));

    /// <summary>
    /// The event's own values are written last, so they win over a common parameter with the same
    /// key.
    /// </summary>
    static void TrackArtefact(string eventName, string artefactId, params ReadOnlySpan<(string key, object value)> more)
    {
        var parameters = ArtefactManager.Instance.GetCommonAnalyticsParams(artefactId);
        foreach (var (key, value) in more) parameters[key] = value;
        Track(eventName, parameters);
    }
}
