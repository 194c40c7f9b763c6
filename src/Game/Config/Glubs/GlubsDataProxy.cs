/*
 * Answers questions about the races from one ordered map: their settings, level costs and gains,
 * spell costs, mastery ranks and artefact slots. Queries about a single race go through Find,
 * which yields null for an unknown one so that the caller can fall back to a neutral value.
 * Answers that depend on a level search the race's level entries, kept in a usual and a nightmare
 * list. CalcPlayerConfiguration replays these entries into a new configuration, from which
 * GetArtefactStats reads its slots. What depends on the player comes from the progress object.
 */
namespace Tumbloo;

/// <summary>Everything the game knows about the races, in their order. Lists that belong to a race are its own: nobody changes them.</summary>
public sealed partial class GlubsDataProxy(IGlubsProgress progress)
{
    /// <summary>
    /// The order of insertion decides both the order of GetGlubsIDs and what an index means in
    /// GetGlubRaceIdByIndex, so a plain dictionary would not do.
    /// </summary>
    readonly OrderedDictionary<GlubRaceID, GlubSettingsData> m_glubsDataMap = [];

    public List<GlubRaceID> GetGlubsIDs() => [.. m_glubsDataMap.Keys];

    public List<GlubRaceID> GetGlubsIDs(GlubRarity rarity) => [.. m_glubsDataMap.Where(glub => glub.Value.rarity == rarity).Select(glub => glub.Key)];

    public int GetGlubsCount() => m_glubsDataMap.Count;

    public GlubRaceID GetGlubRaceIdByIndex(int index)
    {
        // Valid indexes run from 0 to the count minus 1. Any other is logged and answered with
        // Origin, without a check that the map holds that race.
        if (index >= 0 && index < m_glubsDataMap.Count) return m_glubsDataMap.GetAt(index).Key;
        Runtime.Current.Log.Error($"Wrong index for glub race by index! Returning Origin, input index: {index}");
        return GlubRaceID.Origin;
    }

    // For a race that doesn't exist all of these answer 0, empty or none.

    public int GetMaxLevel(GlubRaceID race) => Find(race)?.maxLevel ?? 0;
    public float GetAISkill(GlubRaceID race) => Find(race)?.aiSkill ?? 0;
    public float GetAiUpgradeRatingBase(GlubRaceID race) => Find(race)?.aiUpgradeRatingBase ?? 0;
    public float GetAiUpgradeRatingGrowth(GlubRaceID race) => Find(race)?.aiUpgradeRatingGrowth ?? 0;
    /// <summary>
    /// Reads aiArtefactRating, a whole number, and widens it to float.
    /// </summary>
    public float GetSlotUpgradeRatingGrowth(GlubRaceID race) => Find(race)?.aiArtefactRating ?? 0;
    public float GetUpgradeRatingBase(GlubRaceID race) => Find(race)?.upgradeRatingBase ?? 0;
    public float GetUpgradeRatingGrowth(GlubRaceID race) => Find(race)?.upgradeRatingGrowth ?? 0;
    public Func<SceneObject>? GetBattleTemplate(GlubRaceID race) => Find(race)?.battleTemplate;
    public Func<SceneObject>? GetUiTemplate(GlubRaceID race) => Find(race)?.uiTemplate;
    public bool GetStartsUnlocked(GlubRaceID race) => Find(race)?.startsUnlocked ?? false;
    public string GetTitle(GlubRaceID race) => Find(race)?.titleStr ?? "";
    public string GetDescription(GlubRaceID race) => Find(race)?.descriptionStr ?? "";
    public string GetShortDescription(GlubRaceID race) => Find(race)?.descriptionShortStr ?? "";
    public string GetAnalyticsName(GlubRaceID race) => Find(race)?.analyticsName ?? "";
    public GlubRarity GetGlubRarity(GlubRaceID race) => Find(race, "No rarity defined for glubRaceId ")?.rarity ?? GlubRarity.Common;
    public SpellID GetSpellCastedOnMaxHp(GlubRaceID race) =>
        Find(race, "Missing field for spellCastedOnMaxHp, glub: ")?.spellCastedOnMaxHp ?? SpellID.Offspring;
    public List<SpellID> GetAllSpellIDs(GlubRaceID race) => [.. Find(race, "No spells for Glub ")?.spells.Keys ?? Enumerable.Empty<SpellID>()];
    /// <summary>
    /// Hands out the race's own list and not a copy, so a change to it would alter later answers.
    /// An unknown race gets a new empty list.
    /// </summary>
    public List<LevelUpgradeEntry> GetLevelUpgrades(GlubRaceID race, bool isNightmare) => Find(race)?.Levels(isNightmare) ?? [];
    public List<string> GetBannedArtefactsForMatchmaking(GlubRaceID race) => Find(race)?.bannedArtefactsMatchmaking ?? [];

    public string GetRarityStrId(GlubRarity rarity) => FindRarity(rarity)?.titleStrId ?? "";

