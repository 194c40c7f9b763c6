/*
 * Tests the season pass: the road that points lead along, collecting rewards, the end of a season
 * and the button in the menu. Tests set the balance through Points, load the screen with Open and
 * collect through the buttons in Ready. The gacha scene is replaced by Display, which takes the
 * next GachaShowing, notes its rewards in m_shown and closes it a frame later. So m_shown tells
 * what was presented, while Coins and Stored tell what was really given and recorded.
 */
using Engine;
using KEventManager;
using KModules.ShopCore;
using Tumbloo.GameEvents;

namespace Tumbloo.Tests.Screens;

public sealed class PassScreenTests : IDisposable
{
    readonly TestGame m_game = new();
    /// <summary>
    /// One list for the whole test: the factory registered for the gacha scene hands it to each
    /// Display, so showings add up in their order.
    /// </summary>
    readonly List<string> m_shown = [];

    public PassScreenTests()
    {
        m_game.OpenMenu();
        PassGame.UseSeasons();
        Stored.currentConfig = "A";
        Game.Scenes.Register(GameScenes.Gacha, () => [new SceneObject { Components = { new Display { Shown = m_shown } } }]);
    }

    static GlubPassStoredValues Stored => PlayerGame.Progress.GetGlubPassStoredValues()!;

    static int Coins => PlayerGame.Hub.CurrencyManager.GetStoredAmount(CurrencyType.Soft);

    /// <summary>
    /// Sets the balance and does not add to it: 50 followed by 120 makes 120.
    /// </summary>
    static int Points { set => PlayerGame.Hub.CurrencyManager.SetBalance(CurrencyType.BattlePoint, value); }

    Runtime Game => m_game.Runtime;

    GlubPassScroll Scroll => Game.Scenes.FindFirst<GlubPassScroll>()!;

    /// <summary>What can be collected.</summary>
    List<GlubPassReward> Ready => [.. Game.Scenes.All<GlubPassReward>().Where(reward => reward.IsCollectable)];

    public void Dispose() => m_game.Dispose();

    // Checkpoints are numbered from 0; the flag and the last medal follow them.
    [Theory]
    [InlineData(0, 0, "0/100")]
    [InlineData(100, 1, "0/150")]
    [InlineData(175, 1.5, "75/150")]
    [InlineData(500, 4, "0/500")]
    [InlineData(750, 4.5, "250/500")]
    [InlineData(1600, 5, "1100/500")]
    public void Points_lead_along_the_road(int points, float place, string step)
    {
        var road = new GlubPassRoad(GlubPassSeasonManager.GetCurrentPassConfig()!);
        // Indexes 0 to 3 are checkpoints, 4 is the flag and 5 the end.
        float[] places = [.. Enumerable.Range(0, 4).Select(road.PlaceOfCheckpoint), road.Flag, road.End];
        // The whole part of place picks the point before, the fraction the way to the next: 1.5 is
        // halfway from checkpoint 1 to 2. Math.Min keeps 5 from reading past the array.
        var (before, after) = (places[(int)place], places[Math.Min(5, (int)place + 1)]);
        Assert.Equal(float.Lerp(before, after, place % 1), road.PlaceOf(points), 0.01);
        // The step counts from the last goal reached: 175 points are 100 and 75 of the next 150.
        // At 1600 the place stays at the end, but the step goes on to 1100/500.
        Assert.Equal(step, $"{road.StepOf(points).have}/{road.StepOf(points).max}");
    }

    [Fact]
    public void A_reward_is_given_once_and_marked_when_it_is_the_players()
    {
        // Passes the goals at 100 and at 250, yet just one reward can be collected.
        Points = 300;
        Open();
        m_game.Play(2);
        var coins = Coins;
        var reward = Assert.Single(Ready);
        for (var tap = 0; tap < 2; tap++) reward.CollectButton.Click();
        // Stops at the first sign of either coins or mark, and the next line demands both. A
        // reward given in one frame and marked in another would fail.
        m_game.PlayUntil(() => Coins > coins || GlubPassManager.IsRewardCollected(1, isFree: true));
        Assert.Equal((coins + 1, true), (Coins, GlubPassManager.IsRewardCollected(1, isFree: true)));
        // Time in which a second copy from the second tap would arrive.
        m_game.Play(1);
        Assert.Empty(Ready);
        Assert.Equal(["1 Soft"], m_shown);
        Assert.Equal(coins + 1, Coins);
    }

