/*
 * Builds the address and type under which each value of a race is kept among the local settings,
 * without reading or writing anything itself. Addresses start with the root id and the race, and
 * lists add a number for each element. ApplyToLocalSettings writes through these methods and the
 * static readers of the same class read through them, so a name changed here changes for both
 * sides at once. Keys of type Entry stand for a branch, whose child names give the numbers of a
 * list.
 */
using Tumbloo.Settings.Keys;
using Type = Tumbloo.Settings.Keys.Type;

namespace Tumbloo;

// Where each of a race's values lies among the settings.
public sealed partial class GlubLoadingInfo
{
    public static KeyInfo GetLocalOverridenKey(GlubRaceID race) => Key(Type.Bool, race, "localOverriden");
    public static KeyInfo GetAnalyticsKey(GlubRaceID race) => Key(Type.String, race, "analytics");
    public static KeyInfo GetTitleStrIdKey(GlubRaceID race) => Key(Type.String, race, "titleStrId");
    public static KeyInfo GetRarityKey(GlubRaceID race) => Key(Type.String, race, "rarity");
    /// <summary>
    /// The short text has a name of its own beside the long one, so both can be stored for one
    /// race.
    /// </summary>
    public static KeyInfo GetDescriptionStrIdKey(GlubRaceID race, bool isShort) =>
        Key(Type.String, race, isShort ? "descriptionStrIdshort" : "descriptionStrId");
    public static KeyInfo GetStartsUnlockedKey(GlubRaceID race) => Key(Type.Bool, race, "startsUnlocked");
    public static KeyInfo GetBattleTemplateKey(GlubRaceID race) => Key(Type.SceneObject, race, "battleTemplate");
    public static KeyInfo GetUITemplateKey(GlubRaceID race) => Key(Type.SceneObject, race, "uiTemplate");
    public static KeyInfo GetSpellCastedOnMaxHPKey(GlubRaceID race) => Key(Type.String, race, "spellCastedOnMaxHP");

    public static KeyInfo GetColorsKey(GlubRaceID race) => Key(Type.Entry, race, "visual.colors");
    /// <summary>
    /// Names the branch of one preset; the three colours hang below it, as in
    /// "glub.{race}.visual.colors.0.colorPreset.body".
    /// </summary>
    public static KeyInfo GetColorPresetKey(GlubRaceID race, int index) => Key(Type.Entry, race, $"visual.colors.{index}.colorPreset");
    public static KeyInfo GetColorBodyKey(GlubRaceID race, int index) => new(Type.Color, GetColorPresetKey(race, index).id + ".body");
    public static KeyInfo GetColorEyeKey(GlubRaceID race, int index) => new(Type.Color, GetColorPresetKey(race, index).id + ".eye");
    public static KeyInfo GetColorIrisKey(GlubRaceID race, int index) => new(Type.Color, GetColorPresetKey(race, index).id + ".iris");

    /// <summary>
    /// The number of ranks is stored apart from the ranks, because the loader counts up to it
    /// instead of listing a branch.
    /// </summary>
    public static KeyInfo GetMasteryLevelsCountKey(GlubRaceID race) => Key(Type.Int, race, "masteryCount");
    public static KeyInfo GetMasteryLevelKey(GlubRaceID race, int level) => Key(Type.Int, race, $"mastery.{level}");

    public static KeyInfo GetAISkillKey(GlubRaceID race) => Key(Type.Float, race, "aiSkill");
    public static KeyInfo GetUpgradeRatingBaseKey(GlubRaceID race) => Key(Type.Float, race, "upgradeRatingBase");
    public static KeyInfo GetUpgradeRatingGrowthKey(GlubRaceID race) => Key(Type.Float, race, "upgradeRatingGrowth");
    public static KeyInfo GetAIUpgradeRatingBaseKey(GlubRaceID race) => Key(Type.Float, race, "aiUpgradeRatingBase");
    public static KeyInfo GetAIUpgradeRatingGrowthKey(GlubRaceID race) => Key(Type.Float, race, "aiUpgradeRatingGrowth");

