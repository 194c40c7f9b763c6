/*
 * Fills m_glubsDataMap with one GlubSettingsData for each race that the local settings list; a
 * race known only to the configuration is not picked up. Init prefers the configuration's row and
 * turns to the local values when the race is overridden, has no row, or has a row that names an
 * unknown rarity or spell. Local settings must be filled and the configuration in place before
 * Init runs, and UpdateLocalizedValues only touches races that Init has put in the map. Both
 * sources end in the same shape, with paired ordinary and nightmare levels and mana costs.
 */
using KModules.GameConfiguration.ConfigLoader;
using KModules.Logger;
using Names = Tumbloo.Settings.Helper;

namespace Tumbloo;

// Each race comes whole from the configuration, or whole from the game's own files.
public sealed partial class GlubsDataProxy
{
    /// <summary>Builds everything from the configuration in use.</summary>
    public void Init()
    {
        // Starts from an empty map, so a second run leaves no race behind that is no longer
        // listed.
        m_glubsDataMap.Clear();
        foreach (var race in GlubLoadingInfo.GetGlubsIDs())
        {
            GlubSettingsData? found = null;
            // An override skips the configuration altogether, so a missing row isn't reported for
            // such a race.
            if (!LocalSettings.GetBool(GlubLoadingInfo.GetLocalOverridenKey(race)))
            {
                if (Temp.Settings.GlubsData(race) is { } row) found = LoadFromBackendConfig(row, race);
                else KDebug.LogError($"Missing online config for glub: {race}");
            }

            // Catches all three cases: an override, no row, and a row that was refused.
            found ??= LoadFromLocalConfig(race);
            // Templates are taken from the local settings for races of either source, since the
            // configuration's rows carry none.
            found.battleTemplate = LocalSettings.GetSceneObject(GlubLoadingInfo.GetBattleTemplateKey(race));
            found.uiTemplate = LocalSettings.GetSceneObject(GlubLoadingInfo.GetUITemplateKey(race));
            m_glubsDataMap[race] = found;
        }
    }

    /// <summary>After a change of language.</summary>
    public void UpdateLocalizedValues()
    {
        foreach (var (race, data) in m_glubsDataMap) TakeLocalTexts(data, race);
    }

    /// <summary>None if the row speaks of things that this version of the game doesn't know.</summary>
    static GlubSettingsData? LoadFromBackendConfig(Glubs row, GlubRaceID race)
    {
        // Checked before anything is built, so the race is refused as a whole rather than half
        // filled. One unknown name is enough, and the null makes Init use the local values.
        if (!Names.TryGetEnum<GlubRarity>(row.rarity, out var rarity) || !Names.TryGetEnum<SpellID>(row.spellCastedOnMaxHp, out var spellOnMaxHp))
        {
            KDebug.LogError($"The configuration of {race} names an unknown rarity or spell: {row.rarity}, {row.spellCastedOnMaxHp}");
            return null;
        }

        var data = new GlubSettingsData
        {
            startsUnlocked = row.startsUnlocked,
            analyticsName = row.analyticsName,
            titleStr = Localization.GetTranslation(row.titleStrId),
            descriptionStr = Localization.GetTranslation(row.descriptionStrId),
            descriptionShortStr = Localization.GetTranslation(row.descriptionShortStrId),
            rarity = rarity,
            spellCastedOnMaxHp = spellOnMaxHp,
            masteryLevels = row.masteryLevels,
            upgradeRatingBase = row.upgradeRatingBase,
            upgradeRatingGrowth = row.updateRatingGrowth,
            aiSkill = row.aiSkill,
            aiUpgradeRatingBase = row.aiUpgradeRatingBase,
            aiUpgradeRatingGrowth = row.aiUpdateRatingGrowth,
            tribeId = row.tribe,
            bannedArtefactsMatchmaking = row.bannedArtefactsMatchmaking,
            aiArtefactRating = row.aiArtefactRating,
        };
        // Each row yields an ordinary and a nightmare entry, which keeps both lists equally long
        // and in the same order. A race without level rows gets two empty lists.
        foreach (var (level, levelRow) in Temp.Settings.GlubLevelsData(race) ?? [])
        {
            data.levelUpgradeEntries.Add(Entry(levelRow.upgradeIds, levelRow.attack, levelRow.defence, levelRow.power));
            data.nightmareLevelUpgradeEntries.Add(
                Entry(levelRow.nightmareUpgradeIds, levelRow.nightmareAttack, levelRow.nightmareDefence, levelRow.nightmarePower));

            // Takes only what differs between the two entries; level, price, shards and rank come
            // from the row around it and are the same in both.
            LevelUpgradeEntry Entry(List<string> upgrades, int attack, int defence, int power) => new()
            {
                level = level,
                upgradeCost = levelRow.upgradeCost,
                shardsRequired = levelRow.shardsRequired,
                maxMasteryLevel = levelRow.maxMasteryLevel,
                upgradesIds = KnownUpgrades(upgrades, race),
                battleSettings = new() { attack = attack, defence = defence, power = power },
            };
        }

        // There is no level beyond a gap in the rows, whatever the race promises.
        data.maxLevel = Math.Max(0, data.levelUpgradeEntries.Count - 1);
        // The first row for a spell wins. An unknown spell or a repeated one is logged and
        // skipped, and the race keeps its other spells.
        foreach (var spellRow in Temp.Settings.GlubSpellsData(race) ?? [])
        {
            if (!Names.TryGetEnum<SpellID>(spellRow.spellId, out var spell) || !data.spells.TryAdd(spell, (spellRow.manaCost, spellRow.nightmareManaCost)))
                KDebug.LogError($"The configuration gives {race} an unknown spell, or one twice: {spellRow.spellId}");
        }

        return data;
    }

