/*
 * Runs a game with its menu open and checks which server offers become active, for how long, and
 * what a purchase does to them. Most tests replace the offers of the online configuration with
 * Set, adjust their fields, call EvaluateOffersStatus and then compare Active, the ids of the
 * active offers joined by spaces. That order matters, since a changed list shows in Active only
 * once the offers have been evaluated. Matches, purchases and the clock are simulated through
 * PlayMatch, Buy and the time of the test game.
 */
using KEventManager;
using KModules.ShopCore;
using Tumbloo.GameEvents;

namespace Tumbloo.Tests;

/// <summary>Which offers of the server a player sees, and until when.</summary>
public sealed class SmartOffersTests : IDisposable
{
    /// <summary>
    /// Outlives a single game: the restart test disposes one game and starts another on this
    /// folder, which then finds the progress of the first.
    /// </summary>
    readonly string m_folder = Directory.CreateTempSubdirectory("tumbloo").FullName;
    TestGame m_game;

    public SmartOffersTests() => m_game = Start();

    static SmartOffersManager Manager => SmartOffersManager.Instance;

    /// <summary>
    /// This is the configuration's own list, so changes to it or its offers are what the manager
    /// evaluates. It is looked up on each use and therefore belongs to the current game, also after
    /// a restart.
    /// </summary>
    static List<OnlineOffer> Offers => OnlineController.Instance.GetOnlineConfig()!.GetOffers();

    static string Active => string.Join(' ', Manager.GetAllCurrentActiveOffers()!.Select(offer => offer.id));

    public void Dispose()
    {
        // The game goes first, so that it has finished with the folder before that is deleted.
        m_game.Dispose();
        Directory.Delete(m_folder, recursive: true);
    }

    /// <summary>
    /// The expected values rest on a fresh game, where Origin is owned below level 1 and Turtle
    /// isn't owned. A race that isn't owned counts as level -1, so "le -1" holds for Turtle and "le
    /// -2" doesn't. A condition the game doesn't know counts as met.
    /// </summary>
    [Theory]
    [InlineData("own_GLUB_glub Origin 0", true)]
    [InlineData("own_GLUB_glub Turtle 0", false)]
    [InlineData("not_own_GLUB_glub Turtle 0", true)]
    [InlineData("has_GLUB_glub_at_level_he_NUM Origin 1", false)]
    [InlineData("has_GLUB_glub_at_level_le_NUM Turtle -1", true)]
    [InlineData("has_GLUB_glub_at_level_le_NUM Turtle -2", false)]
    [InlineData("something_newer Turtle 0", true)]
    public void Conditions_look_at_the_players_races(string rule, bool holds)
    {
        var (id, race, number) = Split(rule);
        Set(Make("a"));
        Offers[0].conditions = [new() { id = id, GLUB = race, NUM = number }];
        Manager.EvaluateOffersStatus();
        Assert.Equal(holds ? "a" : "", Active);
    }

    [Theory]
    [InlineData("won_NUM_matches Origin 2", true)]
    [InlineData("won_NUM_matches Origin 3", false)]
    [InlineData("lost_NUM_matches Origin 1", true)]
    [InlineData("lost_NUM_matches Origin 2", false)]
    [InlineData("played_NUM_matches_GLUB_glub Origin 3", true)]
    [InlineData("won_NUM_matches_GLUB_glub Origin 3", false)]
    [InlineData("lost_NUM_matches_GLUB_glub Origin 1", true)]
    [InlineData("won_streak_NUM_matches Origin 1", true)]
    [InlineData("lost_streak_NUM_matches Origin 1", false)]
    [InlineData("unlocked_NUM_world Origin 99", false)]
    [InlineData("opened_GLUB_glub Origin 0", false)]
    [InlineData("opened_GLUB_glub Turtle 0", true)]
    public void Triggers_look_at_what_the_player_did(string rule, bool holds)
    {
        // Two wins around a loss give 2 won, 1 lost and 3 played, all with Origin. The winning
        // streak is 1, because the loss broke the first one.
        foreach (var won in new[] { true, false, true }) MetagameInfo.Instance.PlayerProgress.OnMatchCompleted(new(), won, isTutorial: false);
        // The opened trigger wants a race that was unlocked during play. Turtle meets it through
        // this call; Origin, owned from the start, doesn't.
        MetagameInfo.Instance.PlayerProgress.UnlockGlub(GlubRaceID.Turtle, "test", sendVisualEvent: false);
        var (id, race, number) = Split(rule);
        Set(Make("a"));
        Offers[0].first_time_triggers = [new() { id = id, GLUB = race, NUM = number }];
        Manager.EvaluateOffersStatus();
        Assert.Equal(holds ? "a" : "", Active);
    }

