/*
 * Holds the shipped configuration against every class of rules, and against the constants that
 * name its values. FindProblems runs the rules on one ConfigData and returns their sentences. One
 * test wants none for the data as it is; another spoils single values and wants a sentence about
 * the right place. Both read the tables from the assets folder beside the tests, so that folder
 * must be there.
 */
using System.Text.Json.Nodes;
using Engine;
using KModules.GameConfiguration;
using KModules.GameConfiguration.ConfigLoader;

namespace Tumbloo.Tests;

public sealed class ConfigurationTests
{
    static string Assets => Path.Combine(AppContext.BaseDirectory, "assets");

    [Fact]
    public void The_configuration_keeps_all_rules()
    {
        var problems = FindProblems(ReadData());
        // All sentences go into the message, one to a line, so one run shows everything to mend.
        Assert.True(problems.Count == 0, string.Join('\n', problems));
    }

    /// <summary>Each rule file notices when somebody breaks it, and names the place.</summary>
    [Fact]
    public void Broken_rules_are_reported()
    {
        // The first text is how the expected sentence begins. It names the place where the breach
        // shows, which needn't be the row that was changed: a Splitter with too much aiSkill is
        // reported for the world LevelOne.
        Reports("general", data => data.General!.suddenDeathTimer.secondsValue = 400);
        Reports("worlds LevelOne", data => data.GetGlubs("Splitter")!.aiSkill = 1200);
        Reports("matchMaking", data => data.MatchMaking!.reproductionRateDecreaseStep = 1);
        Reports("glubs Blob", data => data.GetGlubs("Blob")!.rarity = "Common ");
        Reports("glubs Blob", data => data.GetGlubs("Blob")!.maxLevel = 8);
        Reports("glubs Blob", data => data.GetGlubs("Blob")!.titleStrId = "");
        Reports("worlds", data => data.GetGlubs("Origin")!.masteryLevels[3] = 400);
        Reports("glubsLevels Turtle3", data => data.GetGlubsLevels("Turtle3")!.upgradeIds = ["DecreaseSpellCostFog"]);
        Reports("glubsLevels Turtle4", data => data.GetGlubsLevels("Turtle4")!.upgradeCost = 50);
        Reports("glubsSpells Virus1", data => data.GetGlubsSpells("Virus1")!.manaCost = 11);
        // The lost artefact shows in CheckOpponents, which names the rarity that has become too
        // small and not the artefact.
        Reports("artefacts Absolute", data => data.GetArtefacts("Lightning")!.tribe = "Misfit");
        Reports("artefactProgression Repel_4", data => data.GetArtefactProgression("Repel_4")!.customParam2 += 1);
        Reports("gachas Standard_1", data => data.GetGachas("Standard_1")!.itemsMin = 1);
        Reports("glubPassRewards GlubPass2", data => data.GlubPass!.lengthSeconds.secondsValue /= 2);
        Reports("gachaPoolItems CoinsPool_prdt_1_item_1", data => data.GetGlubsLevels("Origin2")!.upgradeCost = 500);
        Reports("missionsData EatGlubs", data => data.GetMissionsData("EatGlubs")!.descriptionStrId = "TB_STR_NOWHERE");
        Reports("rewards GlubPass1_004_free", data => data.GetRewards("GlubPass1_004_free")!.energy = -1);
        Reports("ads", data => data.Ads!.mainScreenActive = true);

        // Reads the data anew each time, so one spoiled value can't help the next case to pass.
        // Other sentences may appear beside the expected one.
        static void Reports(string place, Action<ConfigData> spoil)
        {
            var data = ReadData();
            spoil(data);
            Assert.Contains(FindProblems(data), problem => problem.StartsWith(place));
        }
    }

    [Fact]
    public void Every_value_has_its_name()
    {
        // Collects the constants by reflection. Their names become keys, so the same name in two
        // classes throws.
        var classes = typeof(ConfigData).Assembly.GetTypes().Where(type => type.Name.StartsWith("GameConfigurationValueIds_")).ToList();
        var names = classes.SelectMany(type => type.GetFields()).ToDictionary(field => field.Name, field => (string)field.GetRawConstantValue()!);
        // Builds section, row and field into one name, such as Artefacts.Lightning.tribe.
        var values = from section in ReadData().GetSections() from row in section.rows from field in section.row.GetFields() select $"{section.row.Name}.{row.id}.{field.Name}";
        // Sorting makes the order of declaration irrelevant. A new row without its constants fails
        // here, and so does a constant whose row is gone.
        Assert.Equal(values.Order(), names.Values.Order());
        // A constant must be called like its value, with underscores for the dots:
        // Artefacts_Lightning_tribe.
        Assert.All(names, name => Assert.Equal(name.Key, name.Value.Replace('.', '_')));
    }

    /// <summary>
    /// Parses the file at each call, so every caller owns a copy that it may change.
    /// </summary>
    static ConfigData ReadData() => Json.Plain.Read<ConfigData>(File.ReadAllText(Path.Combine(Assets, "GameConfiguration/GameConfig.json")))!;

    /// <summary>
    /// Creates all rules over the same data and the same list, then runs them in turn. A new class
    /// of rules has to be added to this array, or it is never run.
    /// </summary>
    static List<string> FindProblems(ConfigData data)
    {
        // The identifiers stand one to a line in quotes. Empty lines are dropped, or an empty id
        // would pass as a known text.
        var texts = File.ReadLines(Path.Combine(Assets, "Localization/IDENTIFIERS.txt")).Select(line => line.Trim('"')).Where(id => id != "").ToHashSet();
        var worlds = JsonNode.Parse(File.ReadAllText(Path.Combine(Assets, "Settings/Worlds/WorldsDatabase.json")))!["allWorlds"]!.AsArray();
        var problems = new List<string>();
        ConfigurationRules[] rules =
        [
            new ReferenceRules(data, problems, texts), new MatchRules(data, problems), new RaceRules(data, problems), new WorldRules(data, problems, worlds),
            new ArtefactRules(data, problems), new ChestRules(data, problems), new SeasonRules(data, problems), new OfferRules(data, problems),
        ];
        foreach (var rule in rules) rule.CheckAll();
        return problems;
    }
}
