/*
 * Tests the queue through which gifts and chests reach the player. The constructor replaces the
 * chest scene by one holding a Stage, which takes the next GachaShowing, keeps it in m_shown and
 * notes its rewards in m_heard. Tests queue things through the managers and then call CloseAll,
 * which plays the game and closes one showing after the other until none comes. The order in
 * m_heard and the balance in Coins are then compared. Callbacks and the event for a new race write
 * into the same list, so their place among the scenes is tested too.
 */
using System.Text.Json.Nodes;
using Engine;
using KEventManager;
using KModules.GameConfiguration;
using Tumbloo.GameEvents;

namespace Tumbloo.Tests;

/// <summary>Gifts and chests on their way to the player, with a scene that notes what it shows instead of showing it.</summary>
public sealed class ShowingTests : IDisposable
{
    /// <summary>
    /// Mixed has two entries under one name, so a single opening draws from both the Coins and the
    /// Energy pool.
    /// </summary>
    const string Sections = """
        {
          "gachas": [
            { "gachaName": "Coins", "multiplier": 1, "visualId": "Free", "title": "T", "poolName": "Coins", "itemsMin": 1, "itemsMax": 1 },
            { "gachaName": "Mixed", "multiplier": 1, "visualId": "Free", "title": "T", "poolName": "Coins", "itemsMin": 1, "itemsMax": 1 },
            { "gachaName": "Mixed", "multiplier": 1, "visualId": "Free", "title": "T", "poolName": "Energy", "itemsMin": 1, "itemsMax": 1 },
            { "gachaName": "Race", "multiplier": 1, "visualId": "Free", "title": "T", "poolName": "Race", "itemsMin": 1, "itemsMax": 1 }
          ],
          "gachaPoolItems": [
            { "id": "a", "poolName": "Coins", "luckIncrement": 1, "weight": 1, "itemType": "Currency_Soft", "min": 30, "max": 30 },
            { "id": "b", "poolName": "Race", "luckIncrement": 1, "weight": 1, "itemType": "SpecificGlub", "glubRace": "Blob", "min": 1, "max": 1 },
            { "id": "c", "poolName": "Energy", "luckIncrement": 1, "weight": 1, "itemType": "Energy", "min": 4, "max": 4 }
          ],
          "gachaItemSettings": [{ "id": "Energy", "conversionRate": 5 }],
          "leaderboard": [{ "coinConversion": 2.5 }]
        }
        """;

    readonly ArtefactGame m_game = new(document =>
    {
        // The clone is needed because a JsonNode can have only one parent: a section still
        // attached to the parsed object cannot be put into another document.
        foreach (var (name, section) in JsonNode.Parse(Sections)!.AsObject()) document[name] = section!.DeepClone();
    });
    readonly List<string> m_heard = [];
    /// <summary>
    /// The showing on screen, or null when there is none. Stage sets it and CloseAll clears it.
    /// </summary>
    GachaShowing? m_shown;

    public ShowingTests()
    {
        GachaSettings.Initialize();
        // The factory makes a new Stage for each load, so every showing is noted once, when its
        // scene starts.
        m_game.Runtime.Scenes.Register(GameScenes.Gacha, () => [new SceneObject { Components = { new Stage { Test = this } } }]);
        EventManager.Instance.AddListener<GlubUnlockedVisual>(e => m_heard.Add($"{e.glubRaceId} is new"));
    }

    static int Coins => MetagameInfo.Instance.CurrencyManager.GetStoredAmount(CurrencyType.Soft);

    public void Dispose() => m_game.Dispose();

    [Fact]
    public void Gifts_come_before_chests_and_the_end_comes_when_all_was_seen()
    {
        List<Reward> rewards = [new() { currencies = { [CurrencyType.Soft] = 100 }, gachas = ["Race"] }, new() { gachas = ["Coins"] }];
        RewardManager.ShowAllRewards(rewards, () => m_heard.Add("end"), "test", () => m_heard.Add("granted"));
        // Right after the call the chests are already saved as unopened, while the coins have not
        // been credited yet.
        Assert.Equal((0, 2), (Coins, GachaManager.GetUnopenedGachas().Count));
        // The caller's list must not be emptied while its chests are moved to the queue.
        Assert.Equal(["Race"], rewards[0].gachas);
        // Bought meanwhile: waits for its turn.
        GachaManager.OpenGachaScene("Coins", () => m_heard.Add("seen"), "test");

        CloseAll();
        // Gifts lead, then the chests in the order they were asked for. The callback of the bought
        // chest runs before the final one, and the new race is announced after both.
        Assert.Equal(["granted", "100 Soft", "Blob glub", "30 Soft", "30 Soft", "seen", "end", "Blob is new"], m_heard);
        // 100 from the gift and 30 from each of two Coins chests.
        Assert.Equal((160, 0), (Coins, GachaManager.GetUnopenedGachas().Count));
    }

    [Fact]
    public void A_chest_left_by_an_earlier_start_opens_once()
    {
        GachaManager.SaveUnopenedGacha("Coins", "test");
        // This second chest is also entered in the profile, so both the saved list and the queue
        // know it, and it must still open just once.
        GachaManager.QueueGachaForShowing("Coins", null, "test", addToProfile: true);
        RewardManager.ShowAllUnopenedGachas(() => m_heard.Add("end"));
        // Asking again while the first request is under way adds neither a chest nor a second
        // "end".
        RewardManager.ShowAllUnopenedGachas(() => m_heard.Add("end"));
        CloseAll();
        Assert.Equal(["30 Soft", "30 Soft", "end"], m_heard);
        RewardManager.ShowAllUnopenedGachas(() => m_heard.Add("at once"));
        // No frame is played in between, so with nothing to show the callback has to run within
        // the call itself.
        Assert.Equal("at once", m_heard[^1]);
    }

