/*
 * Starts the whole game on a fresh test runtime for each test and holds the designers' settings
 * against the code that uses them. The first test walks races, worlds, upgrades, artefacts,
 * currencies and chests through the game's own lookups and gathers the problems, to report them
 * together at the end. The second sends each settings file through the reader and the writer to
 * find names that get lost on the way. The third compares the races before and after their
 * override keys are set.
 */
using System.Text.Json.Nodes;
using Engine;
using KModules.Localization;

namespace Tumbloo.Tests;

/// <summary>What designers wrote below assets/Settings. Missing pictures and unreadable files are reported as errors, which fail every test here.</summary>
public sealed class SettingsContentTests : IDisposable
{
    readonly TestGame m_game = new();

    public SettingsContentTests() => TumblooGame.Start(m_game.Runtime);

    public void Dispose() => m_game.Dispose();

    [Fact]
    public void Everything_is_there_and_named_by_texts_pictures_and_templates_that_exist()
    {
        var settings = LocalSettings.instance.ToSingleDictionary();
        var texts = typeof(Identifiers).GetFields().Select(field => field.Name).ToHashSet();
        // A setting whose key contains "StrId" must hold the name of a public field of
        // Identifiers. Only keys ending in "onCastTextStrId" may be empty instead. The list is
        // built at once, because Check adds to it further down.
        var wrong = settings
            .Where(setting => setting.Key.Contains("StrId") && !(texts.Contains(setting.Value) || setting.Key.EndsWith("onCastTextStrId") && setting.Value is ""))
            .Select(setting => $"{setting.Key} names no text: \"{setting.Value}\"")
            .ToList();

        var (glubs, worlds) = (MetagameInfo.Instance.GlubsData, MetagameInfo.Instance.WorldsData);
        // Races are sorted before the comparison, so their settings may list them in any order.
        // Worlds are not: GetWorldsIds itself has to give them in ascending order of the enum.
        Assert.Equal(Members(GlubRaceID.Undefined), glubs.GetGlubsIDs().Order());
        Assert.Equal(Members(WorldID.Undefined), worlds.GetWorldsIds());
        Assert.Equal(Enum.GetValues<SpellID>(), SpellSettings.GetSpellIDs().Order());
        foreach (var race in glubs.GetGlubsIDs())
        {
            Check(glubs.GetBattleTemplate(race)?.Invoke().All<Glub>().Any() == true, $"{race} has no creature");
            // Sorting makes it enough to compare neighbours. Hues of 10, 40 and 200 degrees have
            // gaps of 30 and 160 and pass; 10, 20 and 200 fail, as 10 is not more than 15.
            var hues = GlubLoadingInfo.GetColorPresets(race).Select(preset => preset.bodyColor.ToHsv().hue * 360).Order().ToList();
            Check(hues.Count >= 3 && hues.Zip(hues.Skip(1), (a, b) => b - a).All(distance => distance > 15), $"{race} needs three colours that differ");
            Check(glubs.GetAllSpellIDs(race).All(spell => LocalSettings.GetSprite(SpellSettings.GetIconKey(spell, race)) != null),
                $"{race} has a spell without a sign");
        }

        foreach (var world in worlds.GetWorldsIds())
        {
            Check(worlds.GetStageIconObject(world)?.Invoke() is Image { Picture: not null }, $"{world} has no picture");
            Check(worlds.GetArenasCount(world) > 0 && worlds.GetEnemiesPool(world).Count > 0, $"{world} has no arena or no opponents");
            // An arena that is missing makes the left side null, and null >= 3 is false, so it is
            // reported with the same words as one with too few spots.
            for (var i = 0; i < worlds.GetArenasCount(world); i++)
                Check(worlds.GetWorldArenaObject(world, i)?.Invoke().All<Arena>().FirstOrDefault()?.Spots().Count >= 3,
                    $"Arena {i} of {world} has no place for three");
        }

        foreach (var upgrade in Enum.GetValues<UpgradeID>())
        {
            // An underscore or a percent sign in either text counts as unfinished, so neither sign
            // can be used in the title or description of an upgrade.
            var words = $"{UpgradesDatabase.GetTitle(upgrade)} {UpgradesDatabase.GetDescription(upgrade)}";
            Check(UpgradesDatabase.GetIcon(upgrade) != null && !words.Contains('_') && !words.Contains('%'),
                $"{upgrade} has no sign or an unfinished text: {words}");
        }

        foreach (var artefact in Temp.Settings.artefacts)
            Check(ArtefactVisualSettings.GetSprite(artefact.id) != null && ArtefactVisualSettings.GetRaritySettings(artefact.rarity) != null, $"{artefact.id} has no look");

        var currencies = GlubAssetsDatabase.Instance.CurrencyDB.GameCurrencies;
        Assert.Equal(Enum.GetValues<CurrencyType>(), currencies.Select(info => info.CurrencyType).Order());
        Check(currencies.All(info => info.Sprite != null), "A currency has no sign");
        // Find can't come back empty here, because the assertion above has already stopped the
        // test unless each currency is listed exactly once.
        var (refill, gems) = (Temp.Settings.energy!, currencies.Find(info => info.CurrencyType == CurrencyType.Hard)!);
        Check(refill.refillCurrencyType == "Hard" && gems.StartingAmount >= refill.refillCurrencyAmount,
            "New players can't pay for their first refill of energy");
        for (var i = 0; i < EngagementChestsSettings.GetEngagementChestAmount(); i++)
        {
            var chest = EngagementChestsSettings.GetEngagementChestByIdx(i)!;
            Check(chest.battlePointPrice > 0 && Temp.Settings.data.gachas.Any(row => row.gachaName == chest.chestId), $"There is no chest \"{chest}\"");
        }

        Assert.True(wrong.Count == 0, string.Join('\n', wrong));

        // Notes a problem and lets the test go on, so one run shows them all. The plain assertions
        // above stop at the first failure instead, and whatever was gathered until then is not
        // shown.
        void Check(bool holds, string problem)
        {
            if (!holds) wrong.Add(problem);
        }
    }

