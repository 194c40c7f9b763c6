/*
 * Carries one race's built-in values and copies them into LocalSettings, from where the static
 * methods read them back by race. ApplyToLocalSettings must therefore have run for a race before
 * the readers can find it. Lists are stored as numbered branches, and Numbers turns the names of
 * such a branch back into indexes or levels. Nightmare values lie on a parallel branch; mana costs
 * fall back to the ordinary ones, while prices and ranks of levels exist only once.
 */
using Tumbloo.Settings.Keys;
using Names = Tumbloo.Settings.Helper;
using Type = Tumbloo.Settings.Keys.Type;

namespace Tumbloo;

/// <summary>A race as the game brings it along. Most values are the configuration's own, which normally counts: see <see cref="GlubsDataProxy"/>.</summary>
public sealed partial class GlubLoadingInfo
{
    /// <summary>
    /// Shared by the key builder and GetGlubsIDs, which takes every name directly below this root
    /// for a race; nothing else may be stored at that depth.
    /// </summary>
    public const string s_rootSettingsId = "glub";

    /// <summary>
    /// Decides the branch that all values are written to, so it has to be set before
    /// ApplyToLocalSettings runs.
    /// </summary>
    public GlubRaceID m_glubRaceId;

    /// <summary>For trying values out: these count, whatever the configuration says.</summary>
    public bool m_localOverriden;
    public string m_analyticsName = "";
    public string m_titleStrId = "";
    public string m_descriptionStrId = "";
    public string m_descriptionShortStrId = "";
    public GlubRarity m_rarity;
    public bool m_startsUnlocked;
    public SpellID m_spellCastedOnMaxHP;

    /// <summary>What to build in a battle, and in menus.</summary>
    public string m_battleTemplate = "";
    public string m_uiTemplate = "";

    /// <summary>The player's own colours, then those that opponents may take instead.</summary>
    public List<GlubColorPreset> m_colors = [];

    /// <summary>The trophies that each rank takes.</summary>
    public List<int> m_masteryLevels = [];
    public float m_upgradeRatingBase;
    public float m_upgradeRatingGrowth;
    public float m_aiSkill;
    public float m_aiUpgradeRatingBase;
    public float m_aiUpgradeRatingGrowth;
    public List<SpellManaCost> m_manaCosts = [];
    public List<LevelUpgradeEntry> m_levelUpgradeEntries = [];
    /// <summary>
    /// May be null, or hold only one of its two lists; ApplyToLocalSettings checks them separately.
    /// </summary>
    public GlubSpellOverrideInfo? m_nightmareOverrides;

    /// <summary>
    /// Writes ordinary values first and nightmare ones last, so that a race without overrides is
    /// still stored in full for ordinary play.
    /// </summary>
    public void ApplyToLocalSettings()
    {
        var race = m_glubRaceId;
        LocalSettings.Add(GetLocalOverridenKey(race), m_localOverriden);
        LocalSettings.Add(GetAnalyticsKey(race), m_analyticsName);
        LocalSettings.Add(GetTitleStrIdKey(race), m_titleStrId);
        // Enums are stored as text in the form that EnumToKeyId gives, and the loader turns that
        // text back with EnumFromValue.
        LocalSettings.Add(GetRarityKey(race), Names.EnumToKeyId(m_rarity));
        LocalSettings.Add(GetDescriptionStrIdKey(race, false), m_descriptionStrId);
        LocalSettings.Add(GetDescriptionStrIdKey(race, true), m_descriptionShortStrId);
        LocalSettings.Add(GetStartsUnlockedKey(race), m_startsUnlocked);
        AddTemplate(GetBattleTemplateKey(race), m_battleTemplate);
        AddTemplate(GetUITemplateKey(race), m_uiTemplate);
        LocalSettings.Add(GetSpellCastedOnMaxHPKey(race), Names.EnumToKeyId(m_spellCastedOnMaxHP));
        // The place in the list becomes the key's number, which keeps the player's own colours at
        // 0, where GetHumanColorPreset looks for them.
        for (var i = 0; i < m_colors.Count; i++)
        {
            LocalSettings.Add(GetColorBodyKey(race, i), m_colors[i].bodyColor);
            LocalSettings.Add(GetColorEyeKey(race, i), m_colors[i].eyeColor);
            LocalSettings.Add(GetColorIrisKey(race, i), m_colors[i].irisColor);
        }

        LocalSettings.Add(GetMasteryLevelsCountKey(race), m_masteryLevels.Count);
        for (var i = 0; i < m_masteryLevels.Count; i++) LocalSettings.Add(GetMasteryLevelKey(race, i), m_masteryLevels[i]);
        AddManaCosts(m_manaCosts, isNightmare: false);
        LocalSettings.Add(GetAISkillKey(race), m_aiSkill);
        LocalSettings.Add(GetUpgradeRatingBaseKey(race), m_upgradeRatingBase);
        LocalSettings.Add(GetUpgradeRatingGrowthKey(race), m_upgradeRatingGrowth);
        LocalSettings.Add(GetAIUpgradeRatingBaseKey(race), m_aiUpgradeRatingBase);
        LocalSettings.Add(GetAIUpgradeRatingGrowthKey(race), m_aiUpgradeRatingGrowth);
        AddLevels(m_levelUpgradeEntries, isNightmare: false);

        // A missing list is logged and its keys stay unwritten, but loading goes on. Without
        // special costs, GetManaCost answers with the usual ones; levels have no such fallback in
        // GetLevelUpgrades.
        if (m_nightmareOverrides?.manaCosts is { } costs) AddManaCosts(costs, isNightmare: true);
        else Runtime.Current.Log.Error($"glub {race} doesnt have mana overrides");
        if (m_nightmareOverrides?.levelUpgradeEntries is { } levels) AddLevels(levels, isNightmare: true);
        else Runtime.Current.Log.Error($"glub {race} doesnt have skills overrides");
    }

