/*
 * Answers what rank a race holds and how far it can climb, and applies changes to its mastery
 * points. Nothing is stored here: points and race levels come from PlayerProgress, the ranges and
 * limits of ranks from GlubsData. A race's level gives the highest rank open to it, that rank
 * gives the most points, and GetAdjustedPoints trims gains to fit. AddGlubMasteryPoints stores the
 * trimmed change, then sets the rank-up flag in MetagameInfo and raises an event.
 */
namespace Tumbloo;

/// <summary>The ranks that races climb with mastery points, which players know as trophies. A race's level limits them.</summary>
public static class MasteryManager
{
    static GlubsDataProxy GlubsData => MetagameInfo.Instance.GlubsData;

    static PlayerProgressManager PlayerProgress => MetagameInfo.Instance.PlayerProgress;

    public static int GetGlubMasteryPoints(GlubRaceID race) => PlayerProgress.GetGlubMasteryPoints(race);

    /// <param name="currentMasteryPoints">Negative for the race's own.</param>
    public static GlubsDataProxy.MasteryRangeInfo? GetMasteryInfo(GlubRaceID race, int currentMasteryPoints = -1) =>
        GlubsData.GetMasteryInfo(race, currentMasteryPoints < 0 ? GetGlubMasteryPoints(race) : currentMasteryPoints);

    /// <summary>
    /// Rank 0 also stands for a race that has no range info.
    /// </summary>
    public static int GetGlubMasteryLevel(GlubRaceID race) => GetMasteryInfo(race)?.currentLevel ?? 0;

    public static GlubsDataProxy.MasteryRangeInfo? GetMasteryInfoForLevel(GlubRaceID race, int masteryLevel) =>
        GlubsData.GetMasteryInfoForLevel(race, masteryLevel);

    /// <param name="level">0 for the race's own; nothing comes before rank 0.</param>
    public static GlubsDataProxy.MasteryRangeInfo? GetMasteryInfoForPreviousLevel(GlubRaceID race, int level)
    {
        // With level 0 and a race at rank 3, this gives the info of rank 2. A race that is itself
        // at rank 0 gets null.
        if (level <= 0) level = GetGlubMasteryLevel(race);
        return level == 0 ? null : GetMasteryInfoForLevel(race, level - 1);
    }

    /// <param name="forceGlubLevel">Negative for the race's own.</param>
    public static int GetMaxMasteryLevel(GlubRaceID race, int forceGlubLevel = -1) =>
        GlubsData.GetMaxMasteryLevel(race, forceGlubLevel < 0 ? PlayerProgress.GetGlubLevel(race) : forceGlubLevel);

    /// <summary>The most points that the race can have at a level.</summary>
    public static int GetMaxMasteryPoints(GlubRaceID race, int forceGlubLevel = -1) =>
        GlubsData.GetTopLimitForMasteryLevel(race, GetMaxMasteryLevel(race, forceGlubLevel));

    /// <summary>
    /// Unlike GetMaxMasteryPoints, this does not depend on the level that the race has now.
    /// </summary>
    public static int GetMaxPotentialMasteryPoints(GlubRaceID race) => GlubsData.GetMasteryTopLimitForGlub(race);

    public static int GetMaxPotentialMasteryPoints() => GlubsData.GetGlubsIDs().Sum(GetMaxPotentialMasteryPoints);

    /// <summary>How much of a change the race can take.</summary>
    public static int GetAdjustedPoints(GlubRaceID race, int newPoints)
    {
        var points = GetGlubMasteryPoints(race);
        // With a limit of 100 and 90 points, a gain of 98 becomes 10. A race already above its
        // limit gets 0, because the clamp stops a gain from turning into a loss. With 30 points, a
        // loss of 98 becomes -30, so the points end at 0 and not below.
        return newPoints > 0 ? Math.Clamp(GetMaxMasteryPoints(race) - points, 0, newPoints) : Math.Max(-points, newPoints);
    }

    public static void AddGlubMasteryPoints(GlubRaceID race, int newPoints)
    {
        var change = GetAdjustedPoints(race, newPoints);
        // Read on both sides of the write, since only the comparison shows whether the change
        // brought a new highest rank.
        var before = PlayerProgress.GetMaxReachedLevel(race);
        PlayerProgress.AddGlubMasteryPoints(race, change);
        var after = PlayerProgress.GetMaxReachedLevel(race);
        if (after > before) LogChannels.Mastery.Write($"glub {race} went from {before} to {after} mastery level");
        // Set on every call, also to false, so a change without a new rank clears what an earlier
        // one left.
        MetagameInfo.Instance.SetNeedShowGlubLeveledUp(after > before);
        // Raised after the points and the flag are stored, so handlers that ask for them get the
        // new values. It carries the trimmed change and is raised even when that is 0.
        EventManager.Instance.Raise(new MastryPointsChanged { glubRace = race, change = change });
        LogChannels.Mastery.Write($"glub {race} receives {change} mastery");
    }