    [Theory]
    [InlineData("gacha_rare", true)]
    [InlineData("gacha_event1", false)]
    [InlineData("artefact_Levitate", true)]
    [InlineData("artefact_Nowhere", false)]
    [InlineData("glub_dragon", false)]
    public void Nothing_is_offered_that_only_a_newer_game_knows(string part, bool isKnown)
    {
        MetagameInfo.Instance.PlayerProgress.GetArtefactProgressData().completedTutorialStep = ArtefactTutorialController.ArtefactTutorialStep.TribeTutorialShown;
        Set(Make("a"));
        // Comes on top of the coins from Make, so a single unknown part is enough to withhold the
        // whole offer.
        Offers[0].content.Add(new() { id = part, amount = 1 });
        Manager.EvaluateOffersStatus();
        Assert.Equal(isKnown ? "a" : "", Active);
    }

    [Fact]
    public void Few_offers_are_made_at_a_time_and_each_ends_in_its_time()
    {
        // "high" and "same" share a type, so only the one with the higher priority is active and
        // the other waits as Staged. The negative priority keeps "off" out, and "nothing" stays
        // out despite its 9 because of the content it gets below.
        Set(Make("low", 1), Make("high", 3, "x"), Make("same", 2, "x"), Make("off", -1), Make("nothing", 9));
        Offers[4].content = [new() { id = "glub_spec_rare", amount = 1 }];
        Offers[1].offer_duration_seconds = 100;
        Manager.EvaluateOffersStatus();
        Assert.Equal("high low", Active);
        Assert.Equal(SmartOfferStatus.Staged, Manager.GetOfferStoredData("same")!.Status);
        Assert.Equal(100, TimersManager.Instance.SecondsLeft(TimerId.SmartOfferExpire));
        // Setting the clock back must not lengthen an offer: after another evaluation the timer
        // still shows 100 seconds.
        m_game.Now = m_game.Now.AddYears(-1);
        Manager.EvaluateOffersStatus();
        Assert.Equal(100, TimersManager.Instance.SecondsLeft(TimerId.SmartOfferExpire));

        // The countdown sleeps with the machine, the clock doesn't.
        m_game.Now = m_game.Now.AddSeconds(90);
        // A moment of play is enough for the timer to catch up with the clock, 100 - 90 = 10.
        m_game.Play(0.1);
        Assert.Equal(10, TimersManager.Instance.SecondsLeft(TimerId.SmartOfferExpire));
        m_game.Now = m_game.Now.AddSeconds(10);
        m_game.Play(10.5);
        // With "high" expired, "same" takes the place of its type. It comes after "low" although
        // its priority is higher.
        Assert.Equal("low same", Active);
    }

    [Fact]
    public void An_offer_opens_by_itself_now_and_then_but_not_for_ever()
    {
        (Temp.Settings.general!.offerPopupShowMatchFrame, Temp.Settings.general.offerPopupShownLimit) = (5, 3);
        Set(Make("a"));
        var shown = "";
        // With an interval of 5 and a limit of 3, the offer opens at 0 and then three more times.
        // The matches from 16 to 24 show that it stays closed afterwards.
        for (var match = 0; match < 25; match++)
        {
            if (Manager.GetCurrentFirstActiveOffer(forPopup: true) is { } offer)
            {
                // The test opens no popup, so the manager learns of the showing from this call.
                // The interval and the limit are counted from it.
                Manager.OnPopUpOfferShown(offer.id);
                shown += $"{match} ";
            }

            PlayMatch();
        }

        Assert.Equal("0 5 10 15 ", shown);
    }

