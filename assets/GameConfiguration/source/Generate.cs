#:project ../../../src/Game/Game.csproj
#:property PublishAot=false

// Makes the game's configuration and the names of its values from the tables in the .md files beside it.
// After any change of a table: dotnet run assets/GameConfiguration/source/Generate.cs
// With "-- check" behind it, it writes nothing and fails where a file isn't what the tables say.
//
// A table under the name of a section is that section: its columns are the fields. The other tables are put together below.

using System.Collections;
using System.Globalization;
using System.Text.Json.Nodes;
using Engine;
using KModules.GameConfiguration;
using KModules.GameConfiguration.ConfigLoader;
using KModules.GameConfiguration.SpecialTypes;
using Tumbloo;

// Whoever mistyped something wants to read where, not how this program came there.
AppDomain.CurrentDomain.UnhandledException += (_, failure) =>
{
    Console.Error.WriteLine(((Exception)failure.ExceptionObject).Message);
    Environment.Exit(1);
};

var source = Path.GetDirectoryName((string)AppContext.GetData("EntryPointFilePath")!)!;
var tables = Directory.GetFiles(source, "*.md").SelectMany(Table.ReadAll).ToDictionary(table => table.Name);
var data = new ConfigData { variant = "default" };
var sections = typeof(ConfigData).GetFields().Where(field => field.FieldType.IsArray).ToList();
foreach (var section in sections)
{
    if (tables.TryGetValue(section.Name, out var table)) section.SetValue(data, table.ReadAs(section.FieldType.GetElementType()!));
}

AddRaces();
AddArtefacts();
AddSeasons();
var stale = new List<string>();
WriteDocument();
WriteNames();
WriteSettings();
foreach (var path in stale) Console.Error.WriteLine($"{path} isn't what the tables say: run this program without \"check\".");
return stale.Count == 0 ? 0 : 1;

void Write(string path, string text)
{
    path = Path.GetFullPath(Path.Combine(source, "../../..", path));
    if (args is not ["check"])
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }
    else if (!File.Exists(path) || File.ReadAllText(path) != text) stale.Add(path);
}

