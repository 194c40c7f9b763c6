using System.Diagnostics;
using Engine;
using KEventManager;
using KModules.ShopCore;
using Tumbloo.GameEvents;

namespace Tumbloo.Bench;

/// <summary>
/// Buys whatever the shop sells, as the game that <see cref="Kills"/> ends at any moment, and ends itself now and then between two
/// steps of a purchase. The store keeps books of its own: each cent paid has to come as one point.
/// </summary>
static class KilledShopping
{
    const CurrencyType Points = CurrencyType.LeaderboardPoint;
    const decimal PlayMoney = 1_000_000;

    // Each gem becomes a stone, and nothing else in this game spends gems or gives magic stones.
    const string ForGems = "coins_1";
    const int Gems = 10;

    /// <summary>To be called before the store is there: later it wouldn't fill the purse again.</summary>
    public static void FillPurse() => ShopSettings.Current.monthlyPlayMoney = PlayMoney;

    public static void Begin()
    {
        Put("gems_1", new() { rewardType = RewardType.Currency, currencyType = Points, currencyAmount = Cents("gems_1") });
        Put(Pass, new() { rewardType = RewardType.Currency, currencyType = Points, currencyAmount = Cents(Pass) });
        Put(ForGems, new() { rewardType = RewardType.Currency, currencyType = CurrencyType.MagicCurrency, currencyAmount = Gems });
        MetagameInfo.Instance.CurrencyManager.SetBalance(CurrencyType.Hard, 1000 * Gems);

        var store = (PracticeStore)Runtime.Current.Managers.Find<IStoreClient>()!;
        store.Disturbance = product =>
        {
            MayEnd($"when {product} wasn't paid yet");
            // Some of it comes twice, and some only at the next start.
            return Task.FromResult(new PracticeAnswer(Deliveries: Runtime.Current.Random.Range(0, 20) switch { < 2 => 0, < 6 => 2, _ => 1 }));
        };
        EventManager.Instance.AddListener<OnCurrencyChanged>(changed =>
        {
            if (changed.currencyType == Points) MayEnd("while goods were given");
        });
        ShopModule.Events.OnPurchaseComplete += (item, _) => MayEnd($"when {item?.storeItemId} was given and the store hadn't noted it");

        static void Put(string product, RewardItem item) => ShopManager.Instance.GetRewardPack(product)!.itemsInPack = [item];
    }

    public static void BuySomething()
    {
        foreach (var popup in Runtime.Current.Scenes.All<SimplePopup>().ToList()) popup.Object.Destroy();
        ShopManager.Instance.Purchase(ForGems, null);
        if (ShopModule.IsBusy()) return;
        var offers = OffersManager.instance;
        if (!offers.IsTimedOfferActive()) offers.CreateTimedOffer();
        if (!offers.IsWorldOfferActive()) offers.RefreshWorldOffer(WorldID.LevelOne);
        switch (Runtime.Current.Random.Range(0, 5))
        {
            case 0: Buy("gems_1"); break;
            case 1 when !GlubPassManager.HaveGlubPassPurchased(): Buy(Pass); break;
            case 2: Buy("offer1", new() { kind = PurchaseKind.ServerOffer }); break;
            case 3 when offers.GetTimedOffer() is { IsActive: true } timed: Buy(timed.gameItemId!, timed.GetOrder()); break;
            case 4 when offers.GetWorldOffer() is { IsActive: true } world: Buy(world.gameItemId!, world.GetOrder()); break;
        }
    }

    /// <summary>What the store was paid for, and what the player got or is still to get.</summary>
    public static Books Count(string folder, Preferences game)
    {
        using var store = new Preferences(Path.Combine(folder, "Store"), new());
        var account = TumblooJson.TryDeserializeObject<PracticeAccount>(store.ReadText("account"), out var found) ? found : new();
        var paid = account.filledInMonth == 0 ? 0 : (int)((PlayMoney - account.purse) * 100);
        var granted = game.ReadText("shop_module_granted").Split(' ');
        var coming = account.open.Where(payment => !granted.Contains(payment.id)).Sum(payment => Cents(payment.product));
        var offers = TumblooJson.TryDeserializeObject<OffersManager.OffersProgress>(game.ReadText("offersProgress"), out var progress) ? progress : new();
        return new(
            Paid: paid, Given: Earned(Points) + coming,
            Gems: -game.ReadInt(CurrencyManager.GetCurrencyTotalSpentKey(CurrencyType.Hard)), Stones: Earned(CurrencyType.MagicCurrency),
            Offers: game.ReadInt("totalOffersReceived"),
            OffersLeft: game.ReadInt(PreferenceKeys.OffersPurchased) + (offers.timedOffer.IsActive ? 1 : 0) + (offers.worldOffer.IsActive ? 1 : 0));

        int Earned(CurrencyType currency) => game.ReadInt(CurrencyManager.GetCurrencyTotalEarntKey(currency));
    }

    static string Pass => GlubPassFullConfig.GetInappId();

    /// <summary>An offer brings what its order promises, beside an empty pack.</summary>
    static void Buy(string product, PurchaseOrder? order = null)
    {
        order?.goods = new() { currencies = { [Points] = Cents(product) } };
        // Only there they are counted.
        order?.from = AnalyticsKeys.PurchaseOrigins.OfferPopup;
        ShopManager.Instance.Purchase(ShopManager.Instance.GetShopItemDataFromGameItemID(product)!, null, "test", order: order);
    }

    /// <summary>What a product costs, by its own name or the store's.</summary>
    static int Cents(string product)
    {
        var settings = ShopSettings.Current;
        var item = settings.ReadInventory().GetItemsForStore(settings.storeInEditor).Find(item => item.gameItemId == product || item.storeItemId == product)!;
        return int.Parse(item.pricePoint.Replace(".", ""));
    }

    static void MayEnd(string when)
    {
        if (Runtime.Current.Random.Range(0, 20) > 0) return;
        Console.WriteLine(when);
        Process.GetCurrentProcess().Kill();
        Thread.Sleep(Timeout.Infinite);
    }

    /// <param name="Given">In points, with those that the store still has to deliver.</param>
    /// <param name="Offers">Made by the game.</param>
    /// <param name="OffersLeft">Those that were sold, and those that are still there.</param>
    public sealed record Books(int Paid, int Given, int Gems, int Stones, int Offers, int OffersLeft)
    {
        public bool IsWhole => Paid == Given && Gems == Stones && Offers == OffersLeft;

        public override string ToString() => $"{Given} of {Paid} cents, {Stones} of {Gems} gems, {OffersLeft} of {Offers} offers";
    }
}