    [Fact]
    public void Few_of_the_first_matches_end_with_an_offer()
    {
        OffersManager.instance.RefreshWorldOffer(WorldID.LevelOne);
        var shown = new List<int>();
        for (var match = 1; match <= 40; match++)
        {
            // Every fourth match is lost.
            MetagameInfo.Instance.PlayerProgress.OnMatchCompleted(new(), won: match % 4 != 0, isTutorial: false);
            PlayMatch();
            if (OfferGreeting.Open()) shown.Add(match);
        }

        // Asks for a range, 3 to 5 openings in 40 matches of which 30 are won. The match numbers
        // become the message if it fails.
        Assert.True(shown.Count is > 2 and <= 5, string.Join(' ', shown));
    }

    [Fact]
    public void After_a_defeat_only_the_server_makes_an_offer()
    {
        // Without an interval two offers can open in a row with no match between them.
        Temp.Settings.general!.offerPopupShowMatchFrame = 0;
        OffersManager.instance.RefreshWorldOffer(WorldID.LevelOne);
        MetagameInfo.Instance.PlayerProgress.OnMatchCompleted(new(), won: false, isTutorial: false);
        Assert.False(OfferGreeting.Open());
        Set(Make("a"), Make("b"));
        // Each call opens another offer, first one and then the other, which is why two popups are
        // counted below. The world offer alone wasn't enough after the defeat.
        Assert.True(OfferGreeting.Open() && OfferGreeting.Open());
        Assert.Equal(2, m_game.Runtime.Scenes.All<NewOfferPopup>().Count());
    }

    [Theory]
    [InlineData("gems_1", true)]
    [InlineData("offer1", false)]
    public void An_offer_may_hold_no_more_than_its_products_pack(string product, bool isSomething)
    {
        // Once the content is emptied, the offer depends on what its product itself gives: gems_1
        // holds something, offer1 doesn't.
        Set(Make("a"));
        (Offers[0].content, Offers[0].product_id) = ([], product);
        Manager.EvaluateOffersStatus();
        Assert.Equal(isSomething ? "a" : "", Active);
    }

    [Fact]
    public void What_was_sold_is_gone_and_nothing_takes_its_place_for_a_while_even_after_a_restart()
    {
        MetagameInfo.Instance.PlayerProgress.OnMatchCompleted(new(), true, isTutorial: false);
        var sold = Offers.Single(offer => offer.id == "beach_friends");
        // Without triggers the offer needn't wait for something the player does.
        sold.first_time_triggers.Clear();
        Manager.EvaluateOffersStatus();
        Assert.Equal(("beach_friends", true, GlubRaceID.Turtle), (Active, Manager.IsGlubOffered(GlubRaceID.Turtle), Manager.GetRandomOfferedGlub()));

        // A cancelled payment must leave the offer active, or the player couldn't try again.
        Assert.Equal(OfferAnswer.Unpaid, Buy(sold, new(StoreFailureReason.UserCancelled)));
        Assert.Equal("beach_friends", Active);
        // Read after the cancelled attempt, so that the 70 gems belong to the paid one alone.
        var gems = MetagameInfo.Instance.CurrencyManager.GetStoredAmount(CurrencyType.Hard);
        Assert.Equal(OfferAnswer.Paid, Buy(sold, new()));
        Assert.Equal((gems + 70, true, ""), (MetagameInfo.Instance.CurrencyManager.GetStoredAmount(CurrencyType.Hard), MetagameInfo.Instance.PlayerProgress.IsGlubUnlocked(GlubRaceID.Turtle), Active));
        Assert.Equal(OfferAnswer.Unavailable, Buy(sold, new()));

        m_game.Dispose();
        m_game = Start();
        // Has no triggers or conditions, so only the pause after the sale can hold it back. That
        // pause has to come from the saved data, as this game has sold nothing itself.
        Offers.Add(Make("new"));
        for (var match = 0; match < 3; match++)
        {
            Manager.EvaluateOffersStatus();
            Assert.Equal("", Active);
            PlayMatch();
        }

        // No evaluation is called after the third match, so MatchPlayed itself must bring the
        // offer.
        Assert.Equal("new", Active);
    }