void AddRaces()
{
    var ranks = tables["ranks"].Rows.Select(row => row.Whole("trophies")).ToList();
    var spells = tables["spell values"].Rows.ToDictionary(row => row.Id);
    const int cheapest = 2;
    var nightmare = tables["nightmares"].Rows.ToDictionary(row => row.Id, row => row.Whole("value"));
    var races = tables["races"].Rows.Select(row => (row, levels: tables["levels"][row.Id].Filled(), strength: tables["strength"][row["rarity"]])).ToList();

    data.glubs = [.. races.Select(race => new Glubs
    {
        id = race.row.Id,
        startsUnlocked = race.row.Id == nameof(GlubRaceID.Origin),
        analyticsName = "glub_" + race.row.Id.ToLowerInvariant(),
        titleStrId = "TB_STR_GLUB_TITLE_" + race.row.Id.ToUpperInvariant(),
        descriptionStrId = "TB_STR_GLUB_DESCRIPTION_" + race.row.Id.ToUpperInvariant(),
        // Origin is never new, so it has no short text of its own.
        descriptionShortStrId = race.row.Id == nameof(GlubRaceID.Origin)
            ? "TB_STR_GLUB_DESCRIPTION_ORIGIN"
            : "TB_STR_NEW_GLUB_DESCRIPTION_" + race.row.Id.ToUpperInvariant(),
        rarity = race.row["rarity"],
        spellCastedOnMaxHp = race.row["on full health"],
        masteryLevels = ranks[..(race.levels.Count + 1)],
        maxLevel = race.levels.Count,
        upgradeRatingBase = race.strength.Whole("rating"),
        updateRatingGrowth = race.strength.Whole("rating a level"),
        aiSkill = race.row.Whole("opponent skill"),
        aiUpgradeRatingBase = race.strength.Whole("rating"),
        aiUpdateRatingGrowth = race.strength.Whole("rating a level"),
        tribe = race.row["tribe"],
        bannedArtefactsMatchmaking = race.row.List("artefacts that its opponents never carry"),
        aiArtefactRating = race.strength.Whole("rating an artefact"),
    })];

    data.glubsLevels = [.. races.SelectMany(race => Enumerable.Range(1, race.levels.Count).Select(level =>
    {
        var isFirst = level == 1;
        var upgrades = race.levels[level - 1].Split(", ").Select(Upgrade).ToList();
        var attack = isFirst ? race.strength.Whole("attack") : 1 - level % 2;
        var defence = isFirst ? race.strength.Whole("defence") : level % 2;
        var power = race.strength.Whole(isFirst ? "power" : "power a level");
        return new GlubsLevels
        {
            id = $"{race.row.Id}{level}",
            glubId = race.row.Id,
            levels = race.levels.Count,
            level = level,
            upgradeCost = tables["coins"][race.row["rarity"]].Whole($"{level}"),
            shardsRequired = tables["shards"][race.row["rarity"]].Whole($"{level}"),
            maxMasteryLevel = level + 1,
            upgradeIds = upgrades,
            attack = attack,
            defence = defence,
            power = power,
            nightmareUpgradeIds = upgrades,
            nightmareAttack = attack + (isFirst ? nightmare["attack"] : 0),
            nightmareDefence = defence + (isFirst ? nightmare["defence"] : 0),
            nightmarePower = power + (isFirst ? nightmare["power"] : 0),
        };
    }))];

    data.glubsSpells = [.. races.SelectMany(race => race.levels.SelectMany(level => level.Split(", ")).Where(spells.ContainsKey).Select((spell, i) =>
    {
        var mana = spell == nameof(SpellID.Offspring) ? race.row.Whole("mana for Offspring") : spells[spell].Whole("mana");
        return new GlubsSpells
        {
            id = $"{race.row.Id}{i + 1}",
            raceId = race.row.Id,
            spellId = spell,
            manaCost = mana,
            // An upgrade may still save a point of the cheapest.
            nightmareManaCost = Math.Max(mana - nightmare["saved mana"], cheapest),
        };
    }))];

    data.spells = [.. spells.Values.Select(row => new Spells
    {
        id = row.Id,
        titleStrId = "TB_STR_SPELL_TITLE_" + row.Id.ToUpperInvariant(),
        descriptionStrId = "TB_STR_SPELL_DESCRIPTION_" + row.Id.ToUpperInvariant(),
        accumulative = row["stays"] == "yes",
        aoeModifier = (float)row.Number("circle"),
        onCastStrId = row["text when cast"],
        analyticsName = row.Id.ToLowerInvariant(),
    })];

    data.glubRarities = [.. Enum.GetValues<GlubRarity>().Select((rarity, i) => new GlubRarities
    {
        id = $"{rarity}",
        rarity = $"{rarity}",
        analyticsName = $"{rarity}".ToLowerInvariant(),
        titleStrId = $"TB_STR_RARITY_{i + 1}",
        visualNumberStars = i + 1,
    })];

    static string Upgrade(string words)
    {
        var name = words.Split(' ') switch
        {
            ["passive", "slot"] => "UnlockPassiveSlot",
            ["active", "slot"] => "UnlockActiveSlot",
            ["wide", "circle"] => "MultiplierCastRadius",
            ["big", "start"] => "AdditionalSizesOnStart",
            ["full", "mana"] => "FullManaOnStart",
            [var spell, "cheaper"] => "DecreaseSpellCost" + spell,
            [var spell, "stronger"] => "MultiplierSpell" + spell,
            _ => "UnlockSpell" + words,
        };
        name = name.Replace("Attract", "Attraction");
        return Enum.IsDefined(typeof(UpgradeID), name)
            ? name
            : throw new FormatException($"Races.md: \"{words}\" in \"levels\" is neither a spell nor another upgrade.");
    }
}