    /// <summary>
    /// Lists the races by the names found below the root, and gives an empty list when the root has
    /// no entry yet.
    /// </summary>
    public static List<GlubRaceID> GetGlubsIDs() =>
        [.. LocalSettings.GetEntry(new(Type.Entry, s_rootSettingsId))?.Names.Select(Names.EnumFromValue<GlubRaceID>) ?? []];

    public static GlubColorPreset GetHumanColorPreset(GlubRaceID race) => GetColorPreset(race, 0);

    /// <summary>
    /// Keeps the order in which the settings list the numbers; unlike GetLevelUpgrades, it doesn't
    /// sort them.
    /// </summary>
    public static List<GlubColorPreset> GetColorPresets(GlubRaceID race) => [.. Numbers(GetColorsKey(race)).Select(index => GetColorPreset(race, index))];

    /// <summary>An opponent who shows the race off pays its own price, or the usual one where it has none.</summary>
    public static int GetManaCost(GlubRaceID race, SpellID spell, bool nightmareOn)
    {
        // The pattern tests for a found price, not for one above zero: a special price of 0 beats
        // a usual price of 3. A spell found in neither list is logged and costs 0, which the
        // caller can't tell from a free spell.
        if (nightmareOn && FindManaCost(race, spell, true) is { } special) return special;
        if (FindManaCost(race, spell, false) is { } usual) return usual;
        Runtime.Current.Log.Error($"An attempt to get a mana cost for the spell {spell} for the {race}, when this spell is not in it.");
        return 0;
    }

    /// <summary>A new list in the order of the levels. Prices and ranks are the same for everybody.</summary>
    public static List<LevelUpgradeEntry> GetLevelUpgrades(GlubRaceID race, bool isNightmare) =>
    [
        .. Numbers(GetLevelsKey(race, isNightmare)).Order().Select(level => new LevelUpgradeEntry
        {
            level = level,
            upgradeCost = LocalSettings.GetInt(GetLevelPriceKey(race, level, false)),
            shardsRequired = LocalSettings.GetInt(GetLevelShardPriceKey(race, level, false)),
            maxMasteryLevel = LocalSettings.GetInt(GetLevelMaxMasteryLevelKey(race, level)),
            battleSettings = new()
            {
                attack = LocalSettings.GetInt(GetUpgradeAttackKey(race, level, isNightmare)),
                defence = LocalSettings.GetInt(GetUpgradeDefenceKey(race, level, isNightmare)),
                power = LocalSettings.GetInt(GetUpgradePowerKey(race, level, isNightmare)),
            },
            upgradesIds =
            [
                .. from i in Numbers(GetLevelUpgradesKey(race, level, isNightmare))
                   select Names.EnumFromValue<UpgradeID>(LocalSettings.GetString(GetUpgradeKey(race, level, i, isNightmare))!),
            ],
        }),
    ];

