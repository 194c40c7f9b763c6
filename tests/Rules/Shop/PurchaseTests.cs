/*
 * Runs purchases through ShopManager against a PracticeStore whose answers the tests choose,
 * including late, repeated and missing deliveries. Buy sets the next answer and starts a purchase;
 * playing some time lets it finish, and then gems, purse and the callback's results are compared.
 * Games of one test share a folder, so Restart shows what was really saved on both sides. Some
 * tests also make saving or listeners fail, to check that payment and goods stay together.
 */
using Engine;
using KEventManager;
using KModules.ShopCore;
using Tumbloo.GameEvents;

namespace Tumbloo.Tests;

/// <summary>Money and goods belong together, whatever the store, the player and the machine do meanwhile.</summary>
public sealed class PurchaseTests : IDisposable
{
    readonly string m_folder = Directory.CreateTempSubdirectory("tumbloo").FullName;
    /// <summary>
    /// Holds what the callback of the latest Buy reported. Its length matters as much as its
    /// values, because a purchase must report its end once.
    /// </summary>
    readonly List<bool> m_heard = [];
    TestGame m_game;

    public PurchaseTests() => m_game = Start();

    /// <summary>
    /// Looked up on each use, because a restart replaces the runtime and its store.
    /// </summary>
    static PracticeStore Store => (PracticeStore)Engine.Runtime.Current.Managers.Find<IStoreClient>()!;

    static int Gems => MetagameInfo.Instance.CurrencyManager.GetStoredAmount(CurrencyType.Hard);

    /// <summary>
    /// The game has to close first, as it still uses the folder.
    /// </summary>
    public void Dispose()
    {
        m_game.Dispose();
        Directory.Delete(m_folder, recursive: true);
    }

    [Fact]
    public void Every_way_in_which_a_store_answers_ends_with_what_was_paid()
    {
        (PracticeAnswer answer, bool isPaid, bool comesNow)[] cases =
        [
            (new(), true, true),
            (new(Deliveries: 2), true, true),
            (new(StoreFailureReason.UserCancelled), false, false),
            (new(StoreFailureReason.PaymentDeclined), false, false),
        ];
        foreach (var (answer, isPaid, comesNow) in cases)
        {
            // Read anew for each case, since earlier cases have already changed both.
            var (gems, purse) = (Gems, Store.Purse);
            Buy("gems_1", answer);
            m_game.Play(0.2);
            Assert.Equal([isPaid], m_heard);
            // A paid case gives 50 gems and takes 0.99, also when the store delivers twice.
            // Refused ones change neither.
            Assert.Equal((gems + (comesNow ? 50 : 0), purse - (isPaid ? 0.99m : 0)), (Gems, Store.Purse));
            Assert.Equal((false, false), (ShopModule.IsBusy(), WaitingOverlay.Instance.IsShown));
        }

        // The purse is empty now.
        Buy("gems_2", new PracticeAnswer());
        m_game.Play(0.2);
        Assert.Equal([false], m_heard);
        // It is filled each month, and what was left stays. What came with a wrong clock goes with it.
        var (left, now) = (Store.Purse, m_game.Now);
        // Months count from the fixed start, not from the step before. At 3 a month, 120 months
        // add 360; ten years before the start nothing is added and the 360 are gone again; two
        // months after it there are 6.
        foreach (var (months, more) in new[] { (120, 360), (-120, 0), (2, 6) })
        {
            m_game.Now = now.AddMonths(months);
            m_game.Play(0.2);
            Assert.Equal(left + more, Store.Purse);
        }
    }

    /// <summary>What an offer promises is given as it was promised, even if the game ends between payment and goods.</summary>
    [Fact]
    public void What_a_store_delivers_at_the_next_start_is_given_once_and_shown_in_the_menu()
    {
        var goods = new Reward();
        goods.AddGlub(GlubRaceID.Turtle, false);
        goods.AddCurrency(CurrencyType.Hard, 7);
        goods.AddGachaId("Rare");
        var gems = Gems;
        // No delivery means that the store takes the money but the goods don't arrive in this
        // session.
        Buy("offer1", new PracticeAnswer(Deliveries: 0), new() { kind = PurchaseKind.ServerOffer, offerId = "x", goods = goods });
        m_game.Play(0.2);
        Assert.Equal(gems, Gems);
        // Nobody pays a second time because nothing came.
        m_game.Play(20);
        // Twenty seconds are enough for the game to stop waiting, so the next refusal is due to
        // the unfinished order and not to a running purchase. The purse stays as it was.
        var purse = Store.Purse;
        Buy("offer1", new PracticeAnswer(), new());
        m_game.Play(0.2);
        Assert.Equal((false, purse), (Assert.Single(m_heard), Store.Purse));

        Restart();
        // The goods come from the order, so its gacha is part of them and opens once the menu is
        // there.
        m_game.PlayUntil(() => GachaSceneLoad.IsSceneOpen);
        Assert.Equal((gems + 7, true), (Gems, MetagameInfo.Instance.PlayerProgress.IsGlubUnlocked(GlubRaceID.Turtle)));
        Assert.Equal("Rare", Assert.Single(GachaManager.GetUnopenedGachas()).type);

        Restart();
        m_game.Play(1);
        // The second restart shows that the delivery was recorded as done: the 7 gems don't come
        // again.
        Assert.Equal(gems + 7, Gems);
    }