    static GlubSettingsData LoadFromLocalConfig(GlubRaceID race)
    {
        // Logged for each use of local values, so it also appears when the row was missing or
        // refused, not just for a deliberate override.
        KDebug.LogWarning($"Glub Local Override! {race}");
        // Tribe, banned artefacts and artefact rating are not set here and keep the defaults of
        // GlubSettingsData. Ranks, spells and texts follow below.
        var data = new GlubSettingsData
        {
            rarity = Names.EnumFromValue<GlubRarity>(LocalSettings.GetString(GlubLoadingInfo.GetRarityKey(race))!),
            aiSkill = LocalSettings.GetFloat(GlubLoadingInfo.GetAISkillKey(race)),
            aiUpgradeRatingBase = LocalSettings.GetFloat(GlubLoadingInfo.GetAIUpgradeRatingBaseKey(race)),
            aiUpgradeRatingGrowth = LocalSettings.GetFloat(GlubLoadingInfo.GetAIUpgradeRatingGrowthKey(race)),
            upgradeRatingBase = LocalSettings.GetFloat(GlubLoadingInfo.GetUpgradeRatingBaseKey(race)),
            upgradeRatingGrowth = LocalSettings.GetFloat(GlubLoadingInfo.GetUpgradeRatingGrowthKey(race)),
            startsUnlocked = LocalSettings.GetBool(GlubLoadingInfo.GetStartsUnlockedKey(race)),
            levelUpgradeEntries = GlubLoadingInfo.GetLevelUpgrades(race, false),
            nightmareLevelUpgradeEntries = GlubLoadingInfo.GetLevelUpgrades(race, true),
            analyticsName = LocalSettings.GetString(GlubLoadingInfo.GetAnalyticsKey(race)) ?? "",
            spellCastedOnMaxHp = Names.EnumFromValue<SpellID>(LocalSettings.GetString(GlubLoadingInfo.GetSpellCastedOnMaxHPKey(race))!),
        };
        // Levels count from 0, so five entries give a top level of 4; an empty list gives 0 rather
        // than -1.
        data.maxLevel = Math.Max(0, data.levelUpgradeEntries.Count - 1);
        for (var i = 0; i < LocalSettings.GetInt(GlubLoadingInfo.GetMasteryLevelsCountKey(race)); i++)
            data.masteryLevels.Add(LocalSettings.GetInt(GlubLoadingInfo.GetMasteryLevelKey(race, i)));
        // Counts up until a number has no spell. It follows the ordinary list alone, so a spell
        // priced only for nightmare is not added.
        for (var i = 0; LocalSettings.GetString(GlubLoadingInfo.GetManaCostSpellIdKey(race, i, false)) is { } name; i++)
        {
            var spell = Names.EnumFromValue<SpellID>(name);
            // The second price falls back to the first: a usual cost of 3 without a special one
            // gives (3, 3).
            data.spells[spell] = (GlubLoadingInfo.GetManaCost(race, spell, false), GlubLoadingInfo.GetManaCost(race, spell, true));
        }

        TakeLocalTexts(data, race);
        return data;
    }

    /// <summary>
    /// Serves both the first loading and a change of language, which is why it writes into existing
    /// data instead of returning texts.
    /// </summary>
    static void TakeLocalTexts(GlubSettingsData data, GlubRaceID race)
    {
        data.titleStr = Text(GlubLoadingInfo.GetTitleStrIdKey(race));
        data.descriptionStr = Text(GlubLoadingInfo.GetDescriptionStrIdKey(race, false));
        data.descriptionShortStr = Text(GlubLoadingInfo.GetDescriptionStrIdKey(race, true));

        // A text id that isn't stored is looked up as an empty one, so Localization is not handed
        // null.
        static string Text(Settings.Keys.KeyInfo identifier) => Localization.GetTranslation(LocalSettings.GetString(identifier) ?? "");
    }

    /// <summary>
    /// Drops unknown names one by one and keeps the rest in order, so three names with one unknown
    /// give two upgrades. An unknown rarity, by contrast, costs the race its whole row.
    /// </summary>
    static List<UpgradeID> KnownUpgrades(List<string> names, GlubRaceID race)
    {
        var known = new List<UpgradeID>();
        foreach (var name in names)
        {
            if (Names.TryGetEnum<UpgradeID>(name, out var upgrade)) known.Add(upgrade);
            else KDebug.LogError($"The configuration gives {race} an unknown upgrade: {name}");
        }

        return known;
    }
}