    /// <summary>
    /// Puts the preset together from three separate settings, as ApplyToLocalSettings stores no
    /// preset as a whole.
    /// </summary>
    static GlubColorPreset GetColorPreset(GlubRaceID race, int index) =>
        new(LocalSettings.GetColor(GetColorBodyKey(race, index)), LocalSettings.GetColor(GetColorEyeKey(race, index)),
            LocalSettings.GetColor(GetColorIrisKey(race, index)));

    /// <summary>
    /// Walks the stored list and stops at the first entry with this spell, so of two entries for
    /// one spell the one listed first counts. Null means that the list lacks the spell, or that
    /// there is no list.
    /// </summary>
    static int? FindManaCost(GlubRaceID race, SpellID spell, bool isNightmare)
    {
        // Must be the same conversion that AddManaCosts uses, because the stored texts are
        // compared as they are.
        var name = Names.EnumToKeyId(spell);
        foreach (var index in Numbers(GetManaCostsKey(race, isNightmare)))
        {
            if (LocalSettings.GetString(GetManaCostSpellIdKey(race, index, isNightmare)) == name)
                return LocalSettings.GetInt(GetManaCostCostKey(race, index, isNightmare));
        }

        return null;
    }

    /// <summary>The places in a list among the settings.</summary>
    static IEnumerable<int> Numbers(KeyInfo list) => LocalSettings.GetEntry(list)?.Names.Select(int.Parse) ?? [];

    /// <summary>
    /// Without a template at this path nothing is stored, and the key stays absent.
    /// </summary>
    static void AddTemplate(KeyInfo key, string path)
    {
        if (Runtime.Current.Resources.Template(path) is { } template) LocalSettings.Add(key, template);
    }

    /// <summary>
    /// Numbers the costs from 0 without gaps. The proxy relies on this: it counts upwards and stops
    /// at the first number that has no spell.
    /// </summary>
    void AddManaCosts(List<SpellManaCost> costs, bool isNightmare)
    {
        for (var i = 0; i < costs.Count; i++)
        {
            LocalSettings.Add(GetManaCostSpellIdKey(m_glubRaceId, i, isNightmare), Names.EnumToKeyId(costs[i].spellId));
            LocalSettings.Add(GetManaCostCostKey(m_glubRaceId, i, isNightmare), costs[i].spellCost);
        }
    }

    /// <summary>
    /// Files each entry under its own level rather than its place in the list: entries for levels 0
    /// and 2 land on "levels.0" and "levels.2". The upgrades inside an entry are numbered by place.
    /// </summary>
    void AddLevels(List<LevelUpgradeEntry> entries, bool isNightmare)
    {
        var race = m_glubRaceId;
        foreach (var entry in entries)
        {
            // These three keys have no nightmare version in use, so whatever a nightmare entry
            // holds for price, shards and rank is ignored, and GetLevelUpgrades fills them from
            // the ordinary branch.
            if (!isNightmare)
            {
                LocalSettings.Add(GetLevelPriceKey(race, entry.level, false), entry.upgradeCost);
                LocalSettings.Add(GetLevelShardPriceKey(race, entry.level, false), entry.shardsRequired);
                LocalSettings.Add(GetLevelMaxMasteryLevelKey(race, entry.level), entry.maxMasteryLevel);
            }

            for (var i = 0; i < entry.upgradesIds.Count; i++)
                LocalSettings.Add(GetUpgradeKey(race, entry.level, i, isNightmare), Names.EnumToKeyId(entry.upgradesIds[i]));
            // Missing battle settings are written as zeros instead of being left out. That also
            // makes the level's branch exist when it has no upgrades, so Numbers still finds the
            // level.
            LocalSettings.Add(GetUpgradeAttackKey(race, entry.level, isNightmare), entry.battleSettings?.attack ?? 0);
            LocalSettings.Add(GetUpgradeDefenceKey(race, entry.level, isNightmare), entry.battleSettings?.defence ?? 0);
            LocalSettings.Add(GetUpgradePowerKey(race, entry.level, isNightmare), entry.battleSettings?.power ?? 0);
        }
    }
}
