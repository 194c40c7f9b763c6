/*
 * Tests what chests give, from the choice of an item in a pool to the reward the player ends up
 * with. Small configurations written in the tests go through Start, which builds a game with two
 * chests on one shared pool, and Open then returns the contents of a chest as text. Other tests
 * call the pool or the reward resolver directly, to see single draws and conversions. The last one
 * opens the chests of the game's own configuration.
 */
using System.Text.Json.Nodes;
using KModules.GameConfiguration;
using KModules.GameConfiguration.ConfigLoader;

namespace Tumbloo.Tests;

/// <summary>What comes out of chests.</summary>
public sealed class ChestTests
{
    [Fact]
    public void A_pool_begins_with_what_was_laid_in_whichever_chest_draws_from_it()
    {
        // The laid items are written out of order on purpose, since they must come out by
        // pullNumber. Two share number 2 and number 4 is absent. The last row has a max below its
        // min and still gives 5.
        using var game = Start("""
            { "id": "fifth", "poolName": "P", "predetermined": true, "pullNumber": 5, "itemType": "Currency_Hard", "min": 7, "max": 7 },
            { "id": "second", "poolName": "P", "predetermined": true, "pullNumber": 2, "itemType": "Currency_Hard", "min": 1, "max": 1 },
            { "id": "second too", "poolName": "P", "predetermined": true, "pullNumber": 2, "itemType": "Energy", "min": 1, "max": 1 },
            { "id": "third", "poolName": "P", "predetermined": true, "pullNumber": 3, "itemType": "Hat", "min": 1, "max": 1 },
            { "id": "", "poolName": "P", "luckIncrement": 1, "weight": 1, "itemType": "Currency_Soft", "min": 5, "max": 3 }
            """);
        // Hats are for a later version of the game.
        Assert.NotEqual(0, game.TakeErrors());
        // Makes room for the one point of energy, which would otherwise be turned into something
        // else.
        EnergyManager.Instance.SpendEnergy(2);
        // The pool counts its draws across both chests. Big takes the two items numbered 2, Small
        // the next one, numbered 5, and the second Big finds nothing laid any more and draws 5
        // coins twice. So pullNumber sets an order, not an exact draw.
        Assert.Equal(["1 energy,1 Hard", "7 Hard", "10 Soft"], new[] { "Big", "Small", "Big" }.Select(Open));
    }

    [Fact]
    public void Bad_luck_ends()
    {
        // After one draw without it, the lucky thing is all but certain.
        using var game = Start("""
            { "id": "a", "poolName": "P", "luckIncrement": 10000000, "weight": 30, "itemType": "Currency_Soft", "min": 1, "max": 1 },
            { "id": "b", "poolName": "P", "weight": 1, "isLucky": 1, "itemType": "Currency_Hard", "min": 1, "max": 1 }
            """);
        // If the coins come first, their huge luckIncrement makes the lucky item practically
        // certain in the second draw. If the lucky one comes first, it cannot come again in this
        // opening, because Currency_Hard is not repeatable. Either way there is one of each.
        Assert.All(Enumerable.Range(0, 20), _ => Assert.Equal("1 Soft,1 Hard", Open("Big")));
    }

    [Theory]
    [InlineData("Currency_Hard", "", 1)] // not repeatable
    [InlineData("Glub", "Common", 0)] // all owned
    [InlineData("Glub", "Rare", 1)]
    [InlineData("Currency_MagicCurrency", "", 2)]
    [InlineData("Currency_LeaderboardToken", "", 0)] // no contest
    public void What_the_player_has_no_use_for_is_not_drawn(string type, string rarity, int times)
    {
        using var game = Start($$"""
            { "id": "a", "poolName": "P", "luckIncrement": 1, "weight": 1, "itemType": "{{type}}", "glubRarity": "{{rarity}}", "min": 1, "max": 1 }
            """);
        // Remembers what this opening has already given, which is how the pool knows that
        // something would be repeated.
        var opening = new GachaManager.GachaTempContainer();
        var (pool, settings) = (new GachaPoolSettings("P"), GachaSettings.GetGachaItemSettings()!);
        var drawn = 0;
        // Stops at the first null or after two draws, enough to tell never, once and repeatedly
        // apart.
        for (; drawn < 2 && PoolManager.GetItemFromPool(pool, settings, opening, drawn) is { } item; drawn++)
            opening.OnItemAdded(item, new());
        Assert.Equal(times, drawn);

        game.Progress.completedTutorialStep = ArtefactTutorialController.ArtefactTutorialStep.NotStarted;
        var isMagic = type == "Currency_MagicCurrency";
        // A new container forgets the earlier draws, so an item that came once can come again.
        // Magic currency is now refused too, since the artefact tutorial has not begun.
        Assert.Equal(isMagic || times == 0, PoolManager.GetItemFromPool(pool, settings, new(), 0) == null);
    }