void AddArtefacts()
{
    var rarities = tables["artefact rarities"];
    var prices = tables["prices"].Rows;
    var artefacts = tables["artefact values"].Rows;

    data.artefacts = [.. artefacts.Select(row =>
    {
        var text = $"TB_STR_ARTEFACT_{row.Id.ToUpperInvariant()}_";
        var isActive = row["kind"] == "active";
        return new Artefacts
        {
            id = row.Id,
            chanceUnlocksAtLevel = 1,
            active = isActive,
            rarity = row["rarity"],
            tribe = row["tribe"],
            efffectId = row.Id,
            minGlubLevel = row.Whole("from race level"),
            nameStringId = text + "NAME",
            descriptionStringId = text + "DESCRIPTION",
            statsStringId = text + "STATS",
            statsUpgrade1StringId = row.Number("step") != 0 ? text + "UPGRADE1" : "",
            statsUpgrade2StringId = row.Number("second step") != 0 ? text + "UPGRADE2" : "",
            statsUpgradeChargesStringId = isActive ? "TB_STR_ARTEFACT_CHARGESUPGRADE" : "",
        };
    })];

    data.artefactProgression = [.. artefacts.SelectMany(row =>
    {
        var (first, second, uses) = (row.Number("first value"), row.Number("second value"), row.Whole("uses"));
        var rarity = rarities[row["rarity"]];
        return Enumerable.Range(1, row.Whole("levels")).Select(level =>
        {
            if (level > 1)
            {
                if (row["second value grows at"] == "all" || row.List("second value grows at").Contains($"{level}")) second += row.Number("second step");
                else if (row.List("one more use at").Contains($"{level}")) uses++;
                else first += row.Number("step");
            }

            return new ArtefactProgression
            {
                id = $"{row.Id}_{level}",
                artefactId = row.Id,
                level = level,
                upgradePriceShards = (int)Math.Ceiling(prices[level - 1].Whole("shards") * rarity.Number("price factor")),
                upgradePriceMagicCurrency = (int)Math.Ceiling(prices[level - 1].Whole("magic") * rarity.Number("price factor") / 5) * 5,
                customParam1 = (float)first,
                customParam2 = (float)second,
                initialCooldown = new((float)row.Number("seconds until ready")),
                repeatedCooldown = new((float)row.Number("seconds between uses")),
                numberOfUses = uses,
                powerIncrease = rarity.Whole("power") + level - 1,
            };
        }).ToList();
    })];

    data.gachaArtefactSettings = [.. artefacts.Select(row => new GachaArtefactSettings
    {
        id = row.Id,
        weight = rarities[row["rarity"]].Whole("weight of new ones"),
    })];
    data.gachaArtefactRaritySettings = [.. rarities.Rows.Select(row => new GachaArtefactRaritySettings
    {
        id = row.Id,
        shardsWeight = row.Whole("weight of shards"),
        shardsCount = 1,
    })];
}