    [Fact]
    public void What_was_paid_comes_even_if_the_stores_own_record_is_damaged()
    {
        var (gems, goods) = (Gems, new Reward());
        goods.AddCurrency(CurrencyType.Hard, 7);
        Buy("offer1", new PracticeAnswer(Deliveries: 0), new() { goods = goods });
        m_game.Play(0.2);
        var purse = Store.Purse;
        m_game.Dispose();
        // Written between two games, through a Preferences object of its own that is closed before
        // the next start. The text breaks off in the middle of the JSON.
        using (var file = new Preferences(Path.Combine(m_folder, "Store"), new())) file.WriteText("account", "{\"purse\":");
        m_game = Start();
        m_game.Play(0.5);
        // Neither the order nor the purse may depend on the damaged record alone: the 7 gems
        // arrive and the purse isn't filled up again.
        Assert.Equal((gems + 7, purse), (Gems, Store.Purse));
        m_game.Dispose();
        // The unreadable text isn't thrown away; one copy keeps it unchanged.
        using (var file = new Preferences(Path.Combine(m_folder, "Store"), new()))
            Assert.Equal("{\"purse\":", file.ReadText(Assert.Single(StoredRecord.DamagedCopies("account", file))));
        // Leaves an open game for Dispose to close.
        m_game = Start();
    }

    [Fact]
    public void A_store_that_stays_silent_holds_nobody_up_and_may_still_deliver()
    {
        var (answer, gems) = (new TaskCompletionSource<PracticeAnswer>(), Gems);
        Buy("gems_1", answer.Task);
        m_game.Play(1);
        // A second wish meanwhile changes nothing for the first.
        var second = new List<bool>();
        ShopManager.Instance.Purchase(Find("gems_2"), second.Add, "test");
        // The second wish is refused at once through its own callback, while the first one is
        // still waiting.
        Assert.Equal([false], second);
        Assert.Empty(m_heard);
        Assert.True(WaitingOverlay.Instance.IsShown);

        // After 26 seconds in all the game gives up waiting, reports false and lets the player go
        // on.
        m_game.Play(25);
        Assert.Equal([false], m_heard);
        Assert.Equal((false, false), (ShopModule.IsBusy(), WaitingOverlay.Instance.IsShown));
        // Buy clears m_heard, and the cancelled purchase adds one result. If the late delivery
        // reported to anyone, the count at the end would be 2.
        Buy("gems_2", new PracticeAnswer(StoreFailureReason.UserCancelled));
        m_game.Play(0.2);

        answer.SetResult(new());
        m_game.Play(0.2);
        // Nobody waits for it any more.
        Assert.Equal((gems + 50, 1), (Gems, m_heard.Count));
    }

    [Fact]
    public void What_a_store_refuses_late_ends_no_other_purchase()
    {
        var (late, answer, gems) = (new TaskCompletionSource<PracticeAnswer>(), new TaskCompletionSource<PracticeAnswer>(), Gems);
        Buy("gems_1", late.Task);
        // Long enough for the game to give up on the first purchase, so that a second one can
        // start while the store still owes an answer to the first.
        m_game.Play(25);
        var goods = new Reward();
        goods.AddCurrency(CurrencyType.Hard, 7);
        Buy("offer1", answer.Task, new() { goods = goods });
        m_game.Play(0.2);

        // This refusal belongs to gems_1. The running offer1 must neither end by it nor show the
        // player a message.
        late.SetResult(new(StoreFailureReason.PaymentDeclined));
        m_game.Play(0.2);
        Assert.Empty(m_heard);
        Assert.Empty(m_game.Runtime.Scenes.All<SimplePopup>());
        answer.SetResult(new());
        m_game.Play(0.2);
        Assert.Equal([true], m_heard);
        // Just the 7 gems of the order arrive, nothing from the refused product.
        Assert.Equal(gems + 7, Gems);
    }