    [Fact]
    public void Nobody_is_offered_a_race_that_a_chest_gave_soon_after_a_purchase()
    {
        Set(Make("sold"), Make("race"));
        Offers[1].content = [new() { id = "glub_turtle", amount = 1 }];
        Manager.EvaluateOffersStatus();
        Manager.OnPurchaseCompleted("sold", "test");
        // The pause after a sale holds back new offers, not one that was active already.
        Assert.Equal("race", Active);
        MetagameInfo.Instance.PlayerProgress.UnlockGlub(GlubRaceID.Turtle, "test", sendVisualEvent: false);
        // Unlocking the race has to withdraw the offer by itself, without another evaluation.
        Assert.Equal("", Active);
    }

    [Fact]
    public void Nobody_pays_for_an_offer_that_the_server_has_changed()
    {
        var offer = Offers.Single(offer => offer.id == "welcome_basket");
        offer.first_time_triggers.Clear();
        // Changes the offer on the game's side, so that it no longer agrees with what the server
        // would sell.
        offer.content[0].amount++;
        Manager.EvaluateOffersStatus();
        Assert.Equal(OfferAnswer.Unavailable, Buy(offer, new()));
        Assert.Single(m_game.TakeErrors());
        // The overlay has to go after a refusal too, or it would go on covering the game.
        Assert.False(WaitingOverlay.Instance.IsShown);

        // Nor without the server, which would have to be asked. That can be helped, and so is said.
        m_game.Runtime.Managers.Get<EmbeddedBackend>().Disturbance = _ => throw new BackendException(BackendException.NoAnswer, "For the test.");
        Assert.Equal(OfferAnswer.Unavailable, Buy(offer, new()));
        Assert.Contains("internet", Assert.Single(m_game.Runtime.Scenes.All<SimpleTextPopup>()).Description.Text);
        Assert.Single(m_game.TakeErrors());
    }

    /// <summary>
    /// "own_GLUB_glub Turtle 0" becomes ("own_GLUB_glub", "glub_turtle", 0), the race in the form
    /// that offers use. A rule that hasn't exactly three parts gives default values.
    /// </summary>
    static (string Id, string Race, int Number) Split(string rule) =>
        rule.Split(' ') is [var id, var race, var number] ? (id, $"glub_{race}".ToLowerInvariant(), int.Parse(number)) : default;

    /// <summary>
    /// Can become active as it stands, because it has coins to give and neither conditions nor
    /// triggers. Tests then change the one thing they are about.
    /// </summary>
    static OnlineOffer Make(string id, int priority = 0, string type = "") =>
        new() { id = id, priority = priority, offer_type = type, product_id = "offer1", layout = "layout1", background = "back 1", content = [new() { id = "coins", amount = 5 }] };

    static void Set(params OnlineOffer[] offers)
    {
        Offers.Clear();
        Offers.AddRange(offers);
    }

    /// <summary>
    /// Only announces a match and runs a frame. It records no win or loss, so tests that need a
    /// result call OnMatchCompleted first.
    /// </summary>
    void PlayMatch()
    {
        EventManager.Instance.Raise(new MatchPlayed());
        m_game.Frame();
    }

    /// <summary>
    /// Sets how the practice store will answer, an empty answer meaning success, and plays a second
    /// for the callback to arrive. Null means that none came.
    /// </summary>
    OfferAnswer? Buy(OnlineOffer offer, PracticeAnswer answer)
    {
        ((PracticeStore)Engine.Runtime.Current.Managers.Find<IStoreClient>()!).Disturbance = _ => Task.FromResult(answer);
        OfferAnswer? heard = null;
        Manager.Buy(offer, "test", result => heard = result);
        m_game.Play(1);
        return heard;
    }

    TestGame Start()
    {
        var game = new TestGame(dataFolder: m_folder);
        game.OpenMenu();
        return game;
    }
}
