/*
 * Flattens a world's configuration into single LocalSettings entries and defines the keys they are
 * stored under. ApplyToLocalSettings writes one world, and WorldsDatabase.Load calls it for each
 * world of its file. WorldsDataProxy.Init later reads the values back through the same static key
 * methods, so a path is spelled out only once for both sides. Keys are dotted paths: the root id,
 * the world, the field and, for lists, an index and a subfield.
 */
using Tumbloo.Settings.Keys;
using Names = Tumbloo.Settings.Helper;
using Type = Tumbloo.Settings.Keys.Type;

namespace Tumbloo;

/// <summary>A stage of the trophy road: its battlefields, its gifts and who lives there.</summary>
public sealed class WorldSettings
{
    /// <summary>
    /// First segment of each path here. On its own it is the key of the branch that holds the
    /// worlds.
    /// </summary>
    public const string rootSettingsId = "world";

    public WorldID worldID;
    public string analyticsName = "";
    /// <summary>
    /// Joined to each arena name without a separator, so it has to end with a slash:
    /// "Arenas/Tutorial/" and "A" give "Arenas/Tutorial/A".
    /// </summary>
    public string m_arenasResourcesPath = "Arenas/Tutorial/";
    public List<string> m_arenaNames = [];
    /// <summary>
    /// Null counts as an empty list when the world is applied.
    /// </summary>
    public List<TrophyRoadMilestone>? trophyRoadMilestones;
    public int trophiesToComplete;

    /// <summary>The template of its picture on the main menu.</summary>
    public string stageIcon = "";
    public Color chunkColor;
    public string stageNameStrId = "";

    /// <summary>For the first place, the second and so on.</summary>
    public List<EarningsPerRank> earnings = [];
    public List<GlubRaceID> enemiesPool = [];

    public void ApplyToLocalSettings()
    {
        LocalSettings.Add(GetAnalyticsKey(worldID), analyticsName);
        // Stores the full path, because the proxy later hands it to Resources.Template unchanged
        // and cuts the bare name off again for GetArenaName.
        for (var i = 0; i < m_arenaNames.Count; i++) LocalSettings.Add(GetArenasArenaKey(worldID, i), m_arenasResourcesPath + m_arenaNames[i]);
        for (var i = 0; i < (trophyRoadMilestones?.Count ?? 0); i++)
        {
            LocalSettings.Add(GetTrophyRoadTrophiesKey(worldID, i), trophyRoadMilestones![i].trophiesToUnlock);
            // Enums are stored as text, and the proxy turns them back with EnumFromValue.
            LocalSettings.Add(GetTrophyRoadCurrencyKey(worldID, i), Names.EnumToKeyId(trophyRoadMilestones[i].currencyType));
            LocalSettings.Add(GetTrophyRoadAmountKey(worldID, i), trophyRoadMilestones[i].amount);
        }

        LocalSettings.Add(GetCompleteTrophiesKey(worldID), trophiesToComplete);
        // Stores the template itself, not its path, so the templates must be registered before
        // this runs. Without a template no entry is written.
        if (Runtime.Current.Resources.Template(stageIcon) is { } icon) LocalSettings.Add(GetStageIconKey(worldID), icon);
        LocalSettings.Add(GetChunkColorKey(worldID), chunkColor);
        LocalSettings.Add(GetStageNameStrIdKey(worldID), stageNameStrId);
        // The index is the place counted from zero, so the winner's earnings are at 0.
        for (var i = 0; i < earnings.Count; i++) LocalSettings.Add(GetEarningsSoftCurrencyKey(worldID, i), earnings[i].softCurrency);
        for (var i = 0; i < enemiesPool.Count; i++) LocalSettings.Add(GetEnemiesPoolEnemyKey(worldID, i), Names.EnumToKeyId(enemiesPool[i]));
    }

    /// <summary>
    /// The names directly below the root are the worlds, since Key puts the world in the second
    /// segment. Without a root entry the list is empty.
    /// </summary>
    public static List<WorldID> GetWorldsIds() => [.. LocalSettings.GetEntry(GetWorldsKey())?.Names.Select(Names.EnumFromValue<WorldID>) ?? []];

    /// <summary>
    /// A key of type Entry stands for a branch rather than a value: readers take the names below
    /// it, here the worlds, in the list keys the indexes.
    /// </summary>
    public static KeyInfo GetWorldsKey() => new(Type.Entry, rootSettingsId);
    public static KeyInfo GetAnalyticsKey(WorldID world) => Key(Type.String, world, "analytics");
    public static KeyInfo GetArenasKey(WorldID world) => Key(Type.Entry, world, "arenas");
    public static KeyInfo GetArenasArenaKey(WorldID world, int index) => Key(Type.String, world, $"arenas.{index}.arena");
    public static KeyInfo GetTrophyRoadMilestonesKey(WorldID world) => Key(Type.Entry, world, "trophyRoadMilestones");
    public static KeyInfo GetTrophyRoadTrophiesKey(WorldID world, int index) => Key(Type.Int, world, $"trophyRoadMilestones.{index}.trophies");
    public static KeyInfo GetTrophyRoadCurrencyKey(WorldID world, int index) => Key(Type.String, world, $"trophyRoadMilestones.{index}.currency");
    public static KeyInfo GetTrophyRoadAmountKey(WorldID world, int index) => Key(Type.Int, world, $"trophyRoadMilestones.{index}.amount");
    public static KeyInfo GetCompleteTrophiesKey(WorldID world) => Key(Type.Int, world, "completeTrophies");
    public static KeyInfo GetStageIconKey(WorldID world) => Key(Type.SceneObject, world, "stageIcon");
    public static KeyInfo GetChunkColorKey(WorldID world) => Key(Type.Color, world, "chunkColor");
    public static KeyInfo GetStageNameStrIdKey(WorldID world) => Key(Type.String, world, "stageNameStrId");
    public static KeyInfo GetEarningsKey(WorldID world) => Key(Type.Entry, world, "earnings");
    public static KeyInfo GetEarningsSoftCurrencyKey(WorldID world, int index) => Key(Type.Int, world, $"earnings.{index}.softCurrency");
    public static KeyInfo GetEnemiesPoolKey(WorldID world) => Key(Type.Entry, world, "enemiesPool");
    public static KeyInfo GetEnemiesPoolEnemyKey(WorldID world, int index) => Key(Type.String, world, $"enemiesPool.{index}.glubId");

    /// <summary>
    /// Writes the world by its enum name, and GetWorldsIds parses that name back. Earnings of the
    /// first place in a world W end up at "world.W.earnings.0.softCurrency".
    /// </summary>
    static KeyInfo Key(Type type, WorldID world, string name) => new(type, $"{rootSettingsId}.{world}.{name}");
}

/// <summary>A gift on the way through a world.</summary>
public sealed class TrophyRoadMilestone
{
    /// <summary>Counted from the beginning of its world.</summary>
    public int trophiesToUnlock;
    public CurrencyType currencyType;
    public int amount;
}

/// <summary>What one place at the end of a match brings.</summary>
public sealed class EarningsPerRank
{
    public int softCurrency;
}