    [Fact]
    public void A_chest_that_no_longer_exists_holds_up_nothing_and_waits()
    {
        // The unknown chest shows no scene, but its callback still runs, so whoever waits for it
        // can go on.
        GachaManager.OpenGachaScene("Gone", () => m_heard.Add("seen"), "test");
        GachaManager.OpenGachaScene("Mixed", null, "test");
        CloseAll();
        Assert.Equal(1, m_game.TakeErrors());
        // Energy is full: the player gets coins for it.
        Assert.Equal(["seen", "50 Soft"], m_heard);
        Assert.Equal(50, Coins);

        RewardManager.ShowAllUnopenedGachas(() => m_heard.Add("at once"));
        Assert.Equal("at once", m_heard[^1]);
        // The chest stays in the saved list but does not count as one that can be opened,
        // otherwise the call above would wait for it without end.
        Assert.Equal((false, "Gone"), (GachaManager.HasUnopenedGachas(), Assert.Single(GachaManager.GetUnopenedGachas()).type));
    }

    [Fact]
    public void The_prize_of_a_contest_is_paid_once_and_whole()
    {
        var contests = MetagameInfo.Instance.PlayerProgress.GetLeaderboard()!;
        Reward prize = new() { currencies = { [CurrencyType.Soft] = 7 }, gachas = ["Coins", "Race"] };
        contests.pendingRewards.Add(new() { leaderboardId = "May", reward = prize, remainingTokens = 4 });
        LeaderboardManager.Instance.ShowResultScene();
        m_game.Play(0.1);
        // Showing the result pays nothing yet.
        Assert.Equal((prize, 0), (m_shown!.LeaderboardResult!.reward, Coins));

        // The second tap stands for an impatient player and must not pay again.
        for (var tap = 0; tap < 2; tap++) m_shown.ClaimLeaderboardReward();
        // The first chest of the prize opens within the scene already on screen. Stage noted the
        // rewards when the scene started, which is why "30 Soft" is absent from m_heard below.
        Assert.Equal("30 Soft", Assert.Single(m_shown.Rewards).GetString());
        CloseAll();
        Assert.Equal(["Blob glub", "Blob is new"], m_heard);
        // The 4 remaining tokens become 10 coins at 2.5 each, on top of 7 from the prize and 30
        // from its chest.
        Assert.Equal((10 + 7 + 30, 4, 0), (Coins, contests.allConvertedTokens, contests.pendingRewards.Count));
    }

    [Fact]
    public void Battle_points_buy_one_chest_after_the_other()
    {
        var chests = m_game.Runtime.Managers.Get<EngagementChestsSettings>();
        // The tutorial chest is sold first, at 10 points, and the price moves on to 40 for the
        // next one.
        chests.tutorialChests = [new() { chestId = "Coins", battlePointPrice = 10 }];
        chests.engagementChests = [new() { chestId = "Race", battlePointPrice = 40 }];
        var (button, points) = (new Button(), new Label());
        var (mark, tooltip) = (new AttentionMark { Container = new() }, new ClipPlayer { Target = button, Clips = { ["Show"] = WidgetClips.Press() } });
        button.Components.Add(mark);
        button.Components.Add(tooltip);
        button.Components.Add(new BattlePointChestButton
        {
            BattlePointsProgress = new(), BattlePointsChestValue = points, ChestIcon = new(),
            Button = button, ButtonState = new(), AttentionMark = mark, Tooltip = tooltip,
        });
        m_game.Runtime.Scenes.Add(button);
        // With no points a click buys nothing and plays the tooltip instead.
        button.Click();
        Assert.True(tooltip.IsPlaying);

        MetagameInfo.Instance.CurrencyManager.IncreaseBalance(CurrencyType.BattlePoint, 25, "test", "free", "");
        button.Click();
        // The chest took 10 of the 25 points, and the text already measures the rest against the
        // next price. The button stays blocked until the bought chest has been seen.
        Assert.Equal(("15/40", false), (points.Text, button.Interactable));
        CloseAll();
        Assert.Equal((30, true, 40), (Coins, button.Interactable, EngagementChestsSettings.GetCurrentChestPrice()));
    }

    /// <summary>Looks at everything that comes. Never more than one thing at a time.</summary>
    void CloseAll()
    {
        // Each step plays a short while, so that the next scene can load and its Stage can set
        // m_shown. The loop ends when a step brings nothing new.
        for (m_game.Play(0.1); m_shown is { } showing; m_game.Play(0.1))
        {
            var scene = Assert.Single(m_game.Runtime.Scenes.Loaded, scene => scene.Name == GameScenes.Gacha);
            m_game.Runtime.Scenes.Unload(scene);
            // Has to be cleared before Close, which may bring on the next showing, whose Stage
            // insists on finding null here.
            m_shown = null;
            showing.Close();
        }
    }

    /// <summary>
    /// Stands in for the real chest scene and takes exactly one showing from the queue as it
    /// starts.
    /// </summary>
    sealed class Stage : Component
    {
        public required ShowingTests Test { get; init; }

        protected override void Started()
        {
            // Fails if a scene starts before the previous showing was closed.
            Assert.Null(Test.m_shown);
            Test.m_shown = GachaShowing.TakeNext();
            Test.m_heard.AddRange(Test.m_shown!.Rewards.Select(reward => reward.GetString()));
        }
    }
}
