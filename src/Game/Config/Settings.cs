/*
 * Gives the rest of the game typed access to one configuration document. Initialize starts the
 * loader, whose result comes back through OnConfigDataLoaded and replaces the document only if it
 * passes ValidateConfig. Static members read through data, which falls back to the bundled copy
 * when no document is held yet. Lookups turn enum ids into the text keys of the rows, and a few
 * methods build levels, spells, rewards or offer weights out of several rows.
 */
using KModules.GameConfiguration;
using KModules.GameConfiguration.ConfigLoader;
using KModules.Logger;
using DailyMissionId = Tumbloo.DailyMissionsSettings.DailyMissionId;
using Names = Tumbloo.Settings.Helper;

namespace Tumbloo.Temp;

/// <summary>The one door to the game's configuration. Rows are the document's own: nobody changes them.</summary>
public sealed class Settings : Singleton<Settings>
{
    /// <summary>
    /// Null until a document is accepted or somebody reads data. The bundled copy put here by an
    /// early read is replaced when a loaded document is accepted.
    /// </summary>
    ConfigData? m_configData;
    /// <summary>
    /// Says that loading has ended, not that a loaded document is held: a load error sets it too,
    /// while reading the bundled copy doesn't.
    /// </summary>
    bool m_initialized;

    /// <summary>Whoever asks before the configuration is loaded gets the copy that comes with the game.</summary>
    public static ConfigData data => Instance.m_configData ?? Instance.UseDefaultData();

    public static string variant => data.variant;
    public static General? general => data.General;
    public static MatchMaking? matchMaking => data.MatchMaking;
    public static Energy? energy => data.Energy;
    public static Popups? popups => data.Popups;
    public static InApps? inApps => data.InApps;
    public static Leaderboard? leaderboard => data.Leaderboard;
    public static KModules.GameConfiguration.ConfigLoader.Ads? ads => data.Ads;
    public static DailyMissionsSettingsData? dailyMissionsSettingsData => data.DailyMissionsSettingsData;
    public static ArtefactSettings? artefactSettings => data.ArtefactSettings;
    public static MissionsData[] missionsData => data.missionsData;
    public static TutorialMissionsData[] tutorialMissionsData => data.tutorialMissionsData;
    public static Artefacts[] artefacts => data.artefacts;
    public static ArtefactProgression[] artefactProgression => data.artefactProgression;
    public static GachaArtefactSettings[] gachaArtefactSettings => data.gachaArtefactSettings;
    public static GachaArtefactRaritySettings[] gachaArtefactRaritySettings => data.gachaArtefactRaritySettings;

    /// <summary>In the order of their first appearance.</summary>
    public static List<string> PossibleGlubPassSeasons => [.. data.glubPassRewards.Select(row => row.season).Distinct()];

    /// <summary>
    /// Rows are keyed by text, so the enum id is translated first. Callers must expect null when
    /// there is no row for an id.
    /// </summary>
    public static KModules.GameConfiguration.ConfigLoader.Notification? Notifications(LocalNotificationsId id) => data.GetNotification(Names.EnumToKeyId(id));
    public static Glubs? GlubsData(GlubRaceID id) => data.GetGlubs(Names.EnumToKeyId(id));
    public static Spells? SpellsData(SpellID id) => data.GetSpells(Names.EnumToKeyId(id));
    public static GlubRarities? GlubRaritiesData(GlubRarity id) => data.GetGlubRarities(Names.EnumToKeyId(id));
    public static MissionsData? MissionsData(DailyMissionId id) => data.GetMissionsData(Names.EnumToKeyId(id));
    public static TutorialMissionsData? TutorialMissionsData(DailyMissionId id) => data.GetTutorialMissionsData(Names.EnumToKeyId(id));
    /// <summary>
    /// Here the caller already has the row's text id, so nothing is translated.
    /// </summary>
    public static EventCountries? EventCountriesData(string eventId) => data.GetEventCountries(eventId);
    public static MissionGlubDistributions? MissionGlubDistributions(string id) => data.GetMissionGlubDistributions(id);

