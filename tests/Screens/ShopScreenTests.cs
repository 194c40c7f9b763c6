/*
 * Plays the shop from the main menu: a free chest, a chest paid with gems, a gem pack bought and
 * one cancelled, and the return to the screen the shop was entered from. Every step drives a
 * TestGame by pressing controls and then playing frames or seconds, because scenes, popups and
 * purchases need game time to take effect. Gems reads the live balance, so a test takes a baseline
 * before a purchase and compares with it afterwards. Buy and OpenChest are the shared steps, and
 * OpenChest has to run after a chest purchase to get back to the shop.
 */
using Engine;
using KEventManager;
using Tumbloo.GameEvents;

namespace Tumbloo.Tests.Screens;

/// <summary>Goes shopping with nothing but the pointer.</summary>
public sealed class ShopScreenTests : IDisposable
{
    readonly TestGame m_game = new();

    /// <summary>
    /// The test framework builds a new instance for each test, so each one starts at the menu with
    /// a game of its own.
    /// </summary>
    public ShopScreenTests() => m_game.OpenMenu();

    Runtime Game => m_game.Runtime;

    static int Gems => MetagameInfo.Instance.CurrencyManager.GetStoredAmount(CurrencyType.Hard);

    public void Dispose() => m_game.Dispose();

    [Fact]
    public void A_player_takes_the_free_chest_pays_with_gems_buys_a_pack_and_cancels_another()
    {
        Assert.True(Find("Shop").Find<AttentionMark>() is null && Find("Shop").All<AttentionMark>().Single().Container.Active);
        m_game.Press(Find("Shop"));
        m_game.PlayUntil(() => Game.Scenes.Active.Name == GameScenes.Shop);
        m_game.Play(1);

        Buy("GlubChestFree");
        OpenChest();
        Assert.False(GachaManager.IsFreeBoxReady());
        // Inactive buttons are left out of this search, so a Buy button that is merely hidden
        // counts as gone.
        Assert.Null(Card("GlubChestFree").All<Button>(alsoInactive: false).FirstOrDefault(button => button.Name == "Buy"));

        // Another click before the chest covers the shop pays nothing.
        var gems = Gems;
        // The button is kept and clicked directly so that the same one can be hit twice. A second
        // charge would leave gems - 30 instead of gems - 15 in the check after the chest.
        var button = BuyButton("GlubChestStandard");
        button.Click();
        m_game.Play(0.14);
        Assert.Equal(gems - 15, Gems);
        button.Click();
        OpenChest();
        Assert.Equal(gems - 15, Gems);

        Game.Scenes.FindFirst<TabController>()!.ChooseTab(Shop.Tab.HardCurrency, animate: false);
        m_game.Play(0.1);
        // The baseline is read again because the chest has cost 15 gems. The bought pack must
        // bring it to gems + 50, and the cancelled one must leave it there.
        gems = Gems;
        Buy("GemPack1");
        // The second half of a double click on the card isn't meant for the store.
        var pay = Find("PracticeStore").All<Button>().Single(button => button.Name == "Buy");
        Assert.False(pay.TakesInput);
        m_game.Play(0.5);
        m_game.Press(pay);
        m_game.Play(0.5);
        Assert.Equal(gems + 50, Gems);
        m_game.Press(Game.Scenes.FindFirst<PurchaseSuccessfulPopup>()!.OkButton!);
        m_game.Play(0.5);

        Buy("GemPack1");
        m_game.Play(0.5);
        m_game.Press(Find("PracticeStore").All<Button>().Single(button => button.Name == "Cancel"));
        m_game.Play(0.5);
        Assert.Equal(gems + 50, Gems);
        Assert.Single(Game.Scenes.All<SimpleTextPopup>()).CloseOrOkClicked();
        m_game.Play(0.5);

        m_game.Press(Find("Back"));
        m_game.PlayUntil(() => Game.Scenes.Active.Name == GameScenes.StageSelect);
    }

    [Fact]
    public void The_way_back_leads_to_the_race_that_was_looked_at()
    {
        // The race is set in the callback because the GlubInfoScreen can't be found before its
        // scene has loaded.
        Game.Scenes.Load(GameScenes.GlubInfo).Completed += _ => Game.Scenes.FindFirst<GlubInfoScreen>()!.SetupRaceId(GlubRaceID.Ghost);
        m_game.PlayUntil(() => Game.Scenes.Active.Name == GameScenes.GlubInfo);
        m_game.Play(0.5);
        m_game.Press(Find("Add"));
        m_game.PlayUntil(() => Game.Scenes.Active.Name == GameScenes.Shop);
        m_game.Play(0.5);
        Assert.True(Game.Scenes.FindFirst<TabController>()!.Find(Shop.Tab.GlubPass)!.WorldArea.Min.X > 0);

        var shown = 0;
        // 0 means the event never came, 1 that Ghost was shown and -1 that it was another race.
        // The listener is added after the first visit, so just the return counts.
        EventManager.Instance.AddListener<GlubInfoShown>(info => shown = info.glubRaceId == GlubRaceID.Ghost ? 1 : -1);
        m_game.Press(Find("Back"));
        m_game.PlayUntil(() => Game.Scenes.Active.Name == GameScenes.GlubInfo);
        m_game.Play(0.5);
        Assert.Equal(1, shown);
    }

    Control Find(string name) => (Control)Game.Scenes.Find(name)!;

    Control Card(string pack) => Find(pack);

    Button BuyButton(string pack) => Card(pack).All<Button>().Single(button => button.Name == "Buy");

    void Buy(string pack) => m_game.Press(BuyButton(pack));

    /// <summary>
    /// Taps Space until the chest scene is gone, then closes the popups left behind one after
    /// another. The wait after each close lets the popup go before the next search.
    /// </summary>
    void OpenChest()
    {
        m_game.PlayUntil(() => GachaSceneLoad.IsSceneOpen);
        while (GachaSceneLoad.IsSceneOpen)
        {
            Game.Input.PressKey(Key.Space);
            m_game.Play(0.1);
            Game.Input.ReleaseKey(Key.Space);
            m_game.Frame();
        }

        while (Game.Scenes.FindFirst<SimplePopup>() is { } popup)
        {
            popup.CloseOrOkClicked();
            m_game.Play(0.5);
        }
    }
}
