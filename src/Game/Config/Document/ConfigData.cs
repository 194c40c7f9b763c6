/*
 * Keeps each section as a public array and offers three ways in: a property for the first row, a
 * Get method for a row by id, and a lookup by tab, id and field given as text. The Get methods go
 * through Find, which indexes a section on its first lookup and reuses that index. The text lookup
 * takes its sections from GetSections, which lists the public array fields by reflection, and
 * scans the rows without the index. Fill the arrays before the first lookup by id, because Find
 * does not notice rows swapped inside an indexed array.
 */
using KModules.GameConfiguration.ConfigLoader;
using Notification = KModules.GameConfiguration.ConfigLoader.Notification;

namespace KModules.GameConfiguration;

/// <summary>
/// The game's configuration: sections of rows. A section's first row stands under its class's name, any row is found by
/// its id; both answer none where there is no such row. Nobody changes the rows once they are read.
/// </summary>
public sealed class ConfigData : AConfigData
{
    /// <summary>
    /// GetSections recognises a section by two traits: the field is public and its type is an
    /// array. A new section needs no registration there, but its row class must derive from
    /// ABaseConfigClass, or casting the array throws InvalidCastException. The empty default lets a
    /// section that was never filled be read like one without rows.
    /// </summary>
    public Energy[] energy = [];
    public Popups[] popups = [];
    public Notification[] notification = [];
    public General[] general = [];
    public MatchMaking[] matchMaking = [];
    public InApps[] inApps = [];
    public TimedOffer[] timedOffer = [];
    public TimedOffersRarity[] timedOffersRarity = [];
    public WorldOffer[] worldOffer = [];
    public OffersDistributionWeight[] offersDistributionWeight = [];
    public GlubPass[] glubPass = [];
    public Glubs[] glubs = [];
    public GlubsLevels[] glubsLevels = [];
    public GlubsSpells[] glubsSpells = [];
    public Spells[] spells = [];
    public GlubRarities[] glubRarities = [];
    public EventCountries[] eventCountries = [];
    public Leaderboard[] leaderboard = [];
    public LeaderboardBotProfiles[] leaderboardBotProfiles = [];
    public LeaderboardBotWinRate[] leaderboardBotWinRate = [];
    public LeaderboardBotEngage[] leaderboardBotEngage = [];
    /// <summary>
    /// ConfigLoader is resolved from the enclosing KModules.GameConfiguration namespace, which
    /// settles the class even if another Ads is in scope. GetSections reports the short type name,
    /// so the tab is still "Ads".
    /// </summary>
    public ConfigLoader.Ads[] ads = [];
    public Rewards[] rewards = [];
    public GlubPassRewards[] glubPassRewards = [];
    public GlubPassFallback[] glubPassFallback = [];
    public Gachas[] gachas = [];
    public GachaPoolItems[] gachaPoolItems = [];
    public GachaItemSettings[] gachaItemSettings = [];
    public GachaGlubSettings[] gachaGlubSettings = [];
    public GachaRaritySettings[] gachaRaritySettings = [];
    public MissionsData[] missionsData = [];
    public TutorialMissionsData[] tutorialMissionsData = [];
    public MissionGlubDistributions[] missionGlubDistributions = [];
    public DailyMissionsSettingsData[] dailyMissionsSettingsData = [];
    public Artefacts[] artefacts = [];
    public ArtefactProgression[] artefactProgression = [];
    public GachaArtefactSettings[] gachaArtefactSettings = [];
    public GachaArtefactRaritySettings[] gachaArtefactRaritySettings = [];
    public ArtefactSettings[] artefactSettings = [];

    /// <summary>
    /// One index per section, keyed by the array object. Arrays compare by reference, so assigning
    /// a new array to a section leads to a new index, while replacing an element of an indexed
    /// array leaves the old row in place. The values are typed as object because each index is a
    /// dictionary with its own row type. A lookup by id may write here, so it is not a pure read.
    /// </summary>
    readonly Dictionary<Array, object> m_rowsById = [];

