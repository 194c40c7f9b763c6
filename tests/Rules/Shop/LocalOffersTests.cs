/*
 * Follows the daily offer and the world offers from their appearance to their end. Events such as
 * MatchPlayed and WorldUnlocked drive OffersManager, and the tests then ask it what is active.
 * Time is moved through the game's own clock, with a short Play afterwards so that timers can
 * notice. Unlocking races, selling an offer and expiry each take an offer away, and every test
 * starts from a newly opened menu.
 */
using KEventManager;
using KModules.ShopCore;
using Tumbloo.GameEvents;

namespace Tumbloo.Tests;

/// <summary>The offers that the game makes by itself: one for a day, and one in each world.</summary>
public sealed class LocalOffersTests : IDisposable
{
    readonly TestGame m_game = new();

    public LocalOffersTests() => m_game.OpenMenu();

    static OffersManager Offers => OffersManager.instance;

    static PlayerProgressManager Progress => MetagameInfo.Instance.PlayerProgress;

    public void Dispose() => m_game.Dispose();

    [Fact]
    public void A_better_race_is_offered_for_a_day_now_and_then()
    {
        PlayMatches(2);
        // A tutorial match comes between the second and the third real one and must not bring the
        // offer; the third real match does.
        EventManager.Instance.Raise(new MatchPlayed { isTutorial = true });
        Assert.False(Offers.IsTimedOfferActive());
        PlayMatches(1);
        var offer = Offers.GetTimedOffer();
        Assert.Equal((GlubRarity.Rare, "timed_offer_rare", 1000), (MetagameInfo.Instance.GlubsData.GetGlubRarity(offer.glubRaceId), offer.gameItemId, offer.currencyAmount));
        // A full day: 24 * 3600 = 86400 seconds.
        Assert.Equal(86400, TimersManager.Instance.SecondsLeft(TimerId.TimedOfferExpire));
        m_game.Minimise(1);
        Assert.Contains(m_game.Runtime.Notifications.Pending, reminder => reminder.Id == (int)LocalNotificationsId.TimedOfferReset);

        // Whoever sets the clock back sees no offer for longer than others.
        m_game.Now = m_game.Now.AddYears(-1);
        // With the clock a year back, the stored end would lie a year and a day ahead.
        // Initialising again must cut that to one day.
        Offers.Initialize();
        Assert.Equal(86400, TimersManager.Instance.SecondsLeft(TimerId.TimedOfferExpire));
        // The countdown sleeps with the machine, the clock doesn't.
        m_game.Now = m_game.Now.AddHours(23);
        m_game.Play(0.1);
        // 23 of the 24 hours have passed, which leaves 3600 seconds; two more hours take the offer
        // past its end.
        Assert.Equal(3600, TimersManager.Instance.SecondsLeft(TimerId.TimedOfferExpire));
        m_game.Now = m_game.Now.AddHours(2);
        m_game.Play(0.1);
        Assert.False(Offers.IsTimedOfferActive());

        // An ended offer isn't followed at once by another: four matches later there is still
        // none.
        PlayMatches(4);
        Assert.False(Offers.IsTimedOfferActive());
        // Whoever hits a race of the player's draws again after the next match.
        while (!Offers.IsTimedOfferActive()) PlayMatches(1);
        // A race obtained in some other way makes its offer pointless, so the offer ends without a
        // sale.
        Progress.UnlockGlub(Offers.GetCurrentOfferGlub(), "test", sendVisualEvent: false);
        Assert.False(Offers.IsTimedOfferActive());
    }