void AddSeasons()
{
    var instead = tables["instead"].Rows.Select((row, i) => (row, number: $"{i + 1:000}")).ToList();
    var checkpoints = data.GlubPass!.sequence
        .SelectMany(season => tables[season].Rows.Select((row, i) => (row, season, id: $"{season}_{i + 1:000}")))
        .ToList();

    data.glubPassFallback = [.. instead.Select(x => new GlubPassFallback
    {
        id = "fallback_" + x.number,
        rewardFrom = "fallback_from_" + x.number,
        rewardTo = "fallback_to_" + x.number,
    })];
    data.glubPassRewards = [.. checkpoints.Select(x => new GlubPassRewards
    {
        id = x.id,
        season = x.season,
        repeated = x.row.Id.StartsWith("again "),
        points = x.row.Id == "start" ? 0 : int.Parse(x.row.Id.Replace("again ", "")),
        freeRewardId = x.id + "_free",
        paidRewardId = x.id + "_paid",
    })];
    data.rewards =
    [
        .. instead.SelectMany(x => new[] { Reward("fallback_from_" + x.number, x.row.Id), Reward("fallback_to_" + x.number, x.row["instead"]) }),
        .. checkpoints.SelectMany(x => new[] { Reward(x.id + "_free", x.row["free"]), Reward(x.id + "_paid", x.row["paid"]) }),
    ];

    static Rewards Reward(string id, string text)
    {
        var reward = new Rewards { id = id };
        foreach (var part in text.Split(", ", StringSplitOptions.RemoveEmptyEntries))
        {
            switch (part.Split(' '))
            {
                case [var amount, "coins"]: reward.currency.Add(new() { type = CurrencyType.Soft, amount = int.Parse(amount) }); break;
                case [var amount, "gems"]: reward.currency.Add(new() { type = CurrencyType.Hard, amount = int.Parse(amount) }); break;
                case [var amount, "magic"]: reward.currency.Add(new() { type = CurrencyType.MagicCurrency, amount = int.Parse(amount) }); break;
                case [var amount, "tokens"]: reward.currency.Add(new() { type = CurrencyType.LeaderboardToken, amount = int.Parse(amount) }); break;
                case [var amount, "energy"]: reward.energy += int.Parse(amount); break;
                case [var amount, var name, "shards"] when Enum.TryParse<GlubRaceID>(name, out var race): reward.glubShards.Add(new() { glubRace = race, amount = int.Parse(amount) }); break;
                case [var chest, "chest"]: reward.gachas.Add(chest); break;
                case [var rarity, "race"] when Enum.TryParse<GlubRarity>(rarity, out _): reward.randomGlubsRarity.Add(rarity); break;
                case [var name, "race"] when Enum.TryParse<GlubRaceID>(name, out _): reward.glubs.Add(name); break;
                default: throw new FormatException($"{id}: \"{part}\" is no reward.");
            }
        }

        return reward;
    }
}

// One row a line, so that a change of one value is a change of one line.
void WriteDocument()
{
    var members = sections.Select(section =>
    {
        var rows = ((ABaseConfigClass[])section.GetValue(data)!).Select(row => Json.Plain.Write(row));
        return $"\"{section.Name}\":[\n{string.Join(",\n", rows)}\n]";
    });
    Write("assets/GameConfiguration/GameConfig.json", $"{{\"variant\":\"{data.variant}\",\n{string.Join(",\n", members)}\n}}\n");
}

void WriteNames()
{
    var keys =
        from section in data.GetSections()
        from field in section.row.GetFields().OrderBy(field => field.DeclaringType == section.row)
        from row in section.rows
        group $"{section.row.Name}.{row.id}.{field.Name}" by TypeName(field.FieldType);
    foreach (var kind in keys)
    {
        var constants = kind.Select(key => $"    public const string {key.Replace('.', '_')} = \"{key}\";\n");
        Write($"src/Game/Config/Generated/GameConfigurationValueIds_{kind.Key}.cs", $$"""
            // <auto-generated>Made from the game's configuration by assets/GameConfiguration/source/Generate.cs</auto-generated>
            namespace KModules.GameConfiguration.ConfigLoader;

            /// <summary>The names of the configuration's values of one type.</summary>
            public class GameConfigurationValueIds_{{kind.Key}}
            {
            {{string.Concat(constants)}}}

            """);
    }

    static string TypeName(Type type) =>
        type.IsGenericType ? "List_" + TypeName(type.GetGenericArguments()[0])
        : type == typeof(int) ? "int"
        : type == typeof(float) ? "float"
        : type == typeof(bool) ? "bool"
        : type == typeof(string) ? "string"
        : type.Name;
}

