/*
 * Goes through the sections of the configuration and looks for rows and names that don't fit
 * together. CheckAll first judges a section as a whole, by its row count, its duplicates and,
 * where RowsOf gives a list, its exact set of ids. Then it passes each field of each row to
 * CheckNames, which asks NamesFor for the allowed values, and to IsPossible, which refuses empty
 * texts and negative numbers. Both lookups go by the bare name of a field or class, so a renamed
 * one without a matching arm loses its check silently.
 */
using KModules.GameConfiguration;
using KModules.GameConfiguration.ConfigLoader;
using KModules.GameConfiguration.SpecialTypes;
using static Tumbloo.DailyMissionsSettings;

namespace Tumbloo.Tests;

/// <summary>Whatever a row names must exist: texts, races, spells, chests, rewards and so on.</summary>
sealed class ReferenceRules(ConfigData data, List<string> problems, ISet<string> texts) : ConfigurationRules(data, problems, "see the table of that section")
{
    public override void CheckAll()
    {
        foreach (var (type, rows) in Data.GetSections())
        {
            // Makes the section name for the messages from the class name: GlubsLevels becomes
            // glubsLevels.
            var section = char.ToLowerInvariant(type.Name[0]) + type.Name[1..];
            Check(rows.Length > 0, section, "the section has no rows");
            // Reports a repeated id once, however many rows share it.
            foreach (var twice in rows.GroupBy(row => row.id).Where(group => group.Count() > 1))
                Check(false, $"{section} {twice.Key}", "there are two such rows, remove one");
            // RowsOf gives null for sections whose ids are free, and these skip both comparisons.
            if (RowsOf(type) is { } needed)
            {
                // The two loops compare in opposite directions: this one finds names without a
                // row, the next one rows without a name. Together they demand exactly the listed
                // ids, so a value added to one of those enumerations needs its row too.
                foreach (var id in needed.Except(rows.Select(row => row.id))) Check(false, $"{section} {id}", "the row is missing, add it");
                foreach (var row in rows) Check(needed.Contains(row.id), $"{section} {row.id}", "nothing has this name, remove the row");
            }

            foreach (var row in rows)
            {
                foreach (var (field, value) in row.dict)
                {
                    CheckNames($"{section} {row.id}", field, value);
                    // IsPossible refuses nothing but an empty text or a number below 0, which is
                    // why the message needs just these two endings.
                    Check(IsPossible(field, value), $"{section} {row.id}", $"{field} must not be {(value is "" ? "empty" : "below 0")}");
                }
            }
        }
    }

    void CheckNames(string place, string field, object? value)
    {
        // Treats a single text as a list of one, so both kinds of field share the loop below.
        // Numbers, null and other types give an empty list and are left to IsPossible.
        var used = value as List<string> ?? (value is string text ? [text] : []);
        // An empty list passes without a lookup. The pattern also fails to match when NamesFor
        // returns null, so free texts end here. In NamesFor the exact names must stay above the
        // arm for the endings StrId and StringId: onCastStrId would otherwise land there and no
        // longer be allowed to be empty.
        if (used.Count == 0 || NamesFor(field) is not var (names, mayBeEmpty)) return;
        foreach (var name in used) Check(names.Contains(name) || (mayBeEmpty && name == ""), place, $"{field} is \"{name}\", which doesn't exist");
    }

    /// <summary>
    /// An empty text is refused for two fields here; whether other fields may be empty is up to
    /// CheckNames. The four fields named in the number arm may be negative, while the rest must be
    /// 0 or more. Flags, lists, null and filled texts reach the last arm and pass.
    /// </summary>
    static bool IsPossible(string field, object? value) => value switch
    {
        "" => field is not ("analyticsName" or "visualId"),
        int or float or Duration => field is "mapLimitLeftThreshold" or "mapLimitBottomThreshold" or "mmrRangeLowerIntercept" or "mmrRangeHigherIntercept"
            || (value as Duration ?? Convert.ToSingle(value)) >= 0,
        _ => true,
    };