    [Fact]
    public void Each_world_has_an_offer_that_stays_as_long_as_it_has_something_to_give()
    {
        // The third world brings no offer here, the fourth one does.
        EventManager.Instance.Raise(new WorldUnlocked { worldId = WorldID.LevelThree });
        Assert.False(Offers.IsWorldOfferActive());
        EventManager.Instance.Raise(new WorldUnlocked { worldId = WorldID.LevelFour });
        Assert.Equal((GlubRarity.Epic, 100), (Offers.GetWorldOffer().glubRarity, Offers.GetWorldOffer().currencyAmount));

        // Once all races of a rarity are unlocked, the offer moves on to the next: Epic,
        // Legendary, Absolute. After the last of them there is nothing left to offer. The offer is
        // fetched anew for each check, because unlocking may have replaced it.
        foreach (var rarity in new[] { GlubRarity.Epic, GlubRarity.Legendary, GlubRarity.Absolute })
        {
            Assert.Equal(rarity, Offers.GetWorldOffer().glubRarity);
            Assert.Equal(rarity, MetagameInfo.Instance.GlubsData.GetGlubRarity(Offers.GetWorldOffer().GetOrder()!.goods.glubs.Single()));
            foreach (var race in MetagameInfo.Instance.GlubsData.GetGlubsIDs(rarity)) Progress.UnlockGlub(race, "test", sendVisualEvent: false);
        }

        Assert.False(Offers.IsWorldOfferActive());
    }

    [Fact]
    public void What_a_world_has_sold_is_not_offered_there_again()
    {
        new Reward { trophies = 110 }.Apply("", "", "", sendVisualEvent: false);
        // Else the test runner would wait for the server's answers to the matches.
        m_game.Frame();
        MetagameInfo.Instance.SetSelectedWorldId(WorldID.LevelOne);
        PlayMatches(1);
        var offer = Offers.GetWorldOffer();
        Assert.True(offer.IsActive);
        // The sale is reported directly, without the store. The next match in the same world would
        // otherwise be an occasion for a new offer.
        Offers.OnOfferSold(offer.GetOrder()!);
        PlayMatches(1);
        Assert.False(Offers.IsWorldOfferActive());
    }

    [Fact]
    public void What_comes_late_leaves_the_next_offer_to_the_player()
    {
        // The store's answer stays open until the test sets it, which lets the world change in the
        // middle of a purchase.
        var answer = new TaskCompletionSource<PracticeAnswer>();
        ((PracticeStore)m_game.Runtime.Managers.Find<IStoreClient>()!).Disturbance = _ => answer.Task;
        Offers.RefreshWorldOffer(WorldID.LevelOne);
        var offer = Offers.GetWorldOffer();
        // The order is taken from the offer of LevelOne. When it completes, LevelTwo's offer is
        // current and must survive.
        ShopManager.Instance.Purchase(ShopManager.Instance.GetShopItemDataFromGameItemID(offer.gameItemId!)!, null, "test", order: offer.GetOrder());
        m_game.Play(0.1);
        Offers.RefreshWorldOffer(WorldID.LevelTwo);
        answer.SetResult(new());
        m_game.Play(0.2);
        Assert.Equal((2, WorldID.LevelTwo), (Progress.NumUnlockedGlubs(), Offers.GetWorldOffer().worldId));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_order_of_an_earlier_version_ends_the_offer_of_its_product(bool isSame)
    {
        Offers.RefreshWorldOffer(WorldID.LevelOne);
        // This order names a product and no offer id, so the product alone decides whether the
        // current offer counts as sold.
        Offers.OnOfferSold(new() { kind = PurchaseKind.WorldOffer, gameItemId = isSame ? Offers.GetWorldOffer().gameItemId! : "another" });
        Assert.Equal(!isSame, Offers.IsWorldOfferActive());
    }

    static void PlayMatches(int count)
    {
        for (; count > 0; count--)
        {
            // The counter is raised before the event, so that listeners already see the new number
            // of matches.
            Engine.Runtime.Current.Preferences.WriteInt(AnalyticsKeys.User.MatchesPlayed, MetagameInfo.Instance.matchesPlayed + 1);
            EventManager.Instance.Raise(new MatchPlayed());
        }
    }
}