// The settings files also hold what isn't made from tables: only the members named here are replaced.
void WriteSettings()
{
    Bring("RewardsMasterySettigs", "m_settings", "", tables["trophies"].Rows.Select(row => new JsonObject
    {
        ["winTrophies"] = row.Whole("first place"),
        ["loseTrophies"] = row.Whole("other places"),
    }));

    Bring("Worlds/WorldsDatabase", "allWorlds", "worldID", tables["worlds"].Rows.Select((row, i) => new JsonObject
    {
        ["worldID"] = row.Id,
        ["analyticsName"] = "world_" + row.Id.ToLowerInvariant(),
        ["stageNameStrId"] = $"TB_STR_WORLD_NAME_{i + 1:00}",
        ["trophiesToComplete"] = row.Whole("trophies"),
        ["trophyRoadMilestones"] = new JsonArray([.. tables["milestones"].Rows.Select(gift => new JsonObject
        {
            ["trophiesToUnlock"] = (int)(row.Whole("trophies") * gift.Number("part")),
            ["currencyType"] = gift["gems"] == "" ? "Soft" : "Hard",
            ["amount"] = gift["gems"] == "" ? row.Whole("first") * gift.Whole("victories") : gift.Whole("gems"),
        })]),
        ["earnings"] = new JsonArray([.. new[] { "first", "second", "third" }.Select(place => new JsonObject { ["softCurrency"] = row.Whole(place) })]),
        ["enemiesPool"] = Texts(row.List("opponents")),
    }));

    Bring("Spells/SpellsDatabase", "allSpells", "spellId", data.spells.Select(spell => new JsonObject
    {
        ["spellId"] = spell.id,
        ["analyticsName"] = spell.analyticsName,
        ["titleStrId"] = spell.titleStrId,
        ["descriptionStrId"] = spell.descriptionStrId,
        ["onCastTextStrId"] = spell.onCastStrId,
        ["areaOfEffectModifier"] = spell.aoeModifier,
        ["accumulative"] = spell.accumulative,
    }));

    Bring("Glubs/GlubsDatabase", "allGlubs", "m_glubRaceId", data.glubs.Select(race =>
    {
        var levels = data.glubsLevels.Where(row => row.glubId == race.id).ToList();
        var spells = data.glubsSpells.Where(row => row.raceId == race.id).ToList();
        return new JsonObject
        {
            ["m_glubRaceId"] = race.id,
            ["m_analyticsName"] = race.analyticsName,
            ["m_titleStrId"] = race.titleStrId,
            ["m_rarity"] = race.rarity,
            ["m_descriptionStrId"] = race.descriptionStrId,
            ["m_descriptionShortStrId"] = race.descriptionShortStrId,
            ["m_startsUnlocked"] = race.startsUnlocked,
            ["m_spellCastedOnMaxHP"] = race.spellCastedOnMaxHp,
            ["m_masteryLevels"] = new JsonArray([.. race.masteryLevels.Select(trophies => JsonValue.Create(trophies))]),
            ["m_upgradeRatingBase"] = race.upgradeRatingBase,
            ["m_upgradeRatingGrowth"] = race.updateRatingGrowth,
            ["m_aiSkill"] = race.aiSkill,
            ["m_aiUpgradeRatingBase"] = race.aiUpgradeRatingBase,
            ["m_aiUpgradeRatingGrowth"] = race.aiUpdateRatingGrowth,
            ["m_levelUpgradeEntries"] = new JsonArray([.. levels.Select(row => Level(row, row.upgradeIds, row.attack, row.defence, row.power))]),
            ["m_manaCosts"] = new JsonArray([.. spells.Select(row => Cost(row.spellId, row.manaCost))]),
            ["m_nightmareOverrides"] = new JsonObject
            {
                ["levelUpgradeEntries"] = new JsonArray([.. levels.Select(row => Level(row, row.nightmareUpgradeIds, row.nightmareAttack, row.nightmareDefence, row.nightmarePower))]),
                ["manaCosts"] = new JsonArray([.. spells.Select(row => Cost(row.spellId, row.nightmareManaCost))]),
            },
        };
    }));

    void Bring(string file, string listName, string key, IEnumerable<JsonObject> made)
    {
        var path = Path.Combine(source, "../../Settings", file + ".json");
        var text = File.Exists(path) ? File.ReadAllText(path) : "{}";
        var root = JsonNode.Parse(text)!.AsObject();
        var old = root[listName]?.AsArray().Select(entry => entry!.AsObject()).ToList() ?? [];
        root[listName] = new JsonArray([.. made.Select((entry, i) =>
        {
            var kept = key == "" ? old.ElementAtOrDefault(i) : old.Find(candidate => $"{candidate[key]}" == $"{entry[key]}");
            if (kept == null) return entry;
            foreach (var (name, value) in entry) kept[name] = value?.DeepClone();
            return kept.DeepClone();
        })]);
        // Whoever works on these files by hand may lay them out as they like.
        if (JsonNode.DeepEquals(JsonNode.Parse(text), JsonNode.Parse(root.ToJsonString()))) return;
        Write($"assets/Settings/{file}.json", Pretty(root, "") + "\n");
    }

    static JsonObject Level(GlubsLevels row, List<string> upgrades, int attack, int defence, int power) => new()
    {
        ["level"] = row.level - 1,
        ["upgradeCost"] = row.upgradeCost,
        ["shardsRequired"] = row.shardsRequired,
        ["maxMasteryLevel"] = row.maxMasteryLevel,
        ["upgradesIds"] = Texts(upgrades),
        ["battleSettings"] = new JsonObject { ["attack"] = attack, ["defence"] = defence, ["power"] = power },
    };

    static JsonObject Cost(string spell, int cost) => new() { ["spellId"] = spell, ["spellCost"] = cost };

    static JsonArray Texts(List<string> texts) => [.. texts.Select(text => JsonValue.Create(text))];

    // What fits into a line stays in one.
    static string Pretty(JsonNode? node, string indent)
    {
        var inner = indent + "  ";
        var (open, parts, close) = node switch
        {
            JsonObject record => ("{", record.Select(member => $"\"{member.Key}\": {Pretty(member.Value, inner)}").ToList(), "}"),
            JsonArray list => ("[", list.Select(item => Pretty(item, inner)).ToList(), "]"),
            _ => (Json.Plain.Write(node), [], ""),
        };
        if (parts.Count == 0) return open + close;
        var space = node is JsonObject ? " " : "";
        var line = open + space + string.Join(", ", parts) + space + close;
        return line.Length + indent.Length <= 160 && !line.Contains('\n')
            ? line
            : $"{open}\n{string.Join(",\n", parts.Select(part => inner + part))}\n{indent}{close}";
    }
}

