/*
 * Answers what the player has with each race and adds mastery points and shards. Lookups go
 * through GetGlubProgress, which searches the entries of m_playerProgressData; a race without an
 * entry reads as locked, with zero points, shards and matches. The lists of unlocked races start
 * from GlubsData instead and test each race against its entry. The two Add methods change an entry
 * in place and save at once.
 */
using KModules.Logger;

namespace Tumbloo;

public sealed partial class PlayerProgressManager
{
    public GlubProgressEntry? GetGlubProgress(GlubRaceID race) => m_playerProgressData.glubProgressEntries.Find(entry => entry.glubRaceId == race);

    public GlubProgressEntry? GetGlubProgressEntry(GlubRaceID race) => GetGlubProgress(race);

    public bool IsGlubLoaded(GlubRaceID race) => GetGlubProgress(race) != null;

    /// <summary>-1 for a locked race.</summary>
    public int GetGlubLevel(GlubRaceID race) => GetGlubProgress(race)?.glubLevel ?? -1;

    public bool IsGlubUnlocked(GlubRaceID race) => GetGlubLevel(race) >= 0;

    /// <summary>
    /// A locked race has level -1 and so stays below a maximum of 0 or more; a level above the
    /// maximum counts as reached too.
    /// </summary>
    public bool IsGlubAtMaxLevel(GlubRaceID race) => GetGlubLevel(race) >= GlubsData.GetMaxLevel(race);

    public int GetGlubTotalMatches(GlubRaceID race) => FindOrReport(race)?.totalMatches ?? 0;

    public int GetGlubTotalWonMatches(GlubRaceID race) => FindOrReport(race)?.totalWonMatches ?? 0;

    public int GetGlubTotalLostMatches(GlubRaceID race) => FindOrReport(race) is { } entry ? entry.totalMatches - entry.totalWonMatches : 0;

    /// <summary>
    /// Counts stored entries, where Undefined can have one as well, while GetGlubUnlockedAmount
    /// counts the races that GlubsData lists.
    /// </summary>
    public int NumUnlockedGlubs() => m_playerProgressData.glubProgressEntries.Count(entry => entry.IsUnlocked() && entry.glubRaceId != GlubRaceID.Undefined);

    public int GetGlubUnlockedAmount() => GetUnlockedGlubs().Count;

    /// <summary>A new list, in the order of all races.</summary>
    public List<GlubRaceID> GetUnlockedGlubs() => GlubsData.GetGlubsIDs().FindAll(IsGlubUnlocked);

    public bool AreAllGlubsUnlocked(GlubRarity rarity) => GlubsData.GetGlubsIDs(rarity).TrueForAll(IsGlubUnlocked);

    /// <summary>
    /// Without any unlocked race, DefaultIfEmpty supplies the enum's zero value, since Max would
    /// throw on an empty sequence.
    /// </summary>
    public GlubRarity GetMaxUnlockedGlubRarity() => GetUnlockedGlubs().Select(GlubsData.GetGlubRarity).DefaultIfEmpty().Max();

    /// <param name="level">-1 for the race's own.</param>
    public List<SpellID> GetUnlockedSpellsForGlub(GlubRaceID race, int level, bool isNightmare) =>
        GlubsData.CalcPlayerConfiguration(race, level == -1 ? GetGlubLevel(race) : level, isNightmare, isBot: false).GetSpellIds();

    public int GetGlubMasteryPoints(GlubRaceID race) => GetGlubProgress(race)?.masteryPoints ?? 0;

    /// <summary>The highest rank that the race ever had.</summary>
    public int GetMaxReachedLevel(GlubRaceID race) => GetGlubProgress(race)?.maxMasteryLevel ?? 0;

    public int GetMaxReachedMasteryPoints() => m_playerProgressData.maxReachedMasteryPoints;

    /// <summary>Without any limit: <see cref="MasteryManager"/> knows how many fit.</summary>
    public void AddGlubMasteryPoints(GlubRaceID race, int points)
    {
        if (GetGlubProgress(race) is not { } entry) return;
        entry.masteryPoints += points;
        // Both maxima are taken after the points are added, because MasteryManager has to count
        // the new ones. Math.Max keeps them from falling if points are negative.
        m_playerProgressData.maxReachedMasteryPoints = Math.Max(m_playerProgressData.maxReachedMasteryPoints, MasteryManager.GetTotalMasteryPoints());
        entry.maxMasteryLevel = Math.Max(entry.maxMasteryLevel, MasteryManager.GetGlubMasteryLevel(race));
        SaveToPrefs();
    }

    public int GetGlubShardCount(GlubRaceID race) => GetGlubProgress(race)?.shards ?? 0;

    /// <summary>Without any limit: <see cref="ShardManager"/> knows how many fit.</summary>
    public void AddShards(GlubRaceID race, int count)
    {
        if (GetGlubProgress(race) is not { } entry) return;
        // A negative count takes shards away but stops at zero: 5 shards and a count of -8 leave
        // 0.
        entry.shards = Math.Max(0, entry.shards + count);
        SaveToPrefs();
    }

    bool IGlubsProgress.AreArtefactsUnlocked(bool isBot) =>
        isBot ? ArtefactManager.Instance.FeatureUnlockedForBots() : ArtefactTutorialController.IsFeatureUnlocked();

    /// <summary>
    /// For the match statistics, where a missing entry is logged as an error; the caller still gets
    /// null and falls back to 0.
    /// </summary>
    GlubProgressEntry? FindOrReport(GlubRaceID race)
    {
        var entry = GetGlubProgress(race);
        if (entry == null) KDebug.LogError($"Glub {race} doesn't exist!");
        return entry;
    }
}
