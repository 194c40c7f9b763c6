/*
 * Runs a TestGame on the shipped configuration with its artefact sections swapped for small
 * made-up ones. The constructor edits the JSON, lets the caller change it, loads it into the
 * settings, then sets the race level and tutorial step that tests begin with. Its listeners turn
 * artefact events into short strings in Heard, which tests compare. Dispose ends the inner game,
 * so each test must dispose of its own instance.
 */
using System.Text.Json.Nodes;
using Engine;
using KEventManager;
using KModules.GameConfiguration;
using Tumbloo.GameEvents;

namespace Tumbloo.Tests;

/// <summary>The game with a few artefacts made up for tests, so that balancing changes none. The race Origin has one slot of each kind.</summary>
public sealed class ArtefactGame : IDisposable
{
    public const GlubRaceID Race = GlubRaceID.Origin;

    /// <summary>
    /// Each key here replaces the whole section of that name. Boots has four progression rows, with
    /// customParam1 at 0.5, 0.75, 1 and 2; Wand's row stands between them. Hat and Stone have none.
    /// </summary>
    const string Sections = """
        {
          "artefacts": [
            { "id": "Boots", "tribe": "None", "rarity": "Common", "efffectId": "Jumpy", "minGlubLevel": 1, "chanceUnlocksAtLevel": 1 },
            { "id": "Hat", "tribe": "Explorer", "rarity": "Rare", "efffectId": "Caster", "minGlubLevel": 1, "chanceUnlocksAtLevel": 1 },
            { "id": "Crown", "tribe": "None", "rarity": "Rare", "efffectId": "RawPower", "minGlubLevel": 3, "chanceUnlocksAtLevel": 2 },
            { "id": "Stone", "tribe": "Misfit", "rarity": "Common", "efffectId": "Heavyweight", "minGlubLevel": 1, "chanceUnlocksAtLevel": 1 },
            { "id": "Wand", "tribe": "None", "rarity": "Epic", "efffectId": "Vollo", "minGlubLevel": 1, "chanceUnlocksAtLevel": 1, "active": true }
          ],
          "artefactProgression": [
            { "artefactId": "Boots", "customParam1": 0.5, "powerIncrease": 2 },
            { "artefactId": "Wand", "customParam1": 3, "powerIncrease": 7 },
            { "artefactId": "Boots", "customParam1": 0.75, "upgradePriceShards": 10, "upgradePriceMagicCurrency": 5 },
            { "artefactId": "Boots", "customParam1": 1, "upgradePriceShards": 20 },
            { "artefactId": "Boots", "customParam1": 2, "upgradePriceShards": 40 },
            { "artefactId": "Crown" }, { "artefactId": "Crown", "upgradePriceShards": 5 }
          ],
          "artefactSettings": [{ "featureUnlockWorld": 5, "initialArtefact": "Boots", "initialArtefactShards": 3, "initialMagicCurrency": 4, "matchmakingArtefactRareWeightPassive": 1, "matchmakingArtefactLegendaryWeightActive": 1 }],
          "gachaArtefactSettings": [{ "id": "Boots", "weight": 3 }, { "id": "Hat", "weight": 4 }, { "id": "Wand", "weight": 5 }],
          "gachaArtefactRaritySettings": [{ "id": "Common", "shardsWeight": 10 }, { "id": "Rare", "shardsWeight": 6 }]
        }
        """;

    readonly TestGame m_game = new();

    /// <summary>
    /// The change runs after the made-up sections are in and before anything is read, so a test can
    /// alter any row, its own or a shipped one.
    /// </summary>
    public ArtefactGame(Action<JsonObject>? change = null)
    {
        var document = JsonNode.Parse(m_game.Runtime.Resources.Text("GameConfiguration/GameConfig.json")!)!.AsObject();
        // A JsonNode can have only one parent, so a section must be cloned before it can join
        // another document.
        foreach (var (name, section) in JsonNode.Parse(Sections)!.AsObject()) document[name] = section!.DeepClone();
        // With this tribe the race shares Hat's tribe but not Stone's, which gives tests one
        // artefact of each case.
        Row("glubs", $"{Race}")["tribe"] = "Explorer";
        // Replaces the upgrades of levels 1 to 5, so that level 2 brings the passive slot and
        // level 3 the active one, whatever the shipped table says.
        for (var level = 1; level <= 5; level++) Row("glubsLevels", $"{Race}{level}")["upgradeIds"] = new JsonArray(level switch { 2 => "UnlockPassiveSlot", 3 => "UnlockActiveSlot", _ => "FullManaOnStart" });
        change?.Invoke(document);
        // Settings that refuse the document end the test here, before it can go on with other
        // values.
        Assert.True(Temp.Settings.Instance.OnConfigDataLoaded(ConfigReader.Read(document.ToJsonString())));
        // Level 4 lies past both slot levels and past the 3 that Crown asks for.
        RaceLevel = 4;
        Progress.completedTutorialStep = ArtefactTutorialController.ArtefactTutorialStep.TribeTutorialShown;
        EventManager.Instance.AddListener<ArtefactInstalled>(e => Heard.Add($"{e.artefactId} {(e.uninstalled ? "left" : "came to")} {e.slotId}"));
        EventManager.Instance.AddListener<ArtefactUnlocked>(e => Heard.Add($"{e.artefactId} unlocked"));
        EventManager.Instance.AddListener<ArtefactUpgraded>(e => Heard.Add($"{e.artefactId} at {e.newLevel}"));
        EventManager.Instance.AddListener<ArtefactShardsAmountChanged>(e => Heard.Add($"{e.artefactId} shards {e.count}"));

        // Finds a row by its id, and throws when there is none, so a renamed race shows up at
        // once.
        JsonNode Row(string section, string id) => document[section]!.AsArray().First(row => (string?)row!["id"] == id)!;
    }

    public Runtime Runtime => m_game.Runtime;

    public ArtefactProgressData Progress => MetagameInfo.Instance.PlayerProgress.GetArtefactProgressData();

    /// <summary>What artefact events told since the start.</summary>
    public List<string> Heard { get; } = [];

    public int RaceLevel { set => MetagameInfo.Instance.PlayerProgress.GetGlubProgress(Race)!.glubLevel = value; }

    public void Play(double seconds) => m_game.Play(seconds);

    /// <summary>How many errors came since the last call.</summary>
    public int TakeErrors() => m_game.TakeErrors().Count;

    /// <summary>
    /// Clears everything heard so far, not just the unlocks made here. A test about unlock events
    /// must therefore call the manager itself.
    /// </summary>
    public void Unlock(params string[] artefacts)
    {
        foreach (var id in artefacts) ArtefactManager.Instance.UnlockArtefact(id, "test");
        Heard.Clear();
    }

    public void Dispose() => m_game.Dispose();
}