    /// <summary>A race's levels, counted from 0, up to the first gap.</summary>
    public static Dictionary<int, GlubsLevels>? GlubLevelsData(GlubRaceID id)
    {
        // Null means an unknown race, which FindRace has logged; a known race whose first level is
        // missing gives an empty dictionary instead.
        if (FindRace(id) is not { } race) return null;
        var levels = new Dictionary<int, GlubsLevels>();
        // Row ids are the race's id followed by a number from 1, while the result counts from 0.
        // With maxLevel 3 the rows ending in 1, 2 and 3 get the keys 0, 1 and 2; if the second is
        // missing, only key 0 is returned.
        for (var number = 1; number <= race.maxLevel; number++)
        {
            if (data.GetGlubsLevels($"{race.id}{number}") is not { } level)
            {
                KDebug.LogError($"Glub level doesn't exist! Breaking the loop.{race.id}{number}");
                break;
            }

            // Shifts the row's number to the zero-based level that callers use as the key.
            levels[number - 1] = level;
        }

        return levels;
    }

    /// <summary>A race's spells; never more than it has levels.</summary>
    public static List<GlubsSpells>? GlubSpellsData(GlubRaceID id)
    {
        if (FindRace(id) is not { } race) return null;
        // The next row number is always the count so far plus 1, so spell 1 lands at index 0. The
        // first missing row ends the list without a log line, unlike a missing level, and maxLevel
        // bounds it even if more rows exist.
        var spells = new List<GlubsSpells>();
        while (spells.Count < race.maxLevel && data.GetGlubsSpells($"{race.id}{spells.Count + 1}") is { } spell) spells.Add(spell);
        return spells;
    }

    /// <summary>The gifts under this id; none for an empty id.</summary>
    public static Reward FindReward(string id)
    {
        var reward = Reward.Empty;
        // An empty id means that no gift was set, so it isn't logged, unlike an id without a row.
        if (id == "") return reward;
        if (data.GetRewards(id) is not { } row)
        {
            Runtime.Current.Log.Error($"Can't find reward '{id}' in the config, will use empty reward.");
            return reward;
        }

        // The row's lists are copied into new ones, so that later changes to the reward's lists
        // don't reach the configuration.
        reward.currencyPairs = [.. row.currency.Select(item => new Reward.CurrencyPair { type = item.type, value = item.amount })];
        reward.shardPairs = [.. row.glubShards.Select(item => new Reward.ShardsPair { glubRaceID = item.glubRace, amount = item.amount })];
        // These names are plain text in the row and may be unknown to this version; such names are
        // logged and left out, and the rest of the reward still counts.
        reward.glubs = KnownMembers<GlubRaceID>(row.glubs);
        reward.gachas = [.. row.gachas];
        reward.randomGlubsOfRarity = KnownMembers<GlubRarity>(row.randomGlubsRarity);
        // Shards, energy and trophies are added only when above 0, so a row that leaves them at 0
        // adds no such part.
        if (row.shardsForGivenGlub > 0) reward.AddShardsForGlubGiven(row.shardsForGivenGlub);
        if (row.energy > 0) reward.AddEnergy(row.energy);
        if (row.trophies > 0) reward.AddTrophies(row.trophies);
        // Comes last, when every part is filled in. The early returns above don't reach it.
        reward.OnValidated();
        return reward;
    }

    public static CurrencyItem GetCurrencyItem(string type, int amount) => new() { type = Names.EnumFromValue<CurrencyType>(type), amount = amount };

    /// <summary>Starts loading; <see cref="IsInitialized"/> tells when the configuration is there.</summary>
    public void Initialize(BackendDataLoader loader)
    {
        // A later boot in the same run keeps the document: players, prices and matches were made from it.
        if (m_initialized) return;
        // Both handlers are attached before LoadAsync, so that an error or a login during loading
        // isn't missed.
        loader.OnConfigDataLoadError += OnConfigDataLoadError;
        loader.OnBackendLogin += client => OnlineController.Instance.OnLoggedInExternally(client, loader);
        // The loader hands the document to OnConfigDataLoaded, whose bool tells it whether the
        // document was accepted.
        loader.LoadAsync(OnConfigDataLoaded);
    }

