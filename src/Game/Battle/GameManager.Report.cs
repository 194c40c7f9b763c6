/*
 * Gathers the figures of one match and hands them to the analytics controller in a single call.
 * ReportMatch leads: it reads the human player, the match's own counters, MatchInfo and
 * MetagameInfo, and has GetEnemiesJSONInfo describe the opponents. It relies on a match that has
 * begun, since StartGameStuff sets the start time and CheckGlubTracking collects the creature
 * counts while frames pass.
 */
using Tumbloo.AI;

namespace Tumbloo;

// What is reported about a match.
public sealed partial class GameManager
{
    /// <summary>
    /// A player without an AI agent makes the switched value null and so counts as human;
    /// playerInfo.human is not asked.
    /// </summary>
    public static string AIBehaviourString(PlayerManager player) => player.AIAgent?.behaviour switch
    {
        null => "human",
        AIBehaviour.Aggressive => "AI_aggressive",
        AIBehaviour.Passive => "AI_passive",
        AIBehaviour.Mixed => "AI_mixed",
        _ => "AI_unknown",
    };

    /// <summary>
    /// Numbers are turned into strings too, since the dictionary holds nothing else. Players taken
    /// out with RemovePlayer no longer appear.
    /// </summary>
    public string GetEnemiesJSONInfo() => Json.Plain.Write(GetEnemyList().ConvertAll(enemy => new Dictionary<string, string>
    {
        ["glub_id"] = MetagameInfo.Instance.GlubsData.GetAnalyticsName(enemy.GlubRaceID),
        ["glub_level"] = $"{enemy.playerInfo.mmrInfo.glubLevel}",
        ["mmr"] = $"{Nearest(enemy.playerInfo.mmrInfo.eloInfo.elo)}",
        ["AI_type"] = AIBehaviourString(enemy),
        ["score"] = $"{enemy.GlubsCount}",
    }));

    /// <summary>
    /// Halves go to the even neighbour: 1200.5 gives 1200, and 1201.5 gives 1202.
    /// </summary>
    static int Nearest(float value) => (int)MathF.Round(value);

    void ReportMatch(Reward reward)
    {
        // The figures are told from the human's side, so without one nothing is sent.
        if (HumanPlayer is not { } human) return;
        var metagame = MetagameInfo.Instance;
        var race = metagame.PlayerGlubSelected;
        var level = metagame.PlayerProgress.GetGlubLevel(race);
        var artefacts = human.playerInfo.installedArtefacts;
        // If several are active, the last one counts. With none, the id is reported empty and the
        // level as 0; a real level is sent one higher, so a stored 0 becomes 1.
        var active = artefacts.FindLast(artefact => artefact.isActive);
        var slots = metagame.GlubsData.GetArtefactStats(race, level, isNightmare: false, isBot: false);
        // Without a controller the list is empty, and the minimum below is then given as 0,
        // because Min throws on an empty list of numbers.
        var rates = FPSController.Instance?.FPSTracking ?? [];
        AnalyticsController.Instance.OnMatchFinished(
            result: m_playerWon ? "win" : "lose",
            resultReason: m_resultReason,
            rank: MatchInfo.instance.GetHumanPlayerRank(),
            points: human.GlubsCount,
            spellUsage: human.SpellUsage,
            uniqueSpellsUsed: human.UniqueSpellsUsed,
            spellsUsed: human.SpellsUsed,
            matchTime: (Game.Clock.LocalNow - m_startMatchTime).TotalSeconds.ToString("0.00"),
            glubsSpawned: human.SpawnedGlubs,
            glubsDestroyed: human.KillCount,
            opponentsDefeated: human.PlayersKilled.Count,
            opponentsEngaged: human.PlayersEngaged.Count,
            consumption: m_consumption,
            glubRaceId: race,
            mapId: m_arena?.ArenaID ?? "",
            respawnId: m_humanSpawnSpotName,
            isTutorial: IsTutorial,
            glubLevel: level,
            playerMMR: Nearest(human.playerInfo.mmrInfo.eloInfo.elo),
            availableSpellsAmount: human.playerConfiguration.GetSpellIds().Count,
            enemiesAverageMMR: Nearest(MatchInfo.instance.GetEnemiesAverageElo()),
            enemiesJSONInfo: GetEnemiesJSONInfo(),
            glubsLost: human.GlubsDeadCount,
            fpsTrack: string.Join(",", rates.Select(rate => rate.ToString())),
            glubTrack: string.Join(",", m_totalGlubsTracking),
            trackedAvg: FPSController.Instance?.TrackedAverage ?? 0,
            minFps: rates.Count == 0 ? 0 : rates.Min(),
            matchReward: reward,
            nightmareParticipated: m_playerManagers.Exists(player => player.playerInfo.mmrInfo.isNightmare),
            suddenDeathStarted: m_suddenDeathStarted,
            activeArtefactId: active?.artefactId ?? "",
            activeArtefactLevel: active == null ? 0 : active.level + 1,
            activeArtefactUsage: human.ArtefactsUsed,
            artefactsEquippedNum: artefacts.Count,
            artefactsEquippedDescription: Json.Plain.Write(artefacts.ConvertAll(artefact => artefact.artefactId)),
            artefactSlotsAvailable: slots.unlockedActiveSlots + slots.unlockedPassiveSlots);
        // StartGameStuff switched this on; it goes off only after the rates and their average have
        // been read.
        if (FPSController.Instance is { } meter) meter.TrackingEnabled = false;
    }
}