/// <summary>A table of a text file under its heading. Its first column names the rows.</summary>
sealed record Table(string File, string Name, string[] Columns, List<Row> Rows)
{
    public Row this[string id] => Rows.Find(row => row.Id == id) ?? throw new KeyNotFoundException($"{File}: the table \"{Name}\" has no line \"{id}\".");

    public static IEnumerable<Table> ReadAll(string path)
    {
        var name = "";
        Table? table = null;
        foreach (var line in System.IO.File.ReadLines(path))
        {
            if (line.StartsWith("## ")) name = line[3..];
            if (!line.StartsWith('|'))
            {
                // A second table under a heading explains the first.
                if (table != null) name = "";
                table = null;
                continue;
            }

            var cells = line.Trim('|').Split('|').Select(cell => cell.Trim()).ToArray();
            if (table == null)
            {
                // "step" behind "second value" is the second value's.
                for (var i = 1; i < cells.Length; i++) if (Array.IndexOf(cells, cells[i]) < i) cells[i] = "second " + cells[i];
                table = new(Path.GetFileName(path), name, cells, []);
                if (name != "") yield return table;
            }
            else if (!cells[0].StartsWith("---"))
            {
                if (cells.Length != table.Columns.Length)
                    throw new FormatException($"{table.File}: the line \"{cells[0]}\" of \"{name}\" has {cells.Length} cells instead of {table.Columns.Length}.");
                table.Rows.Add(new(table, cells));
            }
        }
    }