    /// <summary>Both store and player have to remember it, or neither.</summary>
    [Fact]
    public void Nobody_pays_while_nothing_can_be_saved_and_what_the_disk_refuses_later_is_delivered_again()
    {
        // A folder standing at this path keeps the game from saving its preferences.
        var (gems, purse, obstacle) = (Gems, Store.Purse, Path.Combine(m_folder, "preferences.new"));
        Obstruct();
        Buy("offer1", new PracticeAnswer(), new());
        m_game.Play(0.2);
        // The purchase fails before any money is taken, because an order that can't be saved could
        // be lost after payment.
        Assert.Equal((false, purse, false), (Assert.Single(m_heard), Store.Purse, ShopModule.IsBusy()));
        Assert.Contains(m_game.Runtime.Scenes.All<SimpleTextPopup>(), popup => popup.Title.Text == "Purchase failed");
        Assert.Single(m_game.TakeErrors());

        Directory.Delete(obstacle);
        var answer = new TaskCompletionSource<PracticeAnswer>();
        Buy("gems_1", answer.Task);
        // This time the obstacle comes after the purchase has begun, so the order is saved but the
        // delivery can't be.
        Obstruct();
        answer.SetResult(new(Deliveries: 2));
        m_game.Play(0.2);
        Assert.Equal(gems + 50, Gems);
        Assert.Single(m_game.TakeErrors());

        // The obstacle stays until the game is closed, otherwise closing could still save the
        // gems.
        m_game.Dispose();
        Directory.Delete(obstacle);
        m_game = Start();
        m_game.Play(0.5);
        // The unsaved gems are gone with the old game, and the store delivers again: 50 in total,
        // not 100 and not 0.
        Assert.Equal(gems + 50, Gems);

        void Obstruct()
        {
            // The last state may still be on its way to the disk.
            m_game.Runtime.Preferences.Save();
            Directory.CreateDirectory(obstacle);
        }
    }

    [Fact]
    public void A_purchase_ends_even_if_somebody_fails_who_hears_of_it()
    {
        var gems = Gems;
        // Throws in the middle of handing out the goods. That costs one logged error, but the
        // purchase still ends and isn't delivered a second time after the restart.
        EventManager.Instance.AddListener<OnCurrencyChanged>(_ => throw new InvalidOperationException());
        Buy("gems_1", new PracticeAnswer());
        m_game.Play(0.2);
        Assert.Single(m_game.TakeErrors());
        Assert.Equal((gems + 50, false, false), (Gems, ShopModule.IsBusy(), WaitingOverlay.Instance.IsShown));
        Restart();
        m_game.Play(0.5);
        Assert.Equal(gems + 50, Gems);
    }

    [Fact]
    public void An_offer_is_delivered_even_if_somebody_fails_who_hears_that_it_is_sold()
    {
        var (gems, goods) = (Gems, new Reward());
        goods.AddCurrency(CurrencyType.Hard, 7);
        EventManager.Instance.AddListener<TimedOfferBought>(_ => throw new InvalidOperationException());
        // The order carries the id of the current timed offer, so that completing it raises the
        // event whose listener throws.
        Buy("offer1", new PracticeAnswer(), new() { kind = PurchaseKind.TimedOffer, offerId = OffersManager.instance.GetTimedOffer().Id, goods = goods });
        m_game.Play(0.2);
        Assert.Single(m_game.TakeErrors());
        Assert.Equal(gems + 7, Gems);
    }

    [Fact]
    public void What_is_bought_only_once_comes_back_to_a_player_who_lost_everything_else()
    {
        Buy("glubvirus", new PracticeAnswer());
        m_game.Play(0.2);
        // Restoring what the player still has must not raise its level, nor count as another
        // payment.
        var level = MetagameInfo.Instance.PlayerProgress.GetGlubLevel(GlubRaceID.Virus);
        ShopManager.Instance.RestorePurchases();
        m_game.Play(0.2);
        Assert.Equal((level, false), (MetagameInfo.Instance.PlayerProgress.GetGlubLevel(GlubRaceID.Virus), ShopModule.IsBusy()));
        // It was paid only once, too.
        var paid = m_game.Runtime.Managers.Get<ShopCoreTracker>().userData;
        Assert.Equal((1, 1.99f), (paid.purchaseCount, paid.totalMoneySpent));

        // Wipes the player's progress but not the store's record, which lies in a folder of its
        // own. That is how the store still knows what was bought.
        m_game.Runtime.Preferences.DeleteAll();
        Restart();
        // Makes sure that the race is really lost, or the restore below would prove nothing.
        Assert.False(MetagameInfo.Instance.PlayerProgress.IsGlubUnlocked(GlubRaceID.Virus));
        ShopManager.Instance.RestorePurchases();
        m_game.Play(0.5);
        Assert.Equal((true, false), (MetagameInfo.Instance.PlayerProgress.IsGlubUnlocked(GlubRaceID.Virus), ShopModule.IsBusy()));
    }

    static IShopItemData Find(string id) => ShopManager.Instance.GetShopItemDataFromGameItemID(id)!;

    /// <summary>
    /// An already completed task makes the store answer without delay.
    /// </summary>
    void Buy(string id, PracticeAnswer answer, PurchaseOrder? order = null) => Buy(id, Task.FromResult(answer), order);

    void Buy(string id, Task<PracticeAnswer> answer, PurchaseOrder? order = null)
    {
        m_heard.Clear();
        // Returns the same task for whatever is asked of the store, so a test that holds its
        // source decides when the answer comes.
        Store.Disturbance = _ => answer;
        ShopManager.Instance.Purchase(Find(id), m_heard.Add, "test", order: order);
    }

    void Restart()
    {
        m_game.Dispose();
        m_game = Start();
    }

    /// <summary>
    /// Uses the same folder each time, which is what carries player and store over to the next
    /// game.
    /// </summary>
    TestGame Start()
    {
        var game = new TestGame(dataFolder: m_folder);
        game.OpenMenu();
        return game;
    }
}
