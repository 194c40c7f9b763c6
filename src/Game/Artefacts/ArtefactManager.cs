/*
 * Joins the artefact tables in the settings with the player's progress. Lookups of what an
 * artefact is read the settings and give null, 0 or an empty value for an unknown id. Level and
 * unlocking go through GetArtefactStats, which adds and saves a missing record, so even a plain
 * question can write to the progress. The unseen checks and the count of unlocked artefacts walk
 * the stored records alone, so an artefact without a record is not among them.
 */
using ArtefactRow = KModules.GameConfiguration.ConfigLoader.Artefacts;

namespace Tumbloo;

/// <summary>The artefacts there are, and which of them the player has.</summary>
public sealed partial class ArtefactManager : Singleton<ArtefactManager>
{
    const string NoTribe = "None";

    /// <summary>
    /// Built once from the settings, so later changes to them aren't seen while it is kept.
    /// Grouping keeps the order of the rows, and a level is an index into the list: an artefact's
    /// first row is level 0.
    /// </summary>
    Dictionary<string, List<ArtefactLevelData>>? m_levels;

    static PlayerProgressManager PlayerProgress => MetagameInfo.Instance.PlayerProgress;

    static GlubsDataProxy Glubs => MetagameInfo.Instance.GlubsData;

    static ArtefactProgressData Progress => PlayerProgress.GetArtefactProgressData();

    protected override void OnEnabled() => this.Listen<WorldUnlocked>(ArtefactTutorialController.OnWorldUnlocked);

    /// <summary>Every level of every artefact; the rows of one artefact are its levels, whatever numbers they carry.</summary>
    Dictionary<string, List<ArtefactLevelData>> Levels => m_levels ??= Temp.Settings.artefactProgression
        .GroupBy(row => row.artefactId)
        .ToDictionary(rows => rows.Key, rows => rows.Select(row => new ArtefactLevelData(row)).ToList());

    /// <summary>A new player's artefacts: none.</summary>
    public static ArtefactProgressData InitProgressData() => new();

    public List<string> GetAllArtefactIDs() => [.. Temp.Settings.artefacts.Select(row => row.id)];

    public List<string> GetActiveArtefactIDs() => [.. Temp.Settings.artefacts.Where(row => row.active).Select(row => row.id)];

    public List<string> GetPassiveArtefactIDs() => [.. Temp.Settings.artefacts.Where(row => !row.active).Select(row => row.id)];

    public ArtefactRow? GetArtefactConfigData(string artefactId) => Array.Find(Temp.Settings.artefacts, row => row.id == artefactId);

    public bool IsArtefactActive(string artefactId) => GetArtefactConfigData(artefactId) is { active: true };

    public ArtefactData GetArtefactData(string artefactId)
    {
        if (GetArtefactConfigData(artefactId) is { } row) return new(row, GetArtefactLevel(artefactId), GetMaxLevel(artefactId));
        Game.Log.Error("couldn't find config for " + artefactId);
        return new();
    }

    /// <summary>
    /// Levels count from 0, so five rows give a maximum of 4. An unknown id gives 0, the same as an
    /// artefact with a single row.
    /// </summary>
    public int GetMaxLevel(string artefactId) => Levels.TryGetValue(artefactId, out var levels) ? levels.Count - 1 : 0;

    /// <summary>
    /// Null for an unknown id and for a level below 0 or past the last row; GetUpgradeCost turns
    /// that null into an empty cost.
    /// </summary>
    public ArtefactLevelData? GetLevelData(string artefactId, int level) => Levels.GetValueOrDefault(artefactId)?.ElementAtOrDefault(level);

    /// <summary>What it costs to reach a level from the one before it; a negative level stands for the current one.</summary>
    public UpgradeCost GetUpgradeCost(string artefactId, int requiredLevel) =>
        GetLevelData(artefactId, requiredLevel < 0 ? GetArtefactLevel(artefactId) : requiredLevel)?.upgradeCost ?? new();

    public bool IsSpecificTribe(string artefactId) => GetArtefactConfigData(artefactId) is { } row && IsSpecificTribeId(row.tribe);

    public bool IsSpecificTribeId(string tribe) => tribe != NoTribe;

    /// <summary>The player's own record of an artefact, made and stored on first use; one that doesn't exist counts as locked.</summary>
    public ArtefactStats GetArtefactStats(string artefactId) => FindOrAddStats(artefactId) ?? new() { artefactId = artefactId };

    public bool IsArtefactUnlocked(string artefactId) => GetArtefactStats(artefactId).isUnlocked;

    public int GetArtefactLevel(string artefactId) => GetArtefactStats(artefactId).level;

    /// <summary>For the debug pages; stored with the next change.</summary>
    public void SetArtefactLevel(string artefactId, int newLevel) => GetArtefactStats(artefactId).level = newLevel;

    /// <summary>
    /// Searches the records directly, so asking about an artefact without one adds nothing and
    /// gives false.
    /// </summary>
    public bool IsArtefactUnseen(string artefactId) => Progress.artefactsData.Exists(stats => stats.artefactId == artefactId && stats.unseen);

    public bool HaveUnseenArtefacts() => Progress.artefactsData.Exists(stats => stats.unseen);

    public void OnSeenArtefactsScreen()
    {
        foreach (var stats in Progress.artefactsData) stats.unseen = false;
        PlayerProgress.SaveToPrefs();
    }

    public int GetNumberOfUnlockedArtefacts() => Progress.artefactsData.Count(stats => stats.isUnlocked);

    /// <summary>What a race carries.</summary>
    public ArtefactsGlubData GetArtefactGlubData(GlubRaceID race)
    {
        var installs = Progress.artefactsGlubData;
        if (installs.Find(data => data.glubRaceID == race) is { } found) return found;
        var made = new ArtefactsGlubData { glubRaceID = race };
        // Joins the progress without a save, unlike a new record in FindOrAddStats, so it is
        // stored only with a later SaveToPrefs.
        installs.Add(made);
        return made;
    }

    /// <summary>What every reported event about an artefact tells.</summary>
    public Dictionary<string, object?> GetCommonAnalyticsParams(string artefactId)
    {
        // An unknown id still gives all four entries: class and rarity are null and the type is
        // "passive".
        var row = GetArtefactConfigData(artefactId);
        return new()
        {
            ["class"] = row?.tribe == NoTribe ? "Generic" : row?.tribe,
            ["type"] = row is { active: true } ? "active" : "passive",
            ["rarity"] = row?.rarity,
            ["artefact_id"] = artefactId,
        };
    }

    /// <summary>
    /// Gives null for an id the settings don't know; GetArtefactStats then hands out a loose
    /// record, and what is written to that one is lost.
    /// </summary>
    ArtefactStats? FindOrAddStats(string artefactId)
    {
        var known = Progress.artefactsData;
        if (known.Find(stats => stats.artefactId == artefactId) is { } found) return found;
        if (GetArtefactConfigData(artefactId) is not { } row)
        {
            Game.Log.Error("there is no artefact " + artefactId);
            return null;
        }

        // The start state is copied from the settings only when the record is made, so changing it
        // there later doesn't unlock an artefact that already has a record.
        var made = new ArtefactStats { artefactId = artefactId, isUnlocked = row.availableFromStart };
        known.Add(made);
        PlayerProgress.SaveToPrefs();
        return made;
    }
}