    // Origin has room for 6 shards, the player for 3 points of energy, of which the chest has given one.
    [Theory]
    [InlineData("Currency_Soft", 5, 1.5f, "8 Soft")]
    [InlineData("Currency_Soft", 5, 2.5f, "12 Soft")]
    [InlineData("Energy", 4, 1, "10 Soft,2 energy")]
    [InlineData("Shard", 10, 1, "18 Soft,6 Origin shards")] // half as many more of this rarity
    [InlineData("SpecificShard", 10, 1, "8 Soft,6 Origin shards")]
    [InlineData("SpecificGlub", 1, 1, "")]
    [InlineData("AnyGlub", 1, 1, "13 Soft")]
    [InlineData("ArtefactShard", 3, 1, "12 Soft")]
    public void What_the_player_cannot_use_becomes_coins(string type, int amount, float multiplier, string gives)
    {
        using var game = new PlayerGame();
        // With the other races owned, a drawn race has no use and must be converted.
        foreach (var race in PlayerGame.Hub.GlubsData.GetGlubsIDs().Skip(1)) PlayerGame.Progress.UnlockGlub(race, "test", false);
        // Only Origin needs any shards.
        foreach (var race in PlayerGame.Hub.GlubsData.GetGlubsIDs().Skip(1)) PlayerGame.Progress.GetGlubProgress(race)!.glubLevel = 8;
        // Leaves room for 6 shards. Of 10 specific ones 4 are too many, worth 4 × 2 = 8 coins. For
        // the plain Shard the rarity first makes 15 of the 10, so 9 are too many and give 18.
        PlayerGame.Progress.AddShards(GlubRaceID.Origin, 74);
        EnergyManager.Instance.SpendEnergy(3);
        // All rarities and races get the same values, so the result does not depend on what Origin
        // happens to be.
        var rarities = Enum.GetNames<GlubRarity>().Select(name => $$"""{ "id": "{{name}}", "shardsWeight": 10, "shardsCount": 1.5 }""");
        var races = Enum.GetNames<GlubRaceID>().Select(name => $$"""{ "id": "{{name}}", "weight": 1 }""");
        var settings = new GachaItemSetting(ConfigReader.Read($$"""
            {
              "gachaItemSettings": [
                { "id": "Currency_Soft", "scalable": true }, { "id": "Energy", "conversionRate": 5 }, { "id": "Shard", "conversionRate": 2 },
                { "id": "SpecificShard", "conversionRate": 2 }, { "id": "SpecificGlub", "conversionRate": 0.5 }, { "id": "AnyGlub", "conversionRate": 12.1 },
                { "id": "ArtefactShard", "conversionRate": 4 }
              ],
              "gachaRaritySettings": [{{string.Join(',', rarities)}}],
              "gachaGlubSettings": [{{string.Join(',', races)}}]
            }
            """));
        // With min equal to max the amount is fixed. Coins are multiplied and rounded with halves
        // to even: 7.5 gives 8 and 12.5 gives 12.
        var item = PoolItemSetting.Parse(new GachaPoolItems { itemType = type, glubRace = "Origin", min = amount, max = amount })!;
        // The 1 is energy given earlier in the same opening, so of the 4 points 2 fit and 2 become
        // 10 coins. A converted race can come to nothing, as 0.5 does for SpecificGlub, while 12.1
        // for AnyGlub becomes 13.
        Assert.Equal(gives, GachaItemResolver.GetRewardFromPool(item, multiplier, settings, new() { energy = 1 }).mainReward.GetFullString());
    }

    [Fact]
    public void Every_chest_of_the_game_holds_something_for_newcomers_and_for_those_who_have_it_all()
    {
        using var game = new TestGame();
        GachaSettings.Initialize();
        OpenAll();
        var progress = MetagameInfo.Instance.PlayerProgress;
        // Repeats the unlock ten times for each race, so that the second round meets a player with
        // nothing left to collect.
        foreach (var race in MetagameInfo.Instance.GlubsData.GetGlubsIDs())
            for (var level = 0; level < 10; level++) progress.UnlockGlub(race, "test", false);
        OpenAll();

        static void OpenAll()
        {
            // Draws are random, so each chest is opened twenty times to give an empty result a
            // chance to show up.
            foreach (var id in GachaSettings.GetAllGachaIds()!)
                for (var i = 0; i < 20; i++) Assert.NotEqual("", Open(id));
        }
    }

    static string Open(string chest) => string.Join(',', GachaManager.OpenGacha(chest, "test")!.rewards.Select(reward => reward.GetString()));

    /// <summary>Two chests that draw from one pool.</summary>
    static ArtefactGame Start(string items)
    {
        var game = new ArtefactGame(document =>
        {
            document["gachas"] = JsonNode.Parse("""
                [
                  { "gachaName": "Big", "multiplier": 1, "visualId": "Free", "title": "T", "poolName": "P", "itemsMin": 2, "itemsMax": 2 },
                  { "gachaName": "Small", "multiplier": 1, "visualId": "Free", "title": "T", "poolName": "P", "itemsMin": 1, "itemsMax": 1 }
                ]
                """);
            document["gachaItemSettings"] = JsonNode.Parse("""
                [
                  { "id": "Currency_Soft", "repeatable": true }, { "id": "Currency_Hard" }, { "id": "Glub" },
                  { "id": "Currency_LeaderboardToken", "onlyWhenLeaderboard": true },
                  { "id": "Currency_MagicCurrency", "repeatable": true, "onlyAfterArtefactTutorial": true }
                ]
                """);
            document["gachaPoolItems"] = JsonNode.Parse($"[{items}]");
        });
        // Has to follow the creation of the game, because the chests are read from the
        // configuration altered above.
        GachaSettings.Initialize();
        return game;
    }
}