    public int GetRarityStarsAmount(GlubRarity rarity) => FindRarity(rarity)?.visualNumberStars ?? 0;

    public int GetManaCost(GlubRaceID race, SpellID spell, bool nightmareOn)
    {
        // Both the race and the spell have to be found. If either is missing, the error is logged
        // and the cost is 0.
        if (Find(race) is { } glub && glub.spells.TryGetValue(spell, out var cost)) return nightmareOn ? cost.nightmare : cost.usual;
        Runtime.Current.Log.Error($"No mana cost for Glub/spellId/nightmare {race}, {spell}, {nightmareOn}");
        return 0;
    }

    /// <summary>What somebody brings into a match who plays this race at this level.</summary>
    public PlayerConfiguration CalcPlayerConfiguration(GlubRaceID race, int level, bool nightmareOn, bool isBot)
    {
        var configuration = new PlayerConfiguration();
        // Has to be set before the upgrades below are applied, since these may unlock spells,
        // whose cost and radius are filled in here.
        configuration.onSpellUnlocked = spell =>
        {
            configuration.SetSpellManaCost(spell, GetManaCost(race, spell, nightmareOn));
            configuration.SetSpellCastRadius(spell, LocalSettings.GetFloat(SpellSettings.GetAoEMofifierKey(spell)));
        };
        foreach (var entry in GetLevelUpgrades(race, nightmareOn))
        {
            // The level itself is included: 2 applies the entries for 0, 1 and 2, while -1, a
            // locked race, applies none.
            if (entry.level <= level) UpgradesDatabase.UpgradeMe(configuration, entry.upgradesIds);
        }

        // Comes before the lock, so that the hidden slots can keep what the level gives even when
        // artefacts are still closed to the player.
        configuration.SetHiddenSlotsData();
        if (!progress.AreArtefactsUnlocked(isBot)) configuration.ForceLockAllSlots();
        return configuration;
    }

    /// <summary>The strength of a race's creatures, summed up to a level.</summary>
    public GlubBattleSettings GetGlubBattleSettings(GlubRaceID race, int level, bool isNightmare)
    {
        var sum = new GlubBattleSettings();
        foreach (var entry in GetLevelUpgrades(race, isNightmare))
        {
            // Entries hold gains, not totals: attack 5 at level 0 and 2 at level 1 make 7 at level
            // 1. An entry without battle settings adds nothing.
            if (entry.level > level || entry.battleSettings is not { } gain) continue;
            sum.attack += gain.attack;
            sum.defence += gain.defence;
            sum.power += gain.power;
        }

        return sum;
    }

    /// <summary>
    /// Takes the first match, so the entries have to stand in ascending order of level. From -1 it
    /// finds the entry for level 0, and from the highest level null. The usual list is the one
    /// searched, as levels are not bought separately for nightmare.
    /// </summary>
    public LevelUpgradeEntry? GetNextLevelUpgrade(GlubRaceID race, int currentLevel) => GetLevelUpgrades(race, false).Find(entry => entry.level > currentLevel);

    /// <summary>0 at the highest level.</summary>
    public UpgradePrice GetNextLevelUpgradePrice(GlubRaceID race, int currentLevel) =>
        GetNextLevelUpgrade(race, currentLevel) is { } next ? new() { gold = next.upgradeCost, shards = next.shardsRequired } : new();

    public UpgradePrice GetUpgradePriceTillMaxLevel(GlubRaceID race, int currentLevel)
    {
        var sum = new UpgradePrice();
        // Relies on levels that follow each other without gaps. With a highest level of 5,
        // starting from 3 adds the prices of 4 and 5; at 5 there is no next entry, so the price is
        // 0 for both and the loop ends.
        for (var level = currentLevel; GetNextLevelUpgradePrice(race, level) is { } price && (price.gold, price.shards) != (0, 0); level++)
        {
            sum.gold += price.gold;
            sum.shards += price.shards;
        }

        return sum;
    }

    /// <summary>The highest rank that the race can have at a level.</summary>
    public int GetMaxMasteryLevel(GlubRaceID race, int glubLevel) =>
        GetLevelUpgrades(race, false).FindLast(entry => entry.level <= glubLevel)?.maxMasteryLevel ?? 0;

    public MasteryRangeInfo? GetMasteryInfo(GlubRaceID race, int currentMasteryPoints)
    {
        if (Find(race)?.masteryLevels is not { } ranks) return null;
        // With ranks at 10, 30 and 60 points, 30 points find index 2, since meeting a limit
        // exactly earns the rank. 75 points find nothing, and the -1 becomes 3, the highest rank.
        var reached = ranks.FindIndex(points => currentMasteryPoints < points);
        return RangeOf(race, ranks, reached < 0 ? ranks.Count : reached, currentMasteryPoints);
    }

