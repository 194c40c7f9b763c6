/*
 * Feeds one configuration document through ConfigReader into the settings and checks what the
 * static lookups make of it. The constructor loads the document into a fresh game for each test,
 * so lookups need no further setup. Faulty or missing entries show up in two ways, as a reduced
 * result and as errors in the game's log, and the tests compare both. The last test leaves the
 * document aside and applies server values to local settings.
 */
using System.Text.Json.Nodes;
using Engine;
using KModules.GameConfiguration;
using Tumbloo.Settings.Keys;

namespace Tumbloo.Tests;

public sealed class SettingsFacadeTests : IDisposable
{
    /// <summary>
    /// The gaps and repetitions are deliberate: unknown names, doubled currencies, a negative
    /// amount and missing rows each have an assertion that depends on them. Changing a row here
    /// shifts expected results and error counts below.
    /// </summary>
    const string Document = """
        {
          "variant": "B",
          "glubs": [{ "id": "Origin", "maxLevel": 3, "rarity": "Rare", "spellCastedOnMaxHp": "Offspring" },
            { "id": "Virus", "rarity": "Rare", "spellCastedOnMaxHp": "Grow" }, { "id": "Blob", "rarity": "Epic", "spellCastedOnMaxHp": "Grow" }],
          "glubsLevels": [{ "id": "Origin1", "power": 7 }, { "id": "Origin3" }],
          "glubsSpells": [{ "id": "Origin1" }, { "id": "Origin2" }, { "id": "Origin3" }, { "id": "Origin4" }],
          "offersDistributionWeight": [{ "id": "Virus", "weight": 2 }, { "id": "Unheard", "weight": 9 }, { "id": "Blob", "weight": 3 }, { "id": "Origin", "weight": 1 }],
          "glubPassRewards": [{ "season": "S2" }, { "season": "S1" }, { "season": "S2" }, { "season": "S3" }],
          "eventCountries": [{}], "leaderboard": [{}], "gachaPoolItems": [{}],
          "rewards": [
            {
              "id": "gift", "currency": [{ "type": 1, "amount": 5 }, { "type": 1, "amount": 2 }, { "type": 0, "amount": 0 }], "glubShards": [{ "glubRace": 2, "amount": 4 }],
              "glubs": ["Ghost", "Unheard", "1"], "randomGlubsRarity": ["Epic"], "gachas": ["Free"], "energy": -5, "trophies": 3
            }
          ]
        }
        """;

    readonly TestGame m_game = new();

    public SettingsFacadeTests() => Assert.True(Temp.Settings.Instance.OnConfigDataLoaded(ConfigReader.Read(Document)));

    public void Dispose() => m_game.Dispose();

    [Fact]
    public void Gifts_leave_out_what_this_version_does_not_know()
    {
        // An empty id means no reward and logs nothing, while an id that is asked for but absent
        // logs one error.
        Assert.True(Temp.Settings.FindReward("").IsEmpty);
        Assert.Empty(m_game.TakeErrors());
        Assert.True(Temp.Settings.FindReward("absent").IsEmpty);
        Assert.Single(m_game.TakeErrors());

        var gift = Temp.Settings.FindReward("gift");
        // Both rows of type 1 add up, 5 + 2 = 7, and the row with amount 0 leaves no entry at all.
        Assert.Equal(new() { [CurrencyType.Hard] = 7 }, gift.currencies);
        Assert.Equal(new() { [GlubRaceID.Blob] = 4 }, gift.shards);
        // A number in quotes doesn't pass as a race: "1" is dropped just like the unknown name.
        Assert.Equal([GlubRaceID.Ghost], gift.glubs);
        Assert.Equal([GlubRarity.Epic], gift.randomGlubsOfRarity);
        Assert.Equal(["Free"], gift.gachas);
        Assert.Equal((0, 3), (gift.energy, gift.trophies));
        Assert.Equal(2, m_game.TakeErrors().Count);
    }

    [Fact]
    public void Puts_together_what_stands_in_several_rows()
    {
        Assert.Equal(7, Assert.Single(Temp.Settings.GlubLevelsData(GlubRaceID.Origin)!).Value.power);
        Assert.Single(m_game.TakeErrors());
        // Four rows are stored, but Origin's maxLevel is 3, and three come back.
        Assert.Equal(3, Temp.Settings.GlubSpellsData(GlubRaceID.Origin)!.Count);
        // Virus is in the document without level rows, which gives an empty result; Ghost isn't in
        // it at all, which gives null.
        Assert.Empty(Temp.Settings.GlubLevelsData(GlubRaceID.Virus)!);
        Assert.Null(Temp.Settings.GlubLevelsData(GlubRaceID.Ghost));
        Assert.Single(m_game.TakeErrors());
        // Repeated seasons collapse into one, in the order of their first appearance.
        Assert.Equal(["S2", "S1", "S3"], Temp.Settings.PossibleGlubPassSeasons);
        // Blob has a weight too but is Epic, so it doesn't count among the Rare ones.
        Assert.Equal(new() { [GlubRaceID.Virus] = 2, [GlubRaceID.Origin] = 1 }, Temp.Settings.Offers.GlubsWeights(GlubRarity.Rare));
        // The eleven races that this document lacks.
        Assert.Equal(11, m_game.TakeErrors().Count(error => error.Text.Contains("Missing online config")));
    }

    [Fact]
    public void Asking_in_every_frame_costs_no_memory()
    {
        // The first round may allocate while things are set up, so it runs before the measurement
        // starts.
        Ask();
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 1000; i++) Ask();
        // A thousand rounds share a budget of 1000 bytes, so a single small object per round would
        // already exceed it.
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 1000);

        static void Ask()
        {
            Assert.NotNull(Temp.Settings.GlubsData(GlubRaceID.Origin));
            Assert.Null(Temp.Settings.general);
        }
    }

    [Fact]
    public void The_server_changes_existing_values_only()
    {
        var speed = new KeyInfo(Settings.Keys.Type.Float, "test.speed");
        LocalSettings.Add(speed, 1f);
        Assert.Equal(1, LocalSettings.GetFloat(speed));
        // Just the first key was added locally. It goes from 1 to 2, and "test.other" must not
        // come into being.
        new RemoteSettings().ApplyToLocalSettings(JsonNode.Parse("""{ "test.speed": 2, "test": 3, "test.other": 4 }""")!.AsObject());
        Assert.Equal(2, LocalSettings.GetFloat(speed));
        Assert.Null(LocalSettings.GetRawValue(new(Settings.Keys.Type.Int, "test.other")));
    }
}
