/*
 * Reports the course of matches, worlds and leaderboards. A match passes through OnMatchStarted,
 * which may report a world change first, then OnMatchPlayed and OnMatchFinished, which keep the
 * stored counts of matches played and won that GetGlobalProperties reads. OnWorldCompleted looks
 * up the world that follows and reports it as unlocked, repeating a few milestones to other
 * endpoints. The leaderboard methods pass on the caller's map as it is.
 */
using ETrackingEndpoint = KModules.Analytics.AnalyticsModule.ETrackingEndpoint;
using Events = Tumbloo.AnalyticsKeys.Events;
using User = Tumbloo.AnalyticsKeys.User;

namespace Tumbloo;

public sealed partial class AnalyticsController
{
    /// <summary>Reports the world as well when it is another than in the match before.</summary>
    public void OnMatchStarted(GlubRaceID glubRaceId, string mapId, string respawnId, int playerGlubLevel, int playerMMR)
    {
        var meta = MetagameInfo.Instance;
        var world = meta.GetSelectedWorldInd();
        // Compare before the line below overwrites the stored index, or a change would never be
        // seen. With 2 stored and 3 selected, the world event goes out first and 3 is stored; the
        // next match in that world sends just the match event.
        if (meta.GetLastSelectedWorldIndex() != world) OnWorldSelected(meta.GetSelectedWorldId());
        meta.SetLastSelectedWorldIndex(world);
        Track(Events.GameMatchStarted, new()
        {
            ["glub_id"] = GlubId(glubRaceId),
            ["map_id"] = mapId,
            ["respawn_id"] = respawnId,
            ["glub_level"] = playerGlubLevel,
            ["player_mmr"] = playerMMR,
            ["world_id"] = WorldId(meta.GetSelectedWorldId()),
        });
    }

    public void OnWorldSelected(WorldID worldId) => Track(Events.GameWorldSelected, new() { ["world_id"] = WorldId(worldId) });

    /// <summary>Only counts; <see cref="OnMatchFinished"/> tells.</summary>
    public void OnMatchPlayed(bool isTutorial)
    {
        if (!isTutorial) IncrementPrefsInt(User.MatchesPlayed, 1);
    }