    /// <summary>
    /// The prefix keeps the two price lists on separate branches, "manaCost" and
    /// "nightmare.manaCost", so that the same index in both can name different spells.
    /// </summary>
    public static KeyInfo GetManaCostsKey(GlubRaceID race, bool isNightmare) => Key(Type.Entry, race, Nightmare(isNightmare) + "manaCost");
    public static KeyInfo GetManaCostSpellIdKey(GlubRaceID race, int index, bool isNightmare) =>
        Key(Type.String, race, $"{Nightmare(isNightmare)}manaCost.{index}.spellId");
    public static KeyInfo GetManaCostCostKey(GlubRaceID race, int index, bool isNightmare) =>
        Key(Type.Int, race, $"{Nightmare(isNightmare)}manaCost.{index}.cost");

    public static KeyInfo GetLevelsKey(GlubRaceID race, bool isNightmare) => Key(Type.Entry, race, Nightmare(isNightmare) + "levels");
    /// <summary>
    /// The number is the level itself, not a place in a list, so levels may be stored in mixed
    /// order or with gaps.
    /// </summary>
    public static KeyInfo GetLevelKey(GlubRaceID race, int level, bool isNightmare) => Key(Type.Entry, race, $"{Nightmare(isNightmare)}levels.{level}");
    public static KeyInfo GetLevelPriceKey(GlubRaceID race, int level, bool isNightmare) => GetLevelKeyParam(race, level, isNightmare, "price");
    public static KeyInfo GetLevelShardPriceKey(GlubRaceID race, int level, bool isNightmare) => GetLevelKeyParam(race, level, isNightmare, "shardPrice");
    /// <summary>
    /// Takes no nightmare flag, since the top rank is stored once, on the ordinary branch.
    /// </summary>
    public static KeyInfo GetLevelMaxMasteryLevelKey(GlubRaceID race, int level) => GetLevelKeyParam(race, level, false, "maxMastery");
    public static KeyInfo GetUpgradeAttackKey(GlubRaceID race, int level, bool isNightmare) => GetLevelKeyParam(race, level, isNightmare, "attack");
    public static KeyInfo GetUpgradeDefenceKey(GlubRaceID race, int level, bool isNightmare) => GetLevelKeyParam(race, level, isNightmare, "defence");
    public static KeyInfo GetUpgradePowerKey(GlubRaceID race, int level, bool isNightmare) => GetLevelKeyParam(race, level, isNightmare, "power");
    /// <summary>
    /// Fits whole numbers only, as the type is fixed to Int; upgrades, which are text, go through
    /// GetLevelUpgradesKey instead.
    /// </summary>
    public static KeyInfo GetLevelKeyParam(GlubRaceID race, int level, bool isNightmare, string param) =>
        new(Type.Int, $"{GetLevelKey(race, level, isNightmare).id}.{param}");
    /// <summary>
    /// Nightmare shows up twice in this address: level 3 gives
    /// "glub.{race}.nightmare.levels.3.upgrades.nightmare". Writer and reader both come through
    /// here, so they agree on it.
    /// </summary>
    public static KeyInfo GetLevelUpgradesKey(GlubRaceID race, int level, bool isNightmare) =>
        new(Type.Entry, GetLevelKey(race, level, isNightmare).id + (isNightmare ? ".upgrades.nightmare" : ".upgrades"));
    public static KeyInfo GetUpgradeKey(GlubRaceID race, int level, int index, bool isNightmare) =>
        new(Type.String, $"{GetLevelUpgradesKey(race, level, isNightmare).id}.{index}.upgradeId");

    /// <summary>
    /// Brings its own dot, so an ordinary key gets neither a prefix nor an empty part.
    /// </summary>
    static string Nightmare(bool isNightmare) => isNightmare ? "nightmare." : "";

    static KeyInfo Key(Type type, GlubRaceID race, string name) => new(type, $"{s_rootSettingsId}.{race}.{name}");
}
