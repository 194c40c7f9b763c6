/*
 * Loads the worlds from LocalSettings into memory and answers questions about them by id or by
 * position. Init must run after the worlds were applied through WorldSettings; until then each
 * query answers as for an unknown world. It rebuilds the map with the key methods of
 * WorldSettings, and ReadList recovers the lists. Most queries go through Find, which gives null
 * for an unknown world and so leads to their fallback values, while the position queries use the
 * order of the map itself.
 */
using Tumbloo.Settings.Keys;
using Names = Tumbloo.Settings.Helper;

namespace Tumbloo;

/// <summary>Everything the game knows about the worlds, in their order. Lists that belong to a world are its own: nobody changes them.</summary>
public sealed class WorldsDataProxy
{
    /// <summary>
    /// Ordered, because a world's position decides which one comes next.
    /// </summary>
    readonly OrderedDictionary<WorldID, WorldSettingsData> m_worldsDataMap = [];

    public void Init()
    {
        // Lets Init run again without keeping worlds that are no longer in the settings, or their
        // old positions.
        m_worldsDataMap.Clear();
        foreach (var world in WorldSettings.GetWorldsIds())
        {
            // Assigning by key appends a new world at the end, so the positions follow
            // GetWorldsIds. An id that came twice would replace its data and keep its first
            // position.
            m_worldsDataMap[world] = new()
            {
                analyticsName = LocalSettings.GetString(WorldSettings.GetAnalyticsKey(world)) ?? "",
                arenas = ReadList(WorldSettings.GetArenasKey(world), i => LocalSettings.GetString(WorldSettings.GetArenasArenaKey(world, i))!),
                trophyRoadMilestones = ReadList(WorldSettings.GetTrophyRoadMilestonesKey(world), i => new TrophyRoadMilestone
                {
                    trophiesToUnlock = LocalSettings.GetInt(WorldSettings.GetTrophyRoadTrophiesKey(world, i)),
                    currencyType = Names.EnumFromValue<CurrencyType>(LocalSettings.GetString(WorldSettings.GetTrophyRoadCurrencyKey(world, i))!),
                    amount = LocalSettings.GetInt(WorldSettings.GetTrophyRoadAmountKey(world, i)),
                }),
                trophiesToComplete = LocalSettings.GetInt(WorldSettings.GetCompleteTrophiesKey(world)),
                stageIcon = LocalSettings.GetSceneObject(WorldSettings.GetStageIconKey(world)),
                chunkColor = LocalSettings.GetColor(WorldSettings.GetChunkColorKey(world)),
                stageNameStrId = LocalSettings.GetString(WorldSettings.GetStageNameStrIdKey(world)) ?? "",
                earnings = ReadList(WorldSettings.GetEarningsKey(world), i => LocalSettings.GetInt(WorldSettings.GetEarningsSoftCurrencyKey(world, i))),
                enemiesPool = ReadList(WorldSettings.GetEnemiesPoolKey(world),
                    i => Names.EnumFromValue<GlubRaceID>(LocalSettings.GetString(WorldSettings.GetEnemiesPoolEnemyKey(world, i))!)),
            };
        }
    }

    /// <summary>
    /// A new list on each call, so changing it leaves the map alone.
    /// </summary>
    public List<WorldID> GetWorldsIds() => [.. m_worldsDataMap.Keys];

    public int GetWorldsCount() => m_worldsDataMap.Count;

    /// <summary>
    /// An index outside the map gives Undefined instead of throwing: with three worlds that is so
    /// for -1 and for 3.
    /// </summary>
    public WorldID GetWorldIdByIndex(int index) => index >= 0 && index < m_worldsDataMap.Count ? m_worldsDataMap.GetAt(index).Key : WorldID.Undefined;

    /// <summary>
    /// Gives -1 for a world that isn't in the map.
    /// </summary>
    public int GetWorldIndex(WorldID world) => m_worldsDataMap.IndexOf(world);