    /// <summary>An array of this type with an element for each line, or with one for a table of settings.</summary>
    public Array ReadAs(Type type)
    {
        object[] made = Columns[0] == "setting"
            ? [Make(type, Rows.ToDictionary(row => row.Id, row => row["value"]), "settings")]
            : [.. Rows.Select(row => Make(type, Columns.Zip(row.Cells).ToDictionary(), ""))];
        var array = Array.CreateInstance(type, made.Length);
        made.CopyTo(array, 0);
        return array;
    }

    object Make(Type type, Dictionary<string, string> values, string id)
    {
        var row = (ABaseConfigClass)Activator.CreateInstance(type)!;
        values.TryAdd("id", id);
        foreach (var field in type.GetFields())
        {
            if (!values.Remove(field.Name, out var text)) throw new KeyNotFoundException($"{File}: the table \"{Name}\" lacks \"{field.Name}\".");
            try { field.SetValue(row, Parse(field.FieldType, text)); }
            catch (Exception e) { throw new FormatException($"{File}: \"{text}\" is no {field.Name} for \"{values.GetValueOrDefault("id", row.id)}\" in \"{Name}\".", e); }
        }

        return values.Count == 0 ? row : throw new FormatException($"{File}: nothing is called {string.Join(", ", values.Keys)} in \"{Name}\".");
    }

    static object Parse(Type type, string text)
    {
        if (type == typeof(string)) return text;
        if (type == typeof(bool)) return text switch { "yes" => true, "no" or "" => false, _ => throw new FormatException("Only yes and no will do.") };
        if (type == typeof(int)) return text == "" ? 0 : int.Parse(text, CultureInfo.InvariantCulture);
        if (type == typeof(float)) return text == "" ? 0f : float.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture);
        if (type == typeof(Duration)) return text == "" ? new Duration() : new Duration(text);
        if (type.IsEnum) return Enum.Parse(type, text);
        var made = Activator.CreateInstance(type)!;
        if (made is IList list)
        {
            foreach (var part in text.Split(", ", StringSplitOptions.RemoveEmptyEntries)) list.Add(Parse(type.GetGenericArguments()[0], part));
            return made;
        }

        // A small record: its fields' values in order, such as "Soft 50".
        var (fields, words) = (type.GetFields(), text.Split(' '));
        if (words.Length != fields.Length) throw new FormatException($"{fields.Length} words are needed.");
        foreach (var (field, word) in fields.Zip(words)) field.SetValue(made, Parse(field.FieldType, word));
        return made;
    }
}

/// <summary>A line of a table.</summary>
sealed record Row(Table Table, string[] Cells)
{
    public string Id => Cells[0];

    public string this[string column] => Array.IndexOf(Table.Columns, column) is >= 0 and var i
        ? Cells[i]
        : throw new KeyNotFoundException($"{Table.File}: the table \"{Table.Name}\" has no column \"{column}\".");

    // A decimal comma is refused, not skipped.
    public decimal Number(string column) => decimal.TryParse(this[column], NumberStyles.Float, CultureInfo.InvariantCulture, out var number)
        ? number
        : throw Wrong(column, "number");

    public int Whole(string column) => int.TryParse(this[column], CultureInfo.InvariantCulture, out var number) ? number : throw Wrong(column, "whole number");

    public List<string> List(string column) => [.. this[column].Split(", ", StringSplitOptions.RemoveEmptyEntries)];

    /// <summary>The cells behind the name, up to the first empty one.</summary>
    public List<string> Filled() => [.. Cells.Skip(1).TakeWhile(cell => cell != "")];

    FormatException Wrong(string column, string wanted) =>
        new($"{Table.File}: \"{this[column]}\" is no {wanted} for {column} of \"{Id}\" in \"{Table.Name}\".");
}
