/*
 * Turns the player's rating into a list of opponents. CreateEnemies first gets the candidates from
 * GetPotentialEnemies, which asks CanAdjustGlubToMMR how much of the player's range each race of
 * the pool can reach. For each slot it then draws a race and a target rating, may swap the race
 * for a forced or a nightmare one, and lets AdjustGlubToElo turn the target into level, artefacts
 * and speed of health growth. The class holds no fields of its own; tuning comes from
 * BattleConfig, race data from MetagameInfo.
 */
namespace Tumbloo;

/// <summary>Finds opponents as strong as the player.</summary>
public static partial class MMRManager
{
    static GlubsDataProxy Glubs => MetagameInfo.Instance.GlubsData;

    /// <summary>Back to a beginner's rating.</summary>
    public static void ResetPlayerMMR()
    {
        Runtime.Current.Preferences.WriteFloat(MatchPreparer.playerSkillKey, BattleConfig.MatchMaking.startingPlayerSkill);
        Runtime.Current.Preferences.WriteText(MatchPreparer.playerMatchesHistoryKey, "");
    }

    /// <summary>One for each opponent, in the order in which they were chosen.</summary>
    public static List<MMRInfo> CreateEnemies(MMRInfo human, int enemiesCount, WorldID worldId, int currentWorldProgress, MatchSettings? settingsOverride)
    {
        var result = new List<MMRInfo>();
        var candidates = GetPotentialEnemies(human.eloInfo, worldId, currentWorldProgress, settingsOverride);
        NightmareMode.OutputNightmareValues();
        var nightmareUsed = false;
        // Slots run downwards, so for three opponents the first entry of the result belongs to
        // slot 2. The slot number matters to the forced races asked for below.
        for (var slot = enemiesCount - 1; slot >= 0; slot--)
        {
            // There is at least one candidate here, since GetPotentialEnemies falls back until it
            // has one.
            var (chosen, info) = candidates.GetAt(Runtime.Current.Random.Range(0, candidates.Count));
            var unique = settingsOverride is { forceUniqueRaces: true };
            // The last candidate stays, or the next draw would have nothing to choose from. Two
            // races for three opponents give A, B, B.
            if (unique && candidates.Count > 1) candidates.Remove(chosen);
            // Drawn from the range of the chosen race and kept even if another race takes its
            // place below; AdjustGlubToElo then brings that one as near to it as it can.
            var target = Runtime.Current.Random.Range(info.lowBound, info.highBound);
            LogChannels.Matchmaking.Write($"selected target MMR for {chosen} {target}");

            var (race, isNightmare, mark) = (chosen, false, "");
            // Unique races rule out both replacements, as either could bring in a race twice. A
            // forced slot goes before a nightmare, and nightmareUsed lets only one nightmare be
            // picked by this route.
            if (!unique && MetagameInfo.Instance.ShouldForceGlubRace(slot))
            {
                race = MetagameInfo.Instance.TryUseForcedEnemyRace(slot, chosen);
                if (race != chosen) mark = "(forced)";
            }
            else if (!unique && !nightmareUsed && NightmareMode.ShouldUseNightmareGlub())
            {
                race = NightmareMode.ChooseNightmareGlub();
                isNightmare = nightmareUsed = true;
                mark = "(nightmare)";
            }

            // Catches a drawn or forced race that is a nightmare anyway. It has to come before the
            // adjustment, which treats nightmares differently.
            if (!isNightmare && NightmareMode.IsNightmareModeEnabledFor(race))
            {
                isNightmare = true;
                mark += "(happened to be a nightmare)";
            }

            var adjusted = AdjustGlubToElo(race, target, isNightmare);
            LogChannels.Matchmaking.Write($"chose enemy {race}{mark}, elo {adjusted.eloInfo.elo}, level {adjusted.level}, "
                + $"reproduction {adjusted.reproductionRateMultiplier}");
            result.Add(new()
            {
                glubLevel = adjusted.level,
                glubRaceId = race,
                eloInfo = adjusted.eloInfo,
                reproductionRateMultiplier = adjusted.reproductionRateMultiplier,
                isNightmare = isNightmare,
                preNightmareMmr = isNightmare ? target : adjusted.eloInfo.elo,
                passiveArtefactsNumber = adjusted.passiveArtefactsNum,
            });
        }

        return result;
    }

