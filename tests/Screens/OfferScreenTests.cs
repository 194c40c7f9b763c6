/*
 * Follows offers from OffersManager to the popup in the menu and the cards in the shop. Purchases
 * take the player's way: BuyCard presses the card's button, confirms in the practice store's
 * sheet, skips the gacha scene and closes the introduction of the new race. The other tests
 * restart the game with a kept record, or move the clock, to see when offers disappear.
 */
using Engine;

namespace Tumbloo.Tests.Screens;

/// <summary>Meets offers where a player meets them, and buys with the pointer.</summary>
public sealed class OfferScreenTests : IDisposable
{
    /// <summary>
    /// Not readonly, because one test puts a new game in its place to act out a restart. Dispose
    /// then ends the later one.
    /// </summary>
    TestGame m_game = new();

    public OfferScreenTests() => m_game.OpenMenu();

    Runtime Game => m_game.Runtime;

    public void Dispose() => m_game.Dispose();

    [Fact]
    public void An_offer_opens_once_in_the_menu_and_waits_in_the_shop()
    {
        OffersManager.instance.RefreshWorldOffer(WorldID.LevelOne);
        Temp.Settings.general!.offerPopupShowMatchFrame = 0;
        m_game.Play(1);
        var popup = Game.Scenes.FindFirst<OfferPopup>()!;
        // A cancelled purchase answers with a text popup and leaves the offer open, so both have
        // to be closed by hand.
        m_game.Press(Buy(popup.Area));
        m_game.Press(Sheet("Cancel"));
        m_game.Press(Game.Scenes.FindFirst<SimpleTextPopup>()!.OkButton!);
        m_game.Press(popup.CloseButton!);
        Assert.True(OffersManager.instance.GetWorldOffer().popupShown);

        while (!OffersManager.instance.IsTimedOfferActive()) OffersManager.instance.CreateTimedOffer();
        ShopManager.Instance.OpenShop("test", Shop.Tab.Offers, showsTab: true);
        m_game.PlayUntil(() => Game.Scenes.Active.Name == GameScenes.Shop);
        m_game.Play(1);

        // Both go with what was bought, and the stall with the last of them.
        var race = OffersManager.instance.GetCurrentOfferGlub();
        // The race is read beforehand, as the offer that names it goes with the purchase.
        BuyCard("TimedOffer");
        Assert.True(MetagameInfo.Instance.PlayerProgress.IsGlubUnlocked(race));
        BuyCard("WorldOffer");
        // BuyCard closes an introduction after each purchase, so two of these three races come
        // from the cards.
        Assert.Equal(3, MetagameInfo.Instance.PlayerProgress.NumUnlockedGlubs());
        Assert.Null(Game.Scenes.FindFirst<OffersBlock>());
    }

    [Fact]
    public void Offers_that_nobody_sells_any_more_are_not_shown()
    {
        OffersManager.instance.RefreshWorldOffer(WorldID.LevelOne);
        // The text is taken out before the old game is disposed and written back before the new
        // one opens its menu.
        var stored = Game.Preferences.ReadText("offersProgress");
        m_game.Dispose();
        m_game = new();
        KModules.ShopCore.ShopSettings.Current.monthlyPlayMoney = 0;
        Game.Preferences.WriteText("offersProgress", stored);
        m_game.OpenMenu();
        m_game.Play(1);
        // The manager still counts the offer as active. What is checked is that popup and shop
        // leave it out all the same.
        Assert.True(OffersManager.instance.IsWorldOfferActive());
        Assert.Null(Game.Scenes.FindFirst<OfferPopup>());
        Assert.Empty(OffersBlock.Build().Cards);
    }

    [Fact]
    public void Countdowns_on_offers_go_on_while_the_machine_sleeps()
    {
        while (!OffersManager.instance.IsTimedOfferActive()) OffersManager.instance.CreateTimedOffer();
        var (own, sent) = (Popup.Open<OfferPopup>(), Popup.Open<NewOfferPopup>());
        own.Setup(OffersManager.instance.GetTimedOffer());
        var offer = OnlineController.Instance.GetOnlineConfig()!.GetOffers().Single(offer => offer.id == "welcome_basket");
        // Emptied before the evaluation, so that it has no trigger to wait for.
        offer.first_time_triggers.Clear();
        SmartOffersManager.Instance.EvaluateOffersStatus();
        sent.Init(offer);
        m_game.Play(1);
        // The clock jumps between two frames, as after a sleep. With the seconds played, a day
        // then has 21h 59m left and three days have 2d 21h: smaller units are cut off.
        m_game.Now = m_game.Now.AddHours(2);
        m_game.Play(1.1);
        Assert.Equal(("<sprite=3> 21h 59m", "<sprite=3> 2d 21h"), (Countdown(own), Countdown(sent)));

        // Now both offers have run out, and their popups must close by themselves.
        m_game.Now = m_game.Now.AddDays(3);
        m_game.Play(1);
        Assert.Null(Game.Scenes.FindFirst<SimplePopup>());

        static string Countdown(SimplePopup popup) => popup.Area.All<LocalTimerElement>().Single().TimerText!.Text;
    }

    static Button Buy(Control card) => card.All<Button>().Single(button => button.Name == "Buy");

    Button Sheet(string button) => Game.Scenes.Find("PracticeStore")!.All<Button>().Single(found => found.Name == button);

    /// <summary>
    /// Fits only offers that unlock a race, since it ends by closing the popup that introduces one.
    /// </summary>
    void BuyCard(string card)
    {
        m_game.Press(Buy((Control)Game.Scenes.Find(card)!));
        m_game.Press(Sheet("Buy"));
        m_game.PlayUntil(() => GachaSceneLoad.IsSceneOpen);
        while (GachaSceneLoad.IsSceneOpen)
        {
            // Each pass lets go of the key and plays a frame, so that the next pass is a new press
            // and not one long hold.
            Game.Input.PressKey(Key.Space);
            m_game.Play(0.1);
            Game.Input.ReleaseKey(Key.Space);
            m_game.Frame();
        }

        // The new race introduces itself.
        m_game.Play(0.5);
        Game.Scenes.FindFirst<UnlockGlubPopup>()!.CloseOrOkClicked();
        m_game.Play(0.5);
    }
}