    public void OnMatchFinished(
        string result, string resultReason, int rank, int points, string spellUsage, int uniqueSpellsUsed, int spellsUsed, string matchTime,
        int glubsSpawned, int glubsDestroyed, int opponentsDefeated, int opponentsEngaged, Dictionary<string, float> consumption,
        GlubRaceID glubRaceId, string mapId, string respawnId, bool isTutorial, int glubLevel, int playerMMR, int availableSpellsAmount,
        int enemiesAverageMMR, string enemiesJSONInfo, int glubsLost, string fpsTrack, string glubTrack, float trackedAvg, float minFps,
        Reward? matchReward, bool nightmareParticipated, bool suddenDeathStarted, string activeArtefactId, int activeArtefactLevel,
        int activeArtefactUsage, int artefactsEquippedNum, string artefactsEquippedDescription, int artefactSlotsAvailable)
    {
        // The text must be exactly "win" to count, and tutorial wins are left out just as
        // OnMatchPlayed leaves out tutorial matches, so the two counters stay comparable. Counting
        // comes before Track, so whatever reads the counter during sending already sees this win.
        if (result == "win" && !isTutorial) IncrementPrefsInt(User.MatchesWon, 1);
        var mastery = MasteryManager.GetMasteryInfo(MetagameInfo.Instance.PlayerGlubSelected);
        // Missing data becomes 0 instead of dropping a key: no reward gives trophies_gained 0, no
        // mastery info gives 0 for both ranks, and no energy settings give spent_energy 0. The
        // world is the one selected at this moment, so report the match before the selection moves
        // on.
        Dictionary<string, object?> parameters = new()
        {
            ["result"] = result,
            ["result_reason"] = resultReason,
            ["rank"] = rank,
            ["points"] = points,
            ["spells_usage"] = spellUsage,
            ["unique_spells_used"] = uniqueSpellsUsed,
            ["trophies_gained"] = matchReward?.trophies ?? 0,
            ["glub_max_available_rank"] = mastery?.maxLevel ?? 0,
            ["glub_current_rank"] = mastery?.maxReachedLevel ?? 0,
            ["spells_used"] = spellsUsed,
            ["match_time"] = matchTime,
            ["glubs_spawned"] = glubsSpawned,
            ["glubs_destroyed"] = glubsDestroyed,
            ["opponents_defeated"] = opponentsDefeated,
            ["opponents_engaged"] = opponentsEngaged,
            ["glub_id"] = GlubId(glubRaceId),
            ["map_id"] = mapId,
            ["respawn_id"] = respawnId,
            ["glub_level"] = glubLevel,
            ["player_mmr"] = playerMMR,
            ["spells_available"] = availableSpellsAmount,
            ["avg_AI_mmr"] = enemiesAverageMMR,
            ["opponents_info"] = enemiesJSONInfo,
            ["world_id"] = WorldId(MetagameInfo.Instance.GetSelectedWorldId()),
            ["glubs_lost"] = glubsLost,
            ["avg_fps"] = trackedAvg,
            ["fps"] = fpsTrack,
            ["total_glubs"] = glubTrack,
            ["min_fps"] = minFps,
            ["spent_energy"] = Temp.Settings.energy?.matchEnergyCost ?? 0,
            ["nightmare_mode"] = nightmareParticipated,
            ["sudden_death_active"] = suddenDeathStarted,
            ["active_artefact"] = activeArtefactId,
            ["active_artefact_level"] = activeArtefactLevel,
            ["active_artefact_usage"] = activeArtefactUsage,
            ["artefacts_equipped"] = artefactsEquippedNum,
            ["artefacts_equipped_description"] = artefactsEquippedDescription,
            ["artefacts_slot_available"] = artefactSlotsAvailable,
        };
        // The leaderboard keys exist only while one is active. A missing reward still gives a
        // score of 0, and the multiplier follows the winstreak as it stands at this call.
        if (LeaderboardManager.Instance.IsLeaderboardActive)
        {
            parameters["leaderboard_score_multiplier"] = LeaderboardManager.GetMultiplierForWinstreak(LeaderboardManager.Instance.GetWinstreak());
            parameters["leaderboard_score"] = matchReward?.GetCurrency(CurrencyType.LeaderboardPoint) ?? 0;
        }

        // Each kind gets a key of its own, so the set of keys varies from match to match: "mana"
        // with 12.5 becomes mana_consumed with two decimals. The map must not be null, though it
        // may be empty.
        foreach (var (kind, amount) in consumption) parameters[kind + "_consumed"] = amount.ToString("0.00");
        Track(Events.GameMatchCompleted, parameters);
    }

    /// <summary>Reports the world that is open now; some worlds are milestones that other services hear of.</summary>
    public void OnWorldCompleted(WorldID worldId)
    {
        var worlds = MetagameInfo.Instance.WorldsData;
        var next = worlds.GetNextWorldId(worldId);
        // After the last world there is nothing to unlock, so neither the unlock event nor a
        // milestone is sent.
        if (next == WorldID.Undefined) return;
        Track(Events.GameWorldUnlocked, new()
        {
            ["world_id"] = WorldId(next),
            ["games_took"] = MetagameInfo.Instance.PlayerProgress.GetGamesToUnlock(next),
        });
        // The index counts from zero while the event names count from one, so index 2 is the third
        // world. Any other index gives null and ends the method after the ordinary unlock event.
        var milestone = worlds.GetWorldIndex(next) switch
        {
            2 => Events.GameWorld3Unlocked,
            5 => Events.GameWorld6Unlocked,
            7 => Events.GameWorld8Unlocked,
            _ => null,
        };
        if (milestone == null) return;
        // A milestone is sent in addition to the unlock event above, which went to the default
        // product analytics endpoint. It carries no parameters because the event name already
        // tells which world it is.
        Track(milestone, null, ETrackingEndpoint.ATTRIBUTION);
        Track(milestone, null, ETrackingEndpoint.APP_ANALYTICS);
    }

    public void OnLeaderboardJoined(Dictionary<string, object?> eventParams) => Track(Events.LeaderboardNewJoined, eventParams);

    public void OnLeaderboardCompleted(Dictionary<string, object?> eventParams) => Track(Events.LeaderboardNewCompleted, eventParams);
}
