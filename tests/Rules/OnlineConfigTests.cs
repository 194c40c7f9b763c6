/*
 * Checks how a package of named JSON texts becomes an OnlineConfig, and how the reward lists a
 * server sends become game rewards. Damaged or unknown input must cost just the entry it stands
 * in, not the whole package or list. The TestGame supplies the log whose errors are counted and
 * has to exist while the tests run; xUnit makes a new instance of the class, and so a new game,
 * for each case.
 */
using System.Text.Json.Nodes;
using KModules.Localization;

namespace Tumbloo.Tests;

public sealed class OnlineConfigTests : IDisposable
{
    readonly TestGame m_game = new();

    public void Dispose() => m_game.Dispose();

    [Fact]
    public void Takes_what_it_can_read_of_a_package()
    {
        // The name up to the first underscore picks the kind and the rest, less ".json", is the
        // key, so DEBUGTEXT_build_note gives the key build_note even without an extension. Five of
        // the entries leave no trace in the results, yet two errors are logged in all, so others
        // are passed over in silence.
        var config = OnlineConfig.Read(new Dictionary<string, string>
        {
            ["TypeDefinitions_x.json"] = "{",
            ["OTHER_x.json"] = "{",
            ["DEBUGTEXT_build_note"] = """{"Data":{"text":"x"}}""",
            ["DEBUGTEXT_damaged.json"] = """{"Data":{"text":["x"]}}""",
            ["DEBUGTEXT_empty.json"] = "{}",
            ["DEBUGTEXT.json"] = """{"Data":{"text":"without a key"}}""",
            ["MESSAGENOTLOCALIZED_a.json"] = """{"Data":{"message_unique_id":"a","title":"Hello","rewards":[{"id":"coins"}]}}""",
            ["MESSAGELOCALIZED_b.json"] = """{"Data":{"message_unique_id":"b","title":{"localized":false,"EN":"Hello","DE":"Hallo"}}}""",
            ["MESSAGELOCALIZED_c.json"] = """{"Data":{"message_unique_id":"b"}}""",
            ["LEADERBOARDEVENT_1.json"] = """{"Data":{"start_time":"2026-05-04","end_time":"2026-05-05","rewards":[null,{"position":1}]}}""",
            ["LEADERBOARDEVENT_2.json"] = """{"Data":{"start_time":"2026-05-04","end_time":"2026-05-05","rewards":null}}""",
            ["MESSAGELOCALIZED_read.json"] = """{"Data":{"message_unique_id":"read"}}""",
        });
        // Takes out the message whose unique id is "read". The two that share the id "b" both
        // stay, as messages are not merged by id.
        config.ClearOnlineMessagesRead(["read"]);
        Assert.Equal(2, m_game.TakeErrors().Count);
        // A null among the rewards is dropped, which leaves one, and a null in place of the list
        // reads as an empty list.
        Assert.Equal([1, 0], config.GetLeaderboardEvents().Select(contest => contest.rewards.Count));
        Assert.Equal(["build_note : x"], config.GetDebugTexts());
        Assert.Equal(["a", "b", "b"], config.GetMessages().Select(message => message.message_unique_id));
        // The reward came without an amount, which is kept as 0 here; what that means is settled
        // on turning it into a game reward.
        Assert.Equal("coins:0", $"{Assert.Single(config.GetMessages()[0].rewards)}");

        Localization.SetLanguage("German");
        // A plain title is the same in any language, one with languages gives its DE text, and a
        // missing title gives null instead of failing.
        Assert.Equal(["Hello", "Hallo", null], config.GetMessages().Select(message => message.title.GetLocalized()));
    }

    /// <summary>
    /// Amounts are whole counts: 3.0 gives three gachas, a missing amount gives one and a negative
    /// one nothing. Offered shards need a glub or artefact named in the same list: 10 with
    /// glub_hover become 10 Hover shards. Ids are matched by case, so "Coins" gives nothing. 1e10
    /// is cut to 2147483647, and adding 1 more must not overflow.
    /// </summary>
    [Theory]
    [InlineData("""[{"id":"gacha_standard","amount":3.0},{"id":"gacha_event1"},{"id":"gacha_rare","amount":-1}]""", "Standard gacha,Standard gacha,Standard gacha,event1 gacha")]
    [InlineData("""[{"id":"artefact_shards_offered"},{"id":"artefact_shards_Gate","amount":5},{"id":"artefact_Gate"}]""", "Gate artefact,5 Gate artefact shards")]
    [InlineData("""[{"id":"shards_offered_glub","amount":10},{"id":"glub_hover"}]""", "Hover glub,10 Hover shards")]
    [InlineData("""[{"id":"shards_offered_glub","amount":10}]""", "10 shards for glub given")]
    [InlineData("""[{"id":"glub_spec_rare"},{"id":"glub_spec_epic"},{"id":"glub_rand_epic"},{"id":"glub_rand_epic"}]""", "Blob glub,Epic glub")]
    [InlineData("""[{"id":"coins","amount":100},{"id":"magic_dust","amount":2},{"id":"shards_glub_smog","amount":7}]""", "100 Soft,2 MagicCurrency,7 Smog shards")]
    [InlineData("""[{"id":"Glub_hover"},{"id":"glub_undefined"},{"id":"Coins"},{"id":""},{"id":5},7,null]""", "none")]
    [InlineData("""[{"id":"coins","amount":1e10},{"id":"coins","amount":1}]""", "2147483647 Soft")]
    [InlineData("""[{"id":"gems","amount":-5},{"id":"shards_glub_smog","amount":-5}]""", "none")]
    public void Gives_what_the_server_names(string rewards, string expected)
    {
        var gift = OnlineReward.ToGameReward(OnlineReward.FromJsonDictionaryList(JsonNode.Parse(rewards))!, [GlubRaceID.Blob]);
        // Both sides are sorted, as the order of the parts does not matter.
        Assert.Equal(expected.Split(',').Order(), (gift.IsEmpty ? "none" : gift.GetFullString()).Split(',').Order());
    }

    /// <summary>
    /// Amounts of the same id are added up first, so 100 and 50 equal 150. The comparison is not
    /// symmetric: gems 0 is ignored in the first list but makes a difference in the second.
    /// </summary>
    [Theory]
    [InlineData("coins 100, coins 50", "coins 150", true)]
    [InlineData("coins 100, gems 0", "coins 100", true)]
    [InlineData("coins 100", "coins 100, gems 0", false)]
    [InlineData("coins 100", "coins 99", false)]
    public void Tells_whether_two_lists_give_the_same(string a, string b, bool same)
    {
        Assert.Equal(same, OnlineReward.AreRewardsTheSame(Read(a), Read(b)));

        static List<OnlineReward> Read(string text) =>
            [.. text.Split(", ").Select(item => item.Split(' ')).Select(item => new OnlineReward { id = item[0], amount = int.Parse(item[1]) })];
    }
}