    /// <summary>What a field may hold, and whether it may hold nothing; none for a free text.</summary>
    (ICollection<string> names, bool mayBeEmpty)? NamesFor(string field) => field switch
    {
        "refillCurrencyType" or "refreshCurrencyType" or "winstreakSaveCurrencyType" or "currencyType" => (Enum.GetNames<CurrencyType>(), false),
        "spellId" or "spellCastedOnMaxHp" => (Enum.GetNames<SpellID>(), false),
        "upgradeIds" or "nightmareUpgradeIds" => (Enum.GetNames<UpgradeID>(), false),
        "rarity" or "randomGlubsRarity" => (Enum.GetNames<GlubRarity>(), false),
        "glubRarity" => (Enum.GetNames<GlubRarity>(), true),
        "glubId" or "raceId" or "glubRaceId" or "glubs" => (Ids(Data.glubs), false),
        "glubRace" => (Ids(Data.glubs), true),
        "artefactId" or "initialArtefact" or "tutorialSlotExample1" or "tutorialSlotExample2" or "efffectId" or "bannedArtefactsMatchmaking" => (Ids(Data.artefacts), false),
        "itemType" => (Ids(Data.gachaItemSettings), false),
        "poolName" => ([.. Data.gachaPoolItems.Select(item => item.poolName)], false),
        "gachas" => ([.. Data.gachas.Select(chest => chest.gachaName)], false),
        "freeRewardId" or "paidRewardId" or "rewardFrom" or "rewardTo" => (Ids(Data.rewards), false),
        "sequence" => ([.. Data.glubPassRewards.Select(row => row.season)], false),
        "glubDistribution" => (Ids(Data.missionGlubDistributions), true),
        "engage" or "winRate" => (["low", "mid", "high"], false),
        "onCastStrId" or "statsUpgrade1StringId" or "statsUpgrade2StringId" or "statsUpgradeChargesStringId" => (texts, true),
        "title" => (texts, false),
        _ when field.EndsWith("StrId") || field.EndsWith("StringId") => (texts, false),
        _ => null,
    };

    /// <summary>The rows a section must have, where the game looks them up by the names of an enumeration.</summary>
    ICollection<string>? RowsOf(Type section) => section.Name switch
    {
        nameof(Notification) => Enum.GetNames<LocalNotificationsId>(),
        nameof(Glubs) or nameof(GachaGlubSettings) or nameof(OffersDistributionWeight) => [.. Enum.GetNames<GlubRaceID>().Except([nameof(GlubRaceID.Undefined)])],
        nameof(Spells) => Enum.GetNames<SpellID>(),
        nameof(GlubRarities) or nameof(TimedOffersRarity) or nameof(GachaRaritySettings) or nameof(GachaArtefactRaritySettings) => Enum.GetNames<GlubRarity>(),
        nameof(LeaderboardBotWinRate) => [.. Enum.GetNames<WorldID>().Except([nameof(WorldID.Undefined)])],
        nameof(WorldOffer) => [.. Enum.GetNames<WorldID>().Except([nameof(WorldID.Undefined), nameof(WorldID.TutorialWorld)])],
        nameof(MissionsData) => [.. Enum.GetNames<DailyMissionId>().Except([nameof(DailyMissionId.Undefined), nameof(DailyMissionId.BuyGlubsUpgrades), nameof(DailyMissionId.UnlockGlub)])],
        nameof(GachaArtefactSettings) => Ids(Data.artefacts),
        nameof(GachaItemSettings) =>
        [
            .. Enum.GetNames<PoolItemType>().Except([nameof(PoolItemType.Currency)]),
            .. new[]
            {
                CurrencyType.Soft, CurrencyType.Hard, CurrencyType.LeaderboardToken, CurrencyType.MagicCurrency,
            }.Select(currency => $"Currency_{currency}"),
        ],
        _ => null,
    };

    /// <summary>
    /// Takes rows of any section, since an array of a derived class can be passed as an array of
    /// its base class.
    /// </summary>
    static string[] Ids(ABaseConfigClass[] rows) => [.. rows.Select(row => row.id)];
}