    [Fact]
    public void A_reward_on_its_way_when_its_season_ends_comes_once_too()
    {
        Points = 120;
        Open();
        m_game.Play(2);
        var coins = Coins;
        Assert.Single(Ready).CollectButton.Click();
        m_game.PlayUntil(() => GachaSceneLoad.IsSceneOpen);
        // Leaving now would lose it.
        ((Button)Game.Scenes.FindTagged("GlubPassBackButton")!).Click();
        PassGame.EndSeason();
        // The coins have not come yet, so the reward must be on the list of uncollected ones, or
        // it would be lost with the season.
        Assert.Equal((1, coins), (Stored.uncollectedRewards!.Count, Coins));
        m_game.Play(2);
        // That the pass is still the active scene shows that the back button did nothing during
        // the showing.
        Assert.Equal((0, coins + 1, GameScenes.GlubPass), (Stored.uncollectedRewards.Count, Coins, Game.Scenes.Active.Name));
        Assert.Equal(["1 Soft"], m_shown);
        // The new season starts with its own first reward unmarked, although the old one has just
        // been paid.
        Assert.False(GlubPassManager.IsRewardCollected(1, isFree: true));
    }

    [Fact]
    public void Shards_of_a_missing_race_are_coins_as_soon_as_they_are_reached()
    {
        var data = Temp.Settings.data;
        data.rewards[0].currency = [];
        data.rewards[0].glubShards = [new() { glubRace = GlubRaceID.Splitter, amount = 10 }];
        data.glubPassFallback = [new() { rewardFrom = "1", rewardTo = "20" }];
        // Run after the data has been changed, so that the configuration is built from the shards
        // and the fallback.
        GlubPassFullConfig.Initialize();
        // At 50 points the reward is still out of reach, at 120 it is past its goal of 100. The
        // coins must be there on that second visit, without a third.
        foreach (var points in new[] { 50, 120 })
        {
            Points = points;
            Open();
            m_game.Play(2);
        }

        Assert.Single(Ready).CollectButton.Click();
        m_game.Play(2);
        Assert.Equal(["20 Soft"], m_shown);
    }

    [Fact]
    public void Copies_of_the_repeated_reward_wait_on_a_pile()
    {
        Points = 1600;
        // Marks the ordinary rewards as collected, which leaves the repeated one as the only
        // button in Ready.
        for (var i = 1; i < 4; i++) GlubPassManager.OnRewardCollected(i, isFree: true);
        Open();
        m_game.Play(2);
        var mark = Game.Scenes.All<GlubPassCheckPoint>().Single(point => point.IsRepeated).AttentionMark!.Container;
        // Of 1600 points 500 lead to the flag. The other 1100 hold two copies at 500 each, and
        // each one collected takes 500 off the status: 1100, 600, 100.
        foreach (var left in new[] { "2", "1" })
        {
            Assert.Equal((true, left, "<sprite=9> " + (left == "2" ? 1100 : 600) + "/500"), (mark.Active, mark.Text, Scroll.StatusText.Text));
            Assert.Single(Ready).CollectButton.Click();
            m_game.Play(3);
        }

        Assert.Equal((false, "<sprite=9> 100/500", 2), (mark.Active, Scroll.StatusText.Text, Stored.collectedRepeatedRewards));
        Assert.Equal(["5 Soft", "5 Soft"], m_shown);
    }

    [Fact]
    public void What_earlier_seasons_left_is_handed_out_at_once_and_only_once()
    {
        Points = 600;
        PassGame.EndSeason();
        // Added by hand, so that a chest is left over besides the coins.
        Stored.uncollectedRewards!.Add(new() { gachas = ["Free"], energy = 0 });
        var coins = Coins;
        Open();
        // The chest is the player's already, the rest is still on the list: nothing is lost if the game ends here.
        Assert.Equal((1, 2, coins), (GachaManager.GetUnopenedGachas().Count, Stored.uncollectedRewards.Count, Coins));
        m_game.Play(1);
        // Math.Min accepts any balance from coins + 4 upwards, because the opened chest may bring
        // coins of its own.
        Assert.Equal((0, 0, coins + 4), (GachaManager.GetUnopenedGachas().Count, Stored.uncollectedRewards.Count, Math.Min(coins + 4, Coins)));
        // The coins of both rewards come added up in one showing, and before the chest.
        Assert.Equal("4 Soft", m_shown[0]);

        // The next one ends while the screen is open.
        Points = 100;
        // Emptied so that the comparison below covers the second season end alone.
        m_shown.Clear();
        PassGame.EndSeason();
        m_game.Play(2);
        Assert.Equal(["1 Soft"], m_shown);
        Assert.Empty(Ready);
        Assert.Equal("<sprite=9> 0/100", Scroll.StatusText.Text);
    }