    /// <summary>
    /// Position decides here, not the id. With rows whose ids are a, b, a, the property gives the
    /// row at index 0, while the Get method asked for a gives the one at index 2.
    /// </summary>
    public Energy? Energy => First(energy);
    public Popups? Popups => First(popups);
    public Notification? Notification => First(notification);
    public General? General => First(general);
    public MatchMaking? MatchMaking => First(matchMaking);
    public InApps? InApps => First(inApps);
    public TimedOffer? TimedOffer => First(timedOffer);
    public TimedOffersRarity? TimedOffersRarity => First(timedOffersRarity);
    public WorldOffer? WorldOffer => First(worldOffer);
    public OffersDistributionWeight? OffersDistributionWeight => First(offersDistributionWeight);
    public GlubPass? GlubPass => First(glubPass);
    public Glubs? Glubs => First(glubs);
    public GlubsLevels? GlubsLevels => First(glubsLevels);
    public GlubsSpells? GlubsSpells => First(glubsSpells);
    public Spells? Spells => First(spells);
    public GlubRarities? GlubRarities => First(glubRarities);
    public EventCountries? EventCountries => First(eventCountries);
    public Leaderboard? Leaderboard => First(leaderboard);
    public LeaderboardBotProfiles? LeaderboardBotProfiles => First(leaderboardBotProfiles);
    public LeaderboardBotWinRate? LeaderboardBotWinRate => First(leaderboardBotWinRate);
    public LeaderboardBotEngage? LeaderboardBotEngage => First(leaderboardBotEngage);
    public ConfigLoader.Ads? Ads => First(ads);
    public Rewards? Rewards => First(rewards);
    public GlubPassRewards? GlubPassRewards => First(glubPassRewards);
    public GlubPassFallback? GlubPassFallback => First(glubPassFallback);
    public Gachas? Gachas => First(gachas);
    public GachaPoolItems? GachaPoolItems => First(gachaPoolItems);
    public GachaItemSettings? GachaItemSettings => First(gachaItemSettings);
    public GachaGlubSettings? GachaGlubSettings => First(gachaGlubSettings);
    public GachaRaritySettings? GachaRaritySettings => First(gachaRaritySettings);
    public MissionsData? MissionsData => First(missionsData);
    public TutorialMissionsData? TutorialMissionsData => First(tutorialMissionsData);
    public MissionGlubDistributions? MissionGlubDistributions => First(missionGlubDistributions);
    public DailyMissionsSettingsData? DailyMissionsSettingsData => First(dailyMissionsSettingsData);
    public Artefacts? Artefacts => First(artefacts);
    public ArtefactProgression? ArtefactProgression => First(artefactProgression);
    public GachaArtefactSettings? GachaArtefactSettings => First(gachaArtefactSettings);
    public GachaArtefactRaritySettings? GachaArtefactRaritySettings => First(gachaArtefactRaritySettings);
    public ArtefactSettings? ArtefactSettings => First(artefactSettings);

    /// <summary>
    /// Null means that the section has no row with this id, where the text lookup would throw
    /// instead. The comparison is exact, so case counts. A null id makes the dictionary throw
    /// ArgumentNullException.
    /// </summary>
    public Energy? GetEnergy(string id) => Find(energy, id);
    public Popups? GetPopups(string id) => Find(popups, id);
    public Notification? GetNotification(string id) => Find(notification, id);
    public General? GetGeneral(string id) => Find(general, id);
    public MatchMaking? GetMatchMaking(string id) => Find(matchMaking, id);
    public InApps? GetInApps(string id) => Find(inApps, id);
    public TimedOffer? GetTimedOffer(string id) => Find(timedOffer, id);
    public TimedOffersRarity? GetTimedOffersRarity(string id) => Find(timedOffersRarity, id);
    public WorldOffer? GetWorldOffer(string id) => Find(worldOffer, id);
    public OffersDistributionWeight? GetOffersDistributionWeight(string id) => Find(offersDistributionWeight, id);
    public GlubPass? GetGlubPass(string id) => Find(glubPass, id);
    public Glubs? GetGlubs(string id) => Find(glubs, id);
    public GlubsLevels? GetGlubsLevels(string id) => Find(glubsLevels, id);
    public GlubsSpells? GetGlubsSpells(string id) => Find(glubsSpells, id);
    public Spells? GetSpells(string id) => Find(spells, id);
    public GlubRarities? GetGlubRarities(string id) => Find(glubRarities, id);
    public EventCountries? GetEventCountries(string id) => Find(eventCountries, id);
    public Leaderboard? GetLeaderboard(string id) => Find(leaderboard, id);
    public LeaderboardBotProfiles? GetLeaderboardBotProfiles(string id) => Find(leaderboardBotProfiles, id);
    public LeaderboardBotWinRate? GetLeaderboardBotWinRate(string id) => Find(leaderboardBotWinRate, id);
    public LeaderboardBotEngage? GetLeaderboardBotEngage(string id) => Find(leaderboardBotEngage, id);
    public ConfigLoader.Ads? GetAds(string id) => Find(ads, id);
    public Rewards? GetRewards(string id) => Find(rewards, id);
    public GlubPassRewards? GetGlubPassRewards(string id) => Find(glubPassRewards, id);
    public GlubPassFallback? GetGlubPassFallback(string id) => Find(glubPassFallback, id);
    public Gachas? GetGachas(string id) => Find(gachas, id);
    public GachaPoolItems? GetGachaPoolItems(string id) => Find(gachaPoolItems, id);
    public GachaItemSettings? GetGachaItemSettings(string id) => Find(gachaItemSettings, id);
    public GachaGlubSettings? GetGachaGlubSettings(string id) => Find(gachaGlubSettings, id);
    public GachaRaritySettings? GetGachaRaritySettings(string id) => Find(gachaRaritySettings, id);
    public MissionsData? GetMissionsData(string id) => Find(missionsData, id);
    public TutorialMissionsData? GetTutorialMissionsData(string id) => Find(tutorialMissionsData, id);
    public MissionGlubDistributions? GetMissionGlubDistributions(string id) => Find(missionGlubDistributions, id);
    public DailyMissionsSettingsData? GetDailyMissionsSettingsData(string id) => Find(dailyMissionsSettingsData, id);
    public Artefacts? GetArtefacts(string id) => Find(artefacts, id);
    public ArtefactProgression? GetArtefactProgression(string id) => Find(artefactProgression, id);
    public GachaArtefactSettings? GetGachaArtefactSettings(string id) => Find(gachaArtefactSettings, id);
    public GachaArtefactRaritySettings? GetGachaArtefactRaritySettings(string id) => Find(gachaArtefactRaritySettings, id);
    public ArtefactSettings? GetArtefactSettings(string id) => Find(artefactSettings, id);