    /// <summary>
    /// The check for an unknown world is needed: its index -1 plus one would be 0 and wrongly name
    /// the first world as the next. After the last world the index runs out of range, which gives
    /// Undefined.
    /// </summary>
    public WorldID GetNextWorldId(WorldID world) => GetWorldIndex(world) is var index and >= 0 ? GetWorldIdByIndex(index + 1) : WorldID.Undefined;

    // For a world that doesn't exist all of these answer 0, empty or none.

    public int GetTrophiesToComplete(WorldID world) => Find(world)?.trophiesToComplete ?? 0;
    public string GetStageNameStrId(WorldID world) => Find(world)?.stageNameStrId ?? "";
    public string GetAnalyticsKey(WorldID world) => Find(world)?.analyticsName ?? "";
    public Func<SceneObject>? GetStageIconObject(WorldID world) => Find(world)?.stageIcon;
    public int GetArenasCount(WorldID world) => Find(world)?.arenas.Count ?? 0;
    /// <summary>
    /// A place beyond the list earns 0, just as an unknown world does.
    /// </summary>
    public int GetEarningsSoftCurrency(WorldID world, int index) => Find(world)?.earnings.ElementAtOrDefault(index) ?? 0;
    public List<GlubRaceID> GetEnemiesPool(WorldID world) => Find(world)?.enemiesPool ?? [];
    public List<TrophyRoadMilestone> GetTrophyRoadMilestones(WorldID world) => Find(world)?.trophyRoadMilestones ?? [];
    public Color GetChunkColor(WorldID world) => Find(world)?.chunkColor ?? Color.White;

    /// <summary>
    /// Only the last part of the path: "Arenas/Tutorial/A" gives "A". A missing path goes through
    /// GetFileName as null and comes out as an empty string.
    /// </summary>
    public string GetArenaName(WorldID world, int arenaIdx) => Path.GetFileName(Find(world)?.arenas.ElementAtOrDefault(arenaIdx)) ?? "";

    /// <summary>The template of one of the world's battlefields, or none.</summary>
    public Func<SceneObject>? GetWorldArenaObject(WorldID world, int arenaIdx)
    {
        // An unknown world, a world without arenas and an index out of range all end here.
        if (Find(world)?.arenas.ElementAtOrDefault(arenaIdx) is not { } path)
        {
            Runtime.Current.Log.Write($"Wrong arena idx, returning null: {arenaIdx}");
            return null;
        }

        // A path can be configured without a template behind it; the caller then gets null as
        // well, but the log names the path.
        var arena = Runtime.Current.Resources.Template(path);
        if (arena == null) Runtime.Current.Log.Write($"Wrong arena path, returning null: {path}");
        return arena;
    }

    /// <summary>
    /// The names below a list's branch are its indexes, "0", "1" and so on, and each is parsed and
    /// passed to the reader. A name that isn't a number makes int.Parse throw. An empty list was
    /// written without any entries, so a missing branch reads as an empty list.
    /// </summary>
    static List<T> ReadList<T>(KeyInfo list, Func<int, T> read) => [.. LocalSettings.GetEntry(list)?.Names.Select(name => read(int.Parse(name))) ?? []];

    WorldSettingsData? Find(WorldID world) => m_worldsDataMap.GetValueOrDefault(world);

    /// <summary>
    /// With all fields required, a new one doesn't compile until Init fills it.
    /// </summary>
    sealed class WorldSettingsData
    {
        public required string analyticsName;
        public required List<string> arenas;
        public required List<TrophyRoadMilestone> trophyRoadMilestones;
        public required int trophiesToComplete;
        public required Func<SceneObject>? stageIcon;
        public required Color chunkColor;
        public required string stageNameStrId;
        /// <summary>
        /// Only the amounts, one for each place, without the EarningsPerRank objects they were
        /// configured with.
        /// </summary>
        public required List<int> earnings;
        public required List<GlubRaceID> enemiesPool;
    }
}