    /// <summary>
    /// At 130 points the reward at 100 waits and 30 of the 400 up to the next are done. At 1230
    /// there is one full copy of the repeated reward beyond 500, and 230 towards another. When the
    /// season is over the bar starts again, but what waits is still counted.
    /// </summary>
    [Theory]
    [InlineData(130, "30/400", "1", false)]
    [InlineData(1230, "230/500", "3", false)]
    [InlineData(1230, "0/100", "3", true)]
    public void The_menu_tells_of_the_next_reward_and_of_those_that_wait(int points, string bar, string waiting, bool seasonIsOver)
    {
        Points = points;
        if (seasonIsOver) PassGame.EndSeason();
        Game.Scenes.Load(GameScenes.StageSelect);
        m_game.Play(0.1);
        var button = Game.Scenes.FindFirst<GlubPassButton>()!;
        Assert.Equal((bar, waiting, seasonIsOver), (button.BattlePointsChestValue.Text, button.AttentionMark.Container.Text, button.ClaimLayout.Active));
        if (seasonIsOver) return;

        // The goal is reached while the player looks at it.
        Points = points + 500;
        // 630 points reach the reward at 500, so one more waits. 1730 only put a second copy on a
        // pile that already counts as one, so the number stays. No frame passes before the check:
        // the mark follows the balance at once.
        Assert.Equal($"{int.Parse(waiting) + (points < 500 ? 1 : 0)}", button.AttentionMark.Container.Text);
        for (var tap = 0; tap < 2; tap++) button.Button.Click();
        m_game.PlayUntil(() => Game.Scenes.Active.Name == GameScenes.GlubPass);
        // Recorded only from here, so that the single event belongs to the two taps on the back
        // button.
        var closed = PlayerGame.Record<GlubPassSceneClosed>();
        for (var tap = 0; tap < 2; tap++) ((Button)Game.Scenes.FindTagged("GlubPassBackButton")!).Click();
        m_game.PlayUntil(() => Game.Scenes.Active.Name == GameScenes.StageSelect);
        Assert.Single(closed);
    }

    [Fact]
    public void Without_a_store_the_pass_is_not_offered()
    {
        Game.Managers.Find<ShopModule>()!.OnPurchaserInitializeFailed(StoreInitFailureReason.PurchasingUnavailable);
        var offer = Popup.Open<GlubPassOffer>();
        m_game.Play(1);
        Assert.Empty(GlubPassBlock.Build().Cards);
        // The popup goes away by itself, and the offer counts as shown nevertheless.
        Assert.Equal((false, true), (offer.Exists, Stored.hasShownMainScreenOffer));
    }

    /// <summary>
    /// Plays just one frame after the scene has become active. Callers rely on that to see what is
    /// given at once and what comes later.
    /// </summary>
    void Open()
    {
        Game.Scenes.Load(GameScenes.GlubPass);
        m_game.PlayUntil(() => Game.Scenes.Active.Name == GameScenes.GlubPass);
        m_game.Frame();
    }

    /// <summary>Shows everything for a moment.</summary>
    internal sealed class Display : Component
    {
        /// <summary>
        /// Holds the showing from the start until the first frame; null means that it has been
        /// dealt with.
        /// </summary>
        GachaShowing? m_showing;

        public required List<string> Shown { get; init; }

        protected override void Started()
        {
            m_showing = GachaShowing.TakeNext();
            Shown.AddRange(m_showing!.Rewards.Select(reward => reward.GetString()));
        }

        protected override void Frame(float seconds)
        {
            if (m_showing is not { } showing) return;
            // Cleared first, so that another frame before the scene is gone cannot close the
            // showing twice.
            m_showing = null;
            Game.Scenes.Unload(Object.Scene!);
            showing.Close();
        }
    }
}