    /// <summary>A misspelt name would be skipped without a word.</summary>
    [Fact]
    public void Every_name_in_the_files_is_known_to_the_game()
    {
        var folder = m_game.Runtime.Resources.FullPath("Settings");
        // The query is lazy: files are read only when Assert.Empty walks it, and an exception from
        // one of them surfaces there.
        var unknown = Directory.GetFiles(folder, "*.json", SearchOption.AllDirectories).SelectMany(file =>
        {
            var name = Path.GetFileNameWithoutExtension(file);
            // A file is read as the type that has its name. Files named otherwise need a line
            // here, since Single throws when no type, or more than one, fits.
            var type = name switch
            {
                "BackendKeys" => typeof(Dictionary<ServerEnvironment, string>),
                "Aggressive" or "Passive" or "Mixed" => typeof(AI.Settings.AIBehaviourSettings),
                "GachaSettings" => typeof(GachaItemVisualSettings),
                "PiggyDatabase" => typeof(PiggyBankDatabase),
                "RewardsMasterySettigs" => typeof(RewardMasterySettings),
                _ => typeof(TumblooGame).Assembly.GetTypes().Single(type => type.Name == name),
            };
            var text = File.ReadAllText(file);
            // The type is known only at run time, so the generic Read is closed over it by
            // reflection. GetMethod finds it by name alone and would throw if Json had a second
            // public Read.
            var read = typeof(Json).GetMethod(nameof(Json.Read))!.MakeGenericMethod(type).Invoke(SettingsFile.Format, [text]);
            return Missing(JsonNode.Parse(text), JsonNode.Parse(SettingsFile.Format.Write(read)), name);
        });
        Assert.Empty(unknown);

        // Walks both trees together and gives the path of each member that did not survive. If
        // X.json holds {"a":{"b":1,"c":2}} and {"a":{"b":1}} comes back, the result is "X.a.c".
        // Values are not compared, and list items are matched by position. The writer must also
        // write members that have their default value, or they would be reported here.
        static IEnumerable<string> Missing(JsonNode? written, JsonNode? read, string place) => written switch
        {
            JsonObject record => record.SelectMany(member => read is JsonObject known && known.ContainsKey(member.Key)
                ? Missing(member.Value, known[member.Key], $"{place}.{member.Key}")
                : [$"{place}.{member.Key}"]),
            JsonArray list => list.SelectMany((item, i) => Missing(item, read![i], $"{place}[{i}]")),
            _ => [],
        };
    }

    [Fact]
    public void Races_are_the_same_without_the_configuration()
    {
        var glubs = MetagameInfo.Instance.GlubsData;
        var races = glubs.GetGlubsIDs();
        // ConvertAll describes the races right away. A lazy query would run only after the change
        // below and compare the new state with itself.
        var configured = races.ConvertAll(Describe);
        // The keys of all races are set before Init runs, and the second description is taken only
        // after it.
        foreach (var race in races) LocalSettings.Update(GlubLoadingInfo.GetLocalOverridenKey(race), true, LocalSettings.UpdateMode.OnlyUpdate);
        glubs.Init();
        Assert.All(races, (race, i) => Assert.Equal(configured[i], Describe(race)));

        // Turns what the game tells about a race into one text, so that lists are compared by
        // content and not by reference. Each spell becomes three numbers: its own and its two mana
        // costs. A new property of races is compared only once it is added here.
        string Describe(GlubRaceID race) => Json.Plain.Write(new object?[]
        {
            glubs.GetTitle(race), glubs.GetDescription(race), glubs.GetShortDescription(race), glubs.GetAnalyticsName(race), glubs.GetGlubRarity(race),
            glubs.GetStartsUnlocked(race), glubs.GetSpellCastedOnMaxHp(race), glubs.GetMaxLevel(race), glubs.GetMasteryTopLimitForGlub(race),
            glubs.GetAISkill(race), glubs.GetAiUpgradeRatingBase(race), glubs.GetAiUpgradeRatingGrowth(race), glubs.GetUpgradeRatingBase(race), glubs.GetUpgradeRatingGrowth(race),
            glubs.GetAllSpellIDs(race).Select(spell => new[] { (int)spell, glubs.GetManaCost(race, spell, false), glubs.GetManaCost(race, spell, true) }),
            glubs.GetLevelUpgrades(race, false), glubs.GetLevelUpgrades(race, true),
        });
    }

    /// <summary>
    /// Enum.GetValues sorts by number, which is why callers can compare the result with an ordered
    /// list.
    /// </summary>
    static IEnumerable<T> Members<T>(T except) where T : struct, Enum => Enum.GetValues<T>().Where(member => !member.Equals(except));
}