    /// <summary>
    /// Describes a rank without regard to the player's points, which are given as 0. A rank above
    /// the highest is lowered to it.
    /// </summary>
    public MasteryRangeInfo? GetMasteryInfoForLevel(GlubRaceID race, int masteryLevel) =>
        Find(race)?.masteryLevels is { } ranks ? RangeOf(race, ranks, Math.Min(masteryLevel, ranks.Count), 0) : null;

    /// <summary>The trophies that a rank takes.</summary>
    public int GetTopLimitForMasteryLevel(GlubRaceID race, int masteryLevel) =>
        masteryLevel >= 1 && Find(race)?.masteryLevels is { Count: > 0 } ranks ? ranks[Math.Min(masteryLevel, ranks.Count) - 1] : 0;

    /// <summary>
    /// The huge rank is cut down to the last one in the list, so this is the highest limit, or 0
    /// for a race without ranks.
    /// </summary>
    public int GetMasteryTopLimitForGlub(GlubRaceID race) => GetTopLimitForMasteryLevel(race, int.MaxValue);

    public GlubArtefactStats GetArtefactStats(GlubRaceID race, int glubLevel, bool isNightmare, bool isBot)
    {
        if (Find(race) is not { } glub) return new();
        // Takes in the entries of all levels, so the maximum slots don't depend on the level asked
        // for.
        var upgrades = glub.Levels(isNightmare).SelectMany(entry => entry.upgradesIds).ToList();
        var stats = new GlubArtefactStats
        {
            tribe = glub.tribeId,
            maxActiveSlots = upgrades.Count(upgrade => upgrade == UpgradeID.UnlockActiveSlot),
            maxPassiveSlots = upgrades.Count(upgrade => upgrade == UpgradeID.UnlockPassiveSlot),
        };
        // A locked race has level -1: it shows its tribe and maximum slots, and the other counts
        // stay 0.
        if (glubLevel < 0) return stats;
        var configuration = CalcPlayerConfiguration(race, glubLevel, isNightmare, isBot);
        stats.unlockedActiveSlots = configuration.GetUnlockedActiveArtefactSlots();
        stats.unlockedPassiveSlots = configuration.GetUnlockedPassiveArtefactSlots();
        stats.hiddenActiveSlots = configuration.GetHiddenActiveArtefactSlots();
        stats.hiddenPassiveSlots = configuration.GetHiddenPassiveArtefactSlots();
        return stats;
    }

    /// <summary>-1 when no more slots will come.</summary>
    public int GetLevelOfNextArtefactSlotUnlock(GlubRaceID race, int currentLevel) =>
        GetLevelUpgrades(race, false).Find(entry => entry.level > currentLevel && entry.upgradesIds.Exists(Upgrade.IsSlotUnlock))?.level ?? -1;

    public List<SlotUnlockData> GetArtefactSlotsUnlockData(GlubRaceID race, bool isNightmare)
    {
        var slots = new List<SlotUnlockData>();
        foreach (var entry in GetLevelUpgrades(race, isNightmare))
        {
            foreach (var upgrade in entry.upgradesIds.Where(Upgrade.IsSlotUnlock))
            {
                var isActive = upgrade == UpgradeID.UnlockActiveSlot;
                // The count is taken before the new slot is added, so each kind starts at 0:
                // active, passive, active get the ids 0, 0 and 1.
                slots.Add(new() { isActive = isActive, innerId = slots.Count(slot => slot.isActive == isActive), unlockLevel = entry.level });
            }
        }

        return slots;
    }

    /// <summary>
    /// With ranks at 10, 30 and 60, rank 0 lies between 0 and 10, and rank 2 between 30 and 60. At
    /// rank 3, the highest, both bounds are 60, so whoever divides by the distance has to expect 0.
    /// </summary>
    MasteryRangeInfo RangeOf(GlubRaceID race, List<int> ranks, int rank, int points)
    {
        var left = rank > 0 ? ranks[rank - 1] : 0;
        return new()
        {
            points = points,
            currentLevel = rank,
            leftBound = left,
            rightBound = rank < ranks.Count ? ranks[rank] : left,
            maxLevel = GetMaxMasteryLevel(race, progress.GetGlubLevel(race)),
            maxReachedLevel = progress.GetMaxReachedLevel(race),
        };
    }

    /// <summary>
    /// Logs only if the caller passes a complaint, to which the race is appended; otherwise a miss
    /// is silent.
    /// </summary>
    GlubSettingsData? Find(GlubRaceID race, string? complaint = null)
    {
        if (m_glubsDataMap.TryGetValue(race, out var found)) return found;
        if (complaint != null) Runtime.Current.Log.Error(complaint + race);
        return null;
    }

    /// <summary>
    /// A rarity without a row is logged and gives null, which the callers turn into an empty text
    /// or 0 stars.
    /// </summary>
    static KModules.GameConfiguration.ConfigLoader.GlubRarities? FindRarity(GlubRarity rarity)
    {
        var row = Temp.Settings.GlubRaritiesData(rarity);
        if (row == null) Runtime.Current.Log.Error($"Invalid glub rarity! not in config. {rarity}");
        return row;
    }
}