    /// <summary>
    /// Also true after a load error, so whoever waits for it can go on with the bundled copy.
    /// </summary>
    public bool IsInitialized() => m_initialized;

    /// <summary>Takes a document in use, unless it lacks what the game can't do without.</summary>
    public bool OnConfigDataLoaded(ConfigData configData)
    {
        // A refused document changes nothing: the one in use stays, and so does the initialized
        // flag.
        if (!ValidateConfig(configData)) return false;
        m_configData = configData;
        m_initialized = true;
        return true;
    }

    static bool ValidateConfig(ConfigData configData)
    {
        // The checks stop at the first empty table, so the log names only that one: with both
        // glubs and leaderboard empty it says "glubs".
        var missing =
            configData.glubs.Length == 0 ? "glubs"
            : configData.eventCountries.Length == 0 ? "eventCountries"
            : configData.leaderboard.Length == 0 ? "leaderboard"
            : configData.gachaPoolItems.Length == 0 ? "gacha"
            : null;
        if (missing == null) LogChannels.Configs.Write("config validated");
        else LogChannels.Configs.Warn($"config not validated as {missing} data's missing");
        return missing == null;
    }

    /// <summary>
    /// The shared lookup for levels and spells; it logs an unknown race, so its callers just pass
    /// the null on.
    /// </summary>
    static Glubs? FindRace(GlubRaceID id)
    {
        var race = GlubsData(id);
        if (race == null) KDebug.LogError($"Unknown glub! {id}");
        return race;
    }

    /// <summary>The server may know races that this version of the game doesn't.</summary>
    static List<T> KnownMembers<T>(IEnumerable<string> names) where T : struct, Enum
    {
        // Keeps the order of the names, and a name that is written twice appears twice.
        var members = new List<T>();
        foreach (var name in names)
        {
            if (Names.TryGetEnum<T>(name, out var member)) members.Add(member);
            else KDebug.LogError($"The configuration names an unknown {typeof(T).Name}: {name}");
        }

        return members;
    }

    /// <summary>
    /// Stores what it returns, so the bundled copy is read once. If it can't be read, an empty
    /// document takes its place, so data is never null. This copy doesn't go through
    /// ValidateConfig.
    /// </summary>
    ConfigData UseDefaultData() => m_configData = BackendDataLoader.ReadDefaultConfig(Game.Resources) ?? new();

    /// <summary>
    /// Sets no document: the next read of data takes the bundled copy unless one is already held.
    /// </summary>
    void OnConfigDataLoadError()
    {
        KDebug.LogError("DiruveDataLoader returned an error!");
        // A damaged installation may still work in part; waiting would not mend it.
        m_initialized = true;
    }

    /// <summary>What the offers are made of.</summary>
    public static class Offers
    {
        public static GlubPass? glubPass => data.GlubPass;
        public static TimedOffer? timed => data.TimedOffer;

        public static TimedOffersRarity? TimedOffer(GlubRarity rarity) => data.GetTimedOffersRarity(Names.EnumToKeyId(rarity));

        public static WorldOffer? WorldOffer(WorldID world) => data.GetWorldOffer(Names.EnumToKeyId(world));

        /// <summary>How often each race of a rarity is offered.</summary>
        public static Dictionary<GlubRaceID, int> GlubsWeights(GlubRarity rarity)
        {
            // Only races that have a row appear, so a caller must expect missing keys or an empty
            // result. If a race has two rows, the later weight wins.
            var weights = new Dictionary<GlubRaceID, int>();
            var races = MetagameInfo.Instance.GlubsData;
            foreach (var row in data.offersDistributionWeight)
            {
                // The rarity comes from the metagame's race data, not from the row. The name is
                // checked first, since race has no meaning when it is unknown; such rows are
                // passed over without a log line.
                if (Names.TryGetEnum<GlubRaceID>(row.id, out var race) && races.GetGlubRarity(race) == rarity) weights[race] = row.weight;
            }

            return weights;
        }
    }
}