    /// <summary>The races that can be as strong as the player; if there are none, those that come closest.</summary>
    public static OrderedDictionary<GlubRaceID, PreAdjustedGlubInfo> GetPotentialEnemies(
        EloInfo human, WorldID worldId, int currentWorldProgress, MatchSettings? settingsOverride = null)
    {
        var fitting = new OrderedDictionary<GlubRaceID, PreAdjustedGlubInfo>();
        var all = new OrderedDictionary<GlubRaceID, PreAdjustedGlubInfo>();
        // An empty pool in the settings counts as none, and the world's own pool is used.
        var isForced = settingsOverride is { enemiesPool.Count: > 0 };
        var pool = isForced ? settingsOverride!.enemiesPool : PoolOf(worldId, currentWorldProgress);
        foreach (var race in pool)
        {
            var info = CanAdjustGlubToMMR(race, human);
            // A pool from the settings may name a race twice. Without the skip, the second Add to
            // the fitting races would throw.
            if (!all.TryAdd(race, info))
            {
                LogChannels.Matchmaking.Warn("Can't have two identical glub races here, will use the previous one.");
                continue;
            }

            // Forced races get in even when out of reach; their range is then the single point
            // nearest to the player's range.
            if (isForced || info.adjustable) fitting.Add(race, info);
        }

        LogChannels.Matchmaking.Write("original pool " + (isForced ? string.Join(", ", all.Keys.Select(race => $"{race}(forced)")) : Describe(all)));
        // There must be an opponent, so the first race steps in.
        if (all.Count == 0) all.Add(GlubRaceID.Origin, CanAdjustGlubToMMR(GlubRaceID.Origin, human));
        if (fitting.Count == 0)
        {
            // Out of reach means a negative distance, so the largest is the closest. Of -120, -30
            // and -30 both at -30 are kept; the tolerance lets ties survive rounding.
            var nearest = all.Values.Max(info => info.intersection);
            foreach (var (race, info) in all)
            {
                if (Math.Abs(info.intersection - nearest) <= 1e-3f) fitting.Add(race, info);
            }

            LogChannels.Matchmaking.Write("Enemies will be grabbed from a sorted falloff list: " + Describe(all.OrderBy(pair => pair.Value.intersection)));
        }

        LogChannels.Matchmaking.Write("choosing from " + Describe(fitting));
        return fitting;
    }

    public static PreAdjustedGlubInfo CanAdjustGlubToMMR(GlubRaceID race, EloInfo human)
    {
        // A race reaches from its base less the offset up to its base plus all level growth and
        // the offset; artefacts are not counted. With base 1000, growth 20, 10 levels and offset
        // 50 that is 950 to 1250. A player's range of 1100 to 1400 then gives 1100 to 1250 with an
        // intersection of 150, while 700 to 900 gives -50 with both bounds at 950.
        var offset = BattleConfig.MatchMaking.maxReproductionRateOffset;
        var weakest = GetAIBaseMMR(race) - offset;
        var strongest = GetAIBaseMMR(race) + Glubs.GetAiUpgradeRatingGrowth(race) * Glubs.GetMaxLevel(race) + offset;
        var (low, high) = (human.opponentLowRange, human.opponentHighRange);
        if (low >= weakest && high <= strongest) return new(true, high - low, low, high);
        // A range that begins lower and only touches the weakest rating counts as out of reach,
        // with an intersection of 0.
        if (high <= weakest) return new(false, high - weakest, weakest, weakest);
        if (strongest <= low) return new(false, strongest - low, strongest, strongest);
        var (from, to) = (Math.Max(low, weakest), Math.Min(high, strongest));
        return new(true, to - from, from, to);
    }

