/*
 * Checks that chests and gifts pay out once, hold back their news until the chest scene has
 * closed, and can't be lost or skipped. Rewards are handed to the managers, which open the chest
 * scene over the menu; the tests then go through it with Tap or the back key until ChestScene is
 * null. Coins reads the player's balance, which may run ahead of what the screen shows.
 */
using System.Numerics;
using Engine;

namespace Tumbloo.Tests.Screens;

/// <summary>Chests and gifts, opened only through what a player can press.</summary>
public sealed class ChestSceneTests : IDisposable
{
    readonly TestGame m_game = new();

    public void Dispose() => m_game.Dispose();

    static int Coins => MetagameInfo.Instance.CurrencyManager.GetStoredAmount(CurrencyType.Soft);

    Runtime Game => m_game.Runtime;

    /// <summary>
    /// Looked up anew at each use, so loops can wait for null. Two chest scenes at once would
    /// throw.
    /// </summary>
    Scene? ChestScene => Game.Scenes.Loaded.SingleOrDefault(scene => scene.Name == GameScenes.Gacha);

    [Fact]
    public void Three_chests_are_opened_by_taps_and_bring_the_first_new_race()
    {
        m_game.OpenMenu();
        m_game.Play(0.2);
        var coins = Coins;
        // The label is fetched while the menu is in front, to be checked later while the chests
        // cover it.
        var counter = Game.Scenes.All<CurrencyPlate>().Single().Amounts[CurrencyType.Soft].Label;
        List<GlubRaceID> greeted = [];
        RewardManager.ShowAllRewards([new() { gachas = ["Standard", "Standard", "Standard"] }], null, "test");
        m_game.Play(0.1);

        // All of the first chest belongs to the player, but nothing tells them.
        Assert.Equal(coins + 200, Coins);
        // The first chest counts as opened as soon as it is shown, which leaves two.
        Assert.Equal(2, GachaManager.GetUnopenedGachas().Count);
        var taps = 0;
        for (var before = ChestScene; ChestScene != null; before = ChestScene)
        {
            Assert.False(counter.Canvas!.Visible);
            Assert.Empty(Game.Scenes.All<UnlockGlubPopup>());
            // One ends what moves, the next one goes on.
            Tap();
            // The limit of 60 turns a scene that never closes into a failure instead of an endless
            // loop.
            Assert.InRange(++taps, 1, 60);
        }

        // 200 coins came with the first chest and 600 more with the other two.
        Assert.Equal((coins + 800, 0), (Coins, GachaManager.GetUnopenedGachas().Count));
        Assert.True(MetagameInfo.Instance.PlayerProgress.IsGlubUnlocked(GlubRaceID.Splitter));
        Assert.Single(Game.Scenes.All<UnlockGlubPopup>());
        // The counter runs up to its new value, so the text is compared only after it has had time
        // to arrive.
        m_game.Play(2);
        Assert.Equal(CountingNumber.Format(coins + 800), counter.Text);
    }

    /// <summary>
    /// A known chest ends without an error. An unknown one logs exactly one, but must still call
    /// back, or whoever waits for the end would be stuck.
    /// </summary>
    [Theory]
    [InlineData("Free")]
    // Gone from the configuration.
    [InlineData("Nothing")]
    public void The_back_key_leads_through_every_chest_and_never_below_it(string chest)
    {
        m_game.OpenMenu();
        var isFinished = false;
        GachaManager.OpenGachaScene(chest, () => isFinished = true, "test");
        m_game.Play(0.1);
        for (var i = 0; i < 30 && ChestScene != null; i++)
        {
            Game.Input.PressKey(Key.Escape);
            m_game.Play(0.1);
            Game.Input.ReleaseKey(Key.Escape);
            m_game.Frame();
            // The key must not reach the menu below, where it would ask whether to leave the app.
            Assert.Empty(Game.Scenes.All<ExitAppPopup>());
        }

        Assert.True(isFinished);
        Assert.Equal(chest == "Free" ? 0 : 1, m_game.TakeErrors().Count);
    }

    [Fact]
    public void A_gift_follows_whoever_leaves_in_the_moment_in_which_it_comes()
    {
        m_game.OpenMenu();
        var coins = Coins;
        RewardManager.Show(new Reward { currencies = { [CurrencyType.Soft] = 5 } }, null, "test");
        // Leaving begins before the gift's scene could open. Elsewhere nothing is shown or paid;
        // back in the stage selection both follow, with 5 coins and not 10.
        Game.Scenes.LoadSoon(GameScenes.GlubSelection);
        m_game.Play(0.2);
        Assert.Equal((null, coins), (ChestScene, Coins));
        Game.Scenes.LoadSoon(GameScenes.StageSelect);
        m_game.Play(0.2);
        Assert.Equal((true, coins + 5), (ChestScene != null, Coins));
    }

    [Fact]
    public void A_race_that_the_player_had_before_is_a_level_and_not_announced_as_new()
    {
        m_game.OpenMenu();
        // The player owns Origin already, so it shows as level 2. Only Ghost may be announced
        // after the scene has closed.
        RewardManager.Show([new() { glubs = [GlubRaceID.Origin] }, new() { glubs = [GlubRaceID.Ghost] }], null, "test");
        m_game.Play(2);
        Assert.Contains("Level 2", ChestScene!.Root.All<Label>().Select(label => label.Text));
        while (ChestScene != null) Tap();
        m_game.Play(1);
        Assert.Equal(MetagameInfo.Instance.GlubsData.GetTitle(GlubRaceID.Ghost), Assert.Single(Game.Scenes.All<UnlockGlubPopup>()).GlubName.Text);
    }

    /// <summary>
    /// Presses in the middle of the width and at a fifth of the height, for one frame. The short
    /// time after it keeps taps apart.
    /// </summary>
    void Tap()
    {
        var place = Game.Device.ScreenSize * new Vector2(0.5f, 0.2f);
        Game.Input.MovePointer(place);
        Game.Input.PressPointer(place);
        m_game.Frame();
        Game.Input.ReleasePointer(place);
        m_game.Play(0.06);
    }
}