    /// <summary>Every section in the document's order, with the class of its rows.</summary>
    public IEnumerable<(Type row, ABaseConfigClass[] rows)> GetSections() =>
        from field in GetType().GetFields()
        where field.FieldType.IsArray
        select (field.FieldType.GetElementType()!, (ABaseConfigClass[])field.GetValue(this)!);

    /// <summary>
    /// There are three outcomes. An unknown tab, or a section set to null, gives false. A known tab
    /// without the id throws, and so does an empty section. Once the row is found, its own
    /// TryGetValue decides both the result and the value.
    /// </summary>
    protected override bool InternalTryGetValue<T>(string tab, string id, string field, out T value)
    {
        value = default!;
        // The tab is compared with the name of the row class, not of the field: "Energy" matches,
        // "energy" does not. Without a match FirstOrDefault gives a tuple of two nulls, which the
        // next check relies on.
        var (_, rows) = GetSections().FirstOrDefault(section => section.row.Name == tab);
        if (rows == null) return false;
        // Taking the last match follows the rule Find has for duplicate ids: for a, b, a both pick
        // index 2. Taking the first would make the two routes disagree.
        if (rows.LastOrDefault(row => row.id == id) is { } found) return found.TryGetValue(field, out value);
        throw new KeyNotFoundException($"The configuration has no row \"{id}\" in {tab}.");
    }

    /// <summary>
    /// The pattern fails for null as well as for length 0, so neither case reaches the index
    /// access.
    /// </summary>
    static T? First<T>(T[]? rows) where T : ABaseConfigClass => rows is { Length: > 0 } ? rows[0] : null;

    /// <summary>
    /// Finds a row through the section's index. The first call for an array costs one pass over its
    /// rows, later calls only dictionary lookups.
    /// </summary>
    T? Find<T>(T[]? rows, string id) where T : ABaseConfigClass
    {
        // A dictionary key may not be null, so a null section has to leave before the index is
        // asked for.
        if (rows == null) return null;
        if (!m_rowsById.TryGetValue(rows, out var found))
        {
            // The row count is only a starting capacity; with duplicate ids fewer entries remain.
            // Filling by the indexer matters, since Add would throw on the second row with the
            // same id.
            var byId = new Dictionary<string, T>(rows.Length);
            // Of two rows with one id the later one counts.
            foreach (var row in rows) byId[row.id] = row;
            // The inner assignment also puts the new index into found, so the return below serves
            // both paths.
            m_rowsById.Add(rows, found = byId);
        }

        // The cast holds because the index stored under an array was built here with that array's
        // row type. An id without a row gives null.
        return ((Dictionary<string, T>)found).GetValueOrDefault(id);
    }
}