    /// <summary>The highest rank that a level opens; -1 when the level before allowed it already.</summary>
    public static int NewMasteryLevelUnlock(GlubRaceID race, int newLevel)
    {
        var opened = GlubsData.GetMaxMasteryLevel(race, newLevel);
        // If level 4 opens rank 3 and level 3 only rank 2, the answer for level 4 is 3. If both
        // open rank 3, it is -1.
        return opened > GlubsData.GetMaxMasteryLevel(race, newLevel - 1) ? opened : -1;
    }

    public static int GetTotalMasteryPoints() => GlubsData.GetGlubsIDs().Sum(GetGlubMasteryPoints);

    /// <summary>Whether the race needs another level before it can win more.</summary>
    public static bool IsGlubMaxMastery(GlubRaceID race) => GetGlubMasteryPoints(race) >= GetMaxMasteryPoints(race);

    /// <summary>
    /// Holds only when the points sit exactly on the top limit, so it relies on stored points not
    /// passing it.
    /// </summary>
    public static bool IsGlubMaxPossibleMastery(GlubRaceID race) => GetGlubMasteryPoints(race) == GetMaxPotentialMasteryPoints(race);

    /// <summary>
    /// Max throws on an empty list of numbers; DefaultIfEmpty makes the answer 0 when there are no
    /// races.
    /// </summary>
    public static int MaxPlayerRank() => GlubsData.GetGlubsIDs().Select(PlayerProgress.GetMaxReachedLevel).DefaultIfEmpty().Max();

    /// <summary>The player's races as JSON, every value a text.</summary>
    public static string GetGlubsInfo() => Json.Plain.Write(PlayerProgress.GetUnlockedGlubs().ConvertAll(race =>
    {
        var info = GetMasteryInfo(race)!;
        // The current_rank entry takes maxReachedLevel, not the currentLevel that
        // GetGlubMasteryLevel returns.
        return new Dictionary<string, string>
        {
            ["glub_id"] = GlubsData.GetAnalyticsName(race),
            ["max_rank"] = $"{info.maxLevel}",
            ["current_rank"] = $"{info.maxReachedLevel}",
            ["current_trophies"] = $"{info.points}",
            ["current_shards"] = $"{ShardManager.GetGlubShards(race)}",
            ["required_shards"] = $"{ShardManager.GetShardsForUpgrade(race)}",
        };
    }));

    /// <summary>Writes the ladder of one race to the log, for the debug pages.</summary>
    public static void OutputTests()
    {
        const GlubRaceID race = GlubRaceID.Origin;
        const int change = 98;
        var log = LogChannels.Mastery;
        var max = GetMaxMasteryPoints(race);
        log.Write($"glub level {PlayerProgress.GetGlubLevel(race)}, max mastery {GetMaxMasteryLevel(race)} with points {max}");
        log.Write($"try add {change} can add {GetAdjustedPoints(race, change)}, try substract {-change} can {GetAdjustedPoints(race, -change)}");
        var now = GetMasteryInfo(race)!;
        log.Write($"current points {now.points} level {now.currentLevel} range {now.leftBound}:{now.rightBound}");

        var count = LocalSettings.GetInt(GlubLoadingInfo.GetMasteryLevelsCountKey(race));
        log.Write($"count masteries {count}");
        // Goes three ranks past the stored count, to show which ranges come back beyond the end of
        // the ladder.
        for (var level = 0; level <= count + 3; level++)
        {
            var info = GetMasteryInfoForLevel(race, level)!;
            log.Write($"mastery {level}, range {info.leftBound}:{info.rightBound}");
        }

        log.Write("levels info");
        // Runs past max to show the upper end too. Negative values make GetMasteryInfo use the
        // race's own points, so the first three lines print its present range.
        for (var points = -6; points < max + 6; points += 2)
        {
            var info = GetMasteryInfo(race, points)!;
            log.Write($"points {points} level {info.currentLevel} range {info.leftBound} to {info.rightBound}");
        }
    }
}