    /// <summary>Levels and artefacts bring a race near to a rating; the speed at which it multiplies does the rest.</summary>
    public static AdjustedGlubInfo AdjustGlubToElo(GlubRaceID race, float targetElo, bool isNightmare)
    {
        var settings = BattleConfig.MatchMaking;
        float limit = settings.maxReproductionRateOffset;
        var start = GetAIBaseMMR(race);
        var (skill, upgrades) = (Glubs.GetAISkill(race), Glubs.GetAiUpgradeRatingBase(race));
        Say($"adjustng glub {race} to {targetElo}; from {start}");
        // The race stays at level 0 and loses skill and speed instead, up to the limit: with base
        // 1000 and limit 50, a target of 970 takes 30 off the skill, one of 900 takes 50.
        // Nightmares go on below and are not weakened.
        if (targetElo <= start && !isNightmare)
        {
            Say($"target below base, setting 0 passive artefacts");
            var missing = Math.Min(start - targetElo, limit);
            return new(0, new() { skill = skill - missing, upgrades = upgrades }, -(missing * settings.reproductionRateDecreaseStep), 0);
        }

        var (growth, slotGrowth, maxLevel) = (Glubs.GetAiUpgradeRatingGrowth(race), Glubs.GetSlotUpgradeRatingGrowth(race), Glubs.GetMaxLevel(race));
        var allSlots = PassiveSlots(maxLevel);
        var most = start + growth * maxLevel + slotGrowth * allSlots;
        // Levels and slots are used up here, so only skill and speed can still grow, again by no
        // more than the limit.
        if (targetElo >= most)
        {
            Say($"target above max possible MMR {most}, setting {allSlots} passive artefacts");
            var beyond = Math.Min(targetElo - most, limit);
            return new(maxLevel, new()
            {
                skill = skill + beyond, upgrades = upgrades + growth * maxLevel,
            }, beyond * settings.reproductionRateIncreaseStep, allSlots);
        }

        // Only a nightmare can get here with a target below the base; it is held at 0 and so at
        // level 0.
        var part = Math.Max(0, (targetElo - start) / (most - start));
        // With base 1000, growth 20, 10 levels, 4 slots in all and 25 for each artefact, the most
        // is 1300. A target of 1100 is a third of the way, so level 3 and 1060. If that level has
        // one slot, one artefact makes 1085, and the remaining 15 go to skill and speed.
        var level = (int)MathF.Round(part * maxLevel);
        var reached = start + growth * level;
        // Artefacts only fill a gap upwards, and no more than the slots open at this level. The
        // check of slotGrowth also keeps the division from zero.
        var passive = targetElo > reached && slotGrowth > 0 ? Math.Min(PassiveSlots(level), (int)MathF.Round((targetElo - reached) / slotGrowth)) : 0;
        var equipped = reached + slotGrowth * passive;
        var rest = targetElo <= start && isNightmare ? 0 : Math.Min(Math.Abs(targetElo - equipped), limit);
        // A rough guess: high levels are taken for too strong, low ones for too weak. It misses by a level at most.
        if (part >= 0.5f && !isNightmare) rest = -rest;
        // Slowing down and speeding up have steps of their own, so the sign must be settled before
        // this.
        var rate = rest * (rest < 0 ? settings.reproductionRateDecreaseStep : settings.reproductionRateIncreaseStep);
        var slots = PassiveSlots(level);
        Say($"resulting level {level} gives {reached}, then {passive}(max {slots}) artefacts change it to {equipped}, and finally we add multiplier of {rate}");
        return new(level, new() { skill = skill + rest, upgrades = upgrades + growth * level }, rate, passive);

        // The number of slots depends on the level and on being a nightmare, so it is asked anew
        // for each level.
        int PassiveSlots(int atLevel) => Glubs.GetArtefactStats(race, atLevel, isNightmare, isBot: true).unlockedPassiveSlots;

        static void Say(string text) => LogChannels.ArtefactsMatchmaking.Write(text);
    }

    /// <summary>An opponent's rating at the first level.</summary>
    public static float GetAIBaseMMR(GlubRaceID race) => Glubs.GetAISkill(race) + Glubs.GetAiUpgradeRatingBase(race);

    /// <summary>Far along in a world, the player already meets the races of the next one.</summary>
    public static bool ShouldGetNextWorld(WorldID worldId, int currentWorldProgress)
    {
        var info = WorldProgress.GetWorldInfo(worldId);
        var length = info.rightBound - info.leftBound;
        // A world without length never leads on, which also guards the division. The cast keeps
        // the fraction: 7 of 10 is 0.7, and it must be above the threshold, not equal to it.
        return length >= 1 && (float)currentWorldProgress / length > BattleConfig.MatchMaking.nextWorldEnemyPoolThreshold;
    }

    /// <summary>None in the last world.</summary>
    public static List<GlubRaceID>? GetGlubsFromNextWorld(WorldID worldId)
    {
        var worlds = MetagameInfo.Instance.WorldsData;
        return worlds.GetNextWorldId(worldId) is not WorldID.Undefined and var next ? worlds.GetEnemiesPool(next) : null;
    }

    static List<GlubRaceID> PoolOf(WorldID worldId, int currentWorldProgress)
    {
        var pool = MetagameInfo.Instance.WorldsData.GetEnemiesPool(worldId).Distinct();
        if (!ShouldGetNextWorld(worldId, currentWorldProgress)) return [.. pool];
        LogChannels.Matchmaking.Write("(checking next world too)");
        // Union drops races that both worlds share, and the last world's null becomes an empty
        // list.
        return [.. pool.Union(GetGlubsFromNextWorld(worldId) ?? [])];
    }

    static string Describe(IEnumerable<KeyValuePair<GlubRaceID, PreAdjustedGlubInfo>> races)
    {
        return string.Join(", ", races.Select(pair => Range(pair.Value.adjustable ? $"{pair.Key}" : $"({pair.Key} not fitting)", pair.Value)));

        static string Range(string race, PreAdjustedGlubInfo info) => $"{race}[{info.lowBound}-{info.highBound}]";
    }
}
